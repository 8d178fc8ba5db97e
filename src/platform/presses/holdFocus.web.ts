/** Leaves the focus where it is while the browser handles the event that is under way. Preventing that event would not be
 * enough: at a disabled button there is none, and the focus moves to what encloses it. */
export function holdFocus() {
  const focused = document.activeElement
  const end = new AbortController()
  // A field that hears of it would check what the user has not written yet. An element that is removed meanwhile gives
  // the focus to no other.
  const hush = (event: FocusEvent) => event.relatedTarget && event.stopImmediatePropagation()
  for (const type of ['blur', 'focusout', 'focus', 'focusin'] as const)
    window.addEventListener(type, hush, {capture: true, signal: end.signal})
  setTimeout(() => {
    if (document.activeElement !== focused && focused instanceof HTMLElement) {
      focused.focus({preventScroll: true})
    }
    end.abort()
  })
}
