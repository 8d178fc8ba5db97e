export const VIN_LENGTH = 17

/** VINs have neither I, O nor Q, which are easily taken for the digits that they stand for here. */
export const normalizeVin = (text: string) =>
  text
    .replaceAll(/[^a-z\d]/gi, '')
    .toUpperCase()
    .replaceAll('I', '1')
    .replaceAll(/[OQ]/g, '0')
