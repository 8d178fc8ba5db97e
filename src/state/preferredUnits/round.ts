/** Rounds halves up, as they are written: 1.005 at two places is 1.01, though the nearest number that a
 * computer can hold lies just below. Given the places alone it answers with the function for them. */
export function round(places: number): (value: number) => number
export function round(places: number, value: number): number
export function round(places: number, value?: number) {
  if (value === undefined) return (later: number) => round(places, later)
  return shift(Math.round(shift(value, places)), -places)
}

/** Moves the decimal point in the written number, which no multiplication does exactly. */
function shift(value: number, places: number) {
  const [digits, exponent = '0'] = String(value).split('e')
  return Number(`${digits}e${Number(exponent) + places}`)
}
