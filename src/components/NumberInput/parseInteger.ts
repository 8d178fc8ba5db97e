/** Reads a whole number as people write it, with separators or a minus sign. */
export function parseInteger(text: string): number | '' {
  const value = Number.parseInt(text.replace(/\s/, '').replace(',', '').replace('-', ''), 10)
  return Number.isNaN(value) ? '' : value
}
