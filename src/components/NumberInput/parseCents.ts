/** The amount that the digits stand for, or null when the text is none, so that it is not taken. */
export function parseCents(text: string, max: number): number | null {
  if (text === '') return 0
  if (!/^[1-9]\d*$/.test(text)) return null
  const cents = Number(text)
  return cents <= max ? cents : null
}
