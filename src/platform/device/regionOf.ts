/** The country or region that a locale names, such as "IN" of "en-IN". Phones also write "en_IN" and add what
 * else was chosen. */
export const regionOf = (locale: string | null | undefined) =>
  locale?.match(/[-_]([a-z]{2})(?![a-z])/i)?.[1]?.toUpperCase()
