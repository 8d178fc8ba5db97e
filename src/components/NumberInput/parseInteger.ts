/** Reads a whole number the way people write one: with a separator, or a hyphen before it. */
export function parseInteger(text: string): number | '' {
  const value = Number.parseInt(text.replace(/\s/, '').replace(',', '').replace('-', ''), 10)
  return Number.isNaN(value) ? '' : value
}
