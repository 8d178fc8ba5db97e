export const VIN_LENGTH = 17

/** VINs never contain I, O or Q, which are easily confused with the digits that replace them here. */
export const normalizeVin = (text: string) =>
  text
    .replaceAll(/[^a-z\d]/gi, '')
    .toUpperCase()
    .replaceAll('I', '1')
    .replaceAll(/[OQ]/g, '0')
