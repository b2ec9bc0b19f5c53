const actions = new WeakMap<Element, () => void>()

let observer: IntersectionObserver | undefined

const observe = () =>
  new IntersectionObserver(
    entries => {
      // Deferred, so that it doesn't delay scrolling.
      for (const { isIntersecting, target } of entries) if (isIntersecting) setTimeout(actions.get(target)!)
    },
    { threshold: 0.7 },
  )

/** `<div ref={whenSeen(tell)}>` calls `tell` when most of the element is visible. */
export const whenSeen = (action: () => void) => (element: Element | null) => {
  if (!element) return
  actions.set(element, action)
  observer ??= observe()
  observer.observe(element)
  return () => observer?.unobserve(element)
}
