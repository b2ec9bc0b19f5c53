interface Sight {
  action: () => void
  /** In milliseconds. */
  time: number
  timer?: ReturnType<typeof setTimeout>
}

const sights = new WeakMap<Element, Sight>()

let observer: IntersectionObserver | undefined

const observe = () =>
  new IntersectionObserver(
    entries => {
      for (const { isIntersecting, target } of entries) {
        const sight = sights.get(target)!
        clearTimeout(sight.timer)
        // Deferred, so that it doesn't delay scrolling.
        if (isIntersecting) sight.timer = setTimeout(sight.action, sight.time)
      }
    },
    { threshold: 0.7 },
  )

/** `<div ref={whenSeen(tell)}>` calls `tell` when most of the element has been visible for this time, by default at once. */
export const whenSeen =
  (action: () => void, time = 0) =>
  (element: Element | null) => {
    if (!element) return
    sights.set(element, { action, time })
    observer ??= observe()
    observer.observe(element)
    return () => {
      clearTimeout(sights.get(element)?.timer)
      observer?.unobserve(element)
    }
  }
