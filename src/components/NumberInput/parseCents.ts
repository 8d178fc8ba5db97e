/** The amount in cents, or null if the text is not valid or too large. */
export function parseCents(text: string, max: number): number | null {
  if (text === '') return 0
  if (!/^[1-9]\d*$/.test(text)) return null
  const cents = Number(text)
  return cents <= max ? cents : null
}
