import {TinyColor} from '@ctrl/tinycolor'

/** The colour in the picker's controls. Always replace the whole record. */
export interface HsvColor {
  /** Degrees; 0 and 360 are both red. */
  h: number
  s: number
  v: number
  a: number
}

export const hexToHsv = (text: string): HsvColor => new TinyColor(text).toHsv()

/** "#rrggbb" */
export function hsvToHex({h, s, v}: HsvColor): string {
  'worklet'
  const channel = (offset: number) => {
    const place = (offset + h / 60) % 6
    const value = v - v * s * Math.max(0, Math.min(place, 4 - place, 1))
    return Math.round(value * 255)
      .toString(16)
      .padStart(2, '0')
  }
  return `#${channel(5)}${channel(3)}${channel(1)}`
}

export function hsvToHslWorklet(
  h: number,
  s: number,
  v: number,
): [hue: number, saturation: number, lightness: number] {
  'worklet'
  const l = v * (1 - s / 2)
  return [h, l === 0 || l === 1 ? 0 : (v - l) / Math.min(l, 1 - l), l]
}

// A worklet captures the functions that it uses when it is defined, so these have to come first.

/** Phones cannot read a colour with numbers in exponential notation. */
const plain = (value: number) => {
  'worklet'
  return value < 1e-6 ? 0 : value
}

/** The colour as text for animated styles. */
export function hsvToHslStringWorklet({h, s, v}: HsvColor): string {
  'worklet'
  const [hue, saturation, lightness] = hsvToHslWorklet(h, s, v)
  return `hsl(${plain(hue)}, ${plain(saturation * 100)}%, ${plain(lightness * 100)}%)`
}

/** Moves the decimal point in the number's text, because 1.005 * 100 is slightly less than 100.5. */
const roundToTwoWorklet = (value: number) => {
  'worklet'
  return Math.round(Number(`${plain(value)}e2`)) / 100
}

/** Whether two colours look the same. Compares two decimals, because the controls work in fractions of points. */
export function isSameColorWorklet(one: HsvColor, other: HsvColor): boolean {
  'worklet'
  return (
    roundToTwoWorklet(one.h) === roundToTwoWorklet(other.h) &&
    roundToTwoWorklet(one.s) === roundToTwoWorklet(other.s) &&
    roundToTwoWorklet(one.v) === roundToTwoWorklet(other.v)
  )
}
