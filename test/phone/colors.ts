export const isNumber = (value: unknown): value is number => Number.isFinite(value)

/** Colours are numbers on phones, with a sign on Android. */
export const colorOf = (color: unknown, otherwise = 'transparent') =>
  isNumber(color)
    ? `rgba(${[16, 8, 0].map(shift => (color >> shift) & 255).join()},${opacityOf(color)})`
    : String(color ?? otherwise)

export const opacityOf = (color: unknown) => (isNumber(color) ? (color >>> 24) / 255 : 0)
