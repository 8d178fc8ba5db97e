import {differenceBy} from 'es-toolkit'

/** One colour more than the largest number of bands. */
export const defaultSpeedBandsColors = [
  {name: 'Orange', color: '#ff9001'},
  {name: 'Green', color: '#68b01b'},
  {name: 'Blue', color: '#0054ff'},
  {name: 'Pink', color: '#ff01ee'},
  {name: 'Red', color: '#ff0104'},
  {name: 'Purple', color: '#663ab7'},
  {name: 'Black', color: '#000000'},
] as const

/** The first of these colours that no band uses. */
export const getNextColor = (bands: readonly {color: string}[]): string =>
  differenceBy(defaultSpeedBandsColors, bands, ({color}: {color: string}) => color)[0]!.color
