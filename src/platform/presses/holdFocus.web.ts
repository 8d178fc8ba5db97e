/** Leaves the focus where it is while the browser handles the touch that is under way. Preventing its events would not be
 * enough: at a disabled button there are none, and the focus moves to what encloses it. */
export function holdFocus({target}: Event) {
  const focused = document.activeElement
  const end = new AbortController()
  // A field that hears of it would check what the user has not written yet. An element that is removed meanwhile gives
  // the focus to no other.
  const hush = (event: FocusEvent) => event.relatedTarget && event.stopImmediatePropagation()
  for (const type of ['blur', 'focusout', 'focus', 'focusin'] as const)
    window.addEventListener(type, hush, {capture: true, signal: end.signal})
  setTimeout(() => {
    // A screen that has opened meanwhile may have focused a field of its own.
    const isMovedByTouch = target instanceof Node && document.activeElement?.contains(target)
    const isLost = document.activeElement === document.body
    if ((isMovedByTouch || isLost) && focused instanceof HTMLElement) {
      focused.focus({preventScroll: true})
    }
    end.abort()
  })
}
