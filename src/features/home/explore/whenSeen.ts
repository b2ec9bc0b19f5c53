const actions = new WeakMap<Element, () => void>()

const observer = new IntersectionObserver(
  entries => {
    // Scrolling does not wait for it.
    for (const { isIntersecting, target } of entries) if (isIntersecting) setTimeout(actions.get(target)!)
  },
  { threshold: 0.7 },
)

/** `<div ref={whenSeen(tell)}>`: tells when most of an element has come into sight. */
export const whenSeen = (action: () => void) => (element: Element | null) => {
  if (!element) return
  actions.set(element, action)
  observer.observe(element)
  return () => observer.unobserve(element)
}
