export const LAST_DIGITS = 6

/** One box for each digit; an empty text where none stands yet. */
type Boxes = readonly string[]

export const emptyBoxes: Boxes = Array.from({length: LAST_DIGITS}, () => '')

/** Puts what was typed or pasted into a box, and what is too long for it into the next ones. Of a whole number
 * the last digits are meant. */
export function fillBoxes(boxes: Boxes, index: number, text: string): Boxes {
  const digits = text.replaceAll(/\D/g, '')
  if (digits.length >= LAST_DIGITS) return [...digits.slice(-LAST_DIGITS)]
  const filled = digits === '' ? [''] : [...digits]
  return boxes.map((digit, at) => filled[at - index] ?? digit)
}
