/** Restores the position of the caret in a browser, which moves it to the end when the typed text is
 * reformatted. */
export function keepCaret({target, nativeEvent}: {target: unknown; nativeEvent: unknown}) {
  if (!(target instanceof HTMLInputElement) || target.selectionStart === null) return
  const {value: typed, selectionStart: caret} = target
  const isDeletingForwards =
    nativeEvent instanceof InputEvent && nativeEvent.inputType === 'deleteContentForward'
  // The new text is set after the event.
  queueMicrotask(() => {
    if (target.value === typed || document.activeElement !== target) return
    const position = caretInFormatted(typed, caret, target.value, isDeletingForwards)
    target.setSelectionRange(position, position)
  })
}

/** Finds the caret's position by counting letters and digits, because separators may change. */
export function caretInFormatted(
  typed: string,
  caret: number,
  shown: string,
  isDeletingForwards = false,
): number {
  if (caret === typed.length) return shown.length
  if (withPlainBlanks(shown) === withPlainBlanks(typed)) return caret

  const places = placesOfCharacters(shown)
  const after = placesOfCharacters(typed.slice(caret)).length
  const isRestKept = charactersOf(shown).endsWith(charactersOf(typed.slice(caret)))
  const before = isRestKept
    ? places.length - after
    : placesOfCharacters(typed.slice(0, caret)).length

  // A deleted separator is inserted again at once, so the caret has to move past it.
  if (isDeletingForwards) return places[before] ?? shown.length
  return before === 0 ? 0 : (places[before - 1] ?? shown.length - 1) + 1
}

const withPlainBlanks = (text: string) => text.replaceAll('\u00a0', ' ')
const character = /[\p{L}\p{N}]/gu
const placesOfCharacters = (text: string) =>
  Array.from(text.matchAll(character), ({index}) => index)
const charactersOf = (text: string) => text.match(character)?.join('') ?? ''
