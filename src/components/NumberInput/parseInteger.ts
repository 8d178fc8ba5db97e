/** How numbers are written in a language, by default that of the phone, in which they are shown. */
function readMarks(locale?: string) {
  const written = (12345.6).toLocaleString(locale, {numberingSystem: 'latn'})
  const [, group = ',', point = '.'] = /^12(\D*)345(\D)6$/.exec(written) ?? []
  return {group, point}
}

/** The decimal mark of the language. */
export const decimalPoint = (locale?: string) => readMarks(locale).point

const asOnKeyboard = (mark: string) => mark.replace(/\s/, ' ').replace('’', "'")

/** Reads a whole number as people write it, with separators or a minus sign. */
export function parseInteger(text: string, locale?: string): number | '' {
  const {group, point} = readMarks(locale)
  const english = text.replace(/\D/g, mark =>
    asOnKeyboard(mark) === asOnKeyboard(group) ? ',' : mark === point ? '.' : mark,
  )
  const isGroupedThroughout = /^\d{1,3}(,\d{2,3})*,\d{3}(?!\d)/.test(english)
  const digits = isGroupedThroughout
    ? english.replaceAll(',', '')
    : english.replace(/\s/, '').replace(',', '').replace('-', '')
  const value = Number.parseInt(digits, 10)
  return Number.isNaN(value) ? '' : value
}
