import type {Place} from './secondTap'

type NameAt = (place: Place) => string | undefined

const drawings = new WeakMap<Element, NameAt>()

/** Lets an element that draws several things to be pressed tell which of them lies at a place of the window. */
export const tellDrawnThings = (element: Element, nameAt: NameAt) =>
  void drawings.set(element, nameAt)

export const drawnThingAt = (element: Element, place: Place) => drawings.get(element)?.(place)
