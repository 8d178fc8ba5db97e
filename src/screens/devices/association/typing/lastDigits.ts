export const LAST_DIGITS = 6

/** The digit in each box; empty if there is none. */
type Boxes = readonly string[]

export const emptyBoxes: Boxes = Array.from({length: LAST_DIGITS}, () => '')

/** Puts a typed or pasted text into a box, and the rest of it into the next ones. Of a whole number, only the
 * last digits are used. */
export function fillBoxes(boxes: Boxes, index: number, text: string): Boxes {
  const digits = text.replaceAll(/\D/g, '')
  if (digits.length >= LAST_DIGITS) return [...digits.slice(-LAST_DIGITS)]
  const filled = digits === '' ? [''] : [...digits]
  return boxes.map((digit, at) => filled[at - index] ?? digit)
}
