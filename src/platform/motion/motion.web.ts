/** How long screens and dialogs take to come and go. */
export const transitionDuration = () =>
  window.matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : 250

/** Plays from the first of the two states to the second, which the element keeps. */
export function animate(element: HTMLElement | null, from: Keyframe, to: Keyframe) {
  const duration = transitionDuration()
  if (duration > 0)
    element?.animate([from, to], {duration, easing: 'cubic-bezier(0.2, 0, 0, 1)', fill: 'forwards'})
}
