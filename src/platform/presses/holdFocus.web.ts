/** Leaves the focus where it is while the browser handles the event that is under way. Preventing that event would not be
 * enough: at a disabled button there is none, and the focus moves to what encloses it. */
export function holdFocus() {
  const focused = document.activeElement
  const end = new AbortController()
  for (const type of ['blur', 'focusout', 'focus', 'focusin']) {
    // A field that hears of it would check what the user has not written yet.
    window.addEventListener(type, event => event.stopImmediatePropagation(), {
      capture: true,
      signal: end.signal,
    })
  }
  setTimeout(() => {
    if (document.activeElement !== focused && focused instanceof HTMLElement) {
      focused.focus({preventScroll: true})
    }
    end.abort()
  })
}
