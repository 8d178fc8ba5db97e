/** How long screens and dialogs take to come and go. */
export const transitionDuration = () =>
  window.matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : 250

/** Animates an element from the given state to the one of its style. */
export function animateFrom(state: Keyframe, element: HTMLElement | null) {
  const duration = transitionDuration()
  if (duration > 0)
    element?.animate([{...state, offset: 0}], {duration, easing: 'cubic-bezier(0.2, 0, 0, 1)'})
}
