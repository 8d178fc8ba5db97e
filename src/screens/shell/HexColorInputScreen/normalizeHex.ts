/** Turns any text into a number sign and at most six hexadecimal digits. */
export const normalizeHex = (text: string) => `#${text.replace(/[^\da-f]/gi, '').slice(0, 6)}`
