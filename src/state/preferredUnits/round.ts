/** Rounds halves up in the decimal notation: 1.005 at two places is 1.01, although its binary value is slightly
 * lower. With the places alone, returns a function. */
export function round(places: number): (value: number) => number
export function round(places: number, value: number): number
export function round(places: number, value?: number) {
  if (value === undefined) return (later: number) => round(places, later)
  return shift(Math.round(shift(value, places)), -places)
}

/** Moves the decimal point in the text of the number, because a multiplication is not exact. */
function shift(value: number, places: number) {
  const [digits, exponent = '0'] = String(value).split('e')
  return Number(`${digits}e${Number(exponent) + places}`)
}
