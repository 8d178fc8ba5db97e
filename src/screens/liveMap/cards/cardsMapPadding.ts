import {Extrapolation, interpolate} from 'react-native-reanimated'

import {isPixelDifferenceWithinThreshold as isSame} from '@/components/Motion/pixelDifference'

import type {CameraTarget} from '../camera/nextCamera'

/** What the map's padding below the cards depends on. */
export interface CoveredMap {
  /** The height of the sheet's top. */
  position: number
  snapPoints: readonly number[]
  hasPresented: boolean
  isPresentingOrDismissing: boolean
  /** The height of the sheet that was on top before. */
  positionBefore: number
  target: CameraTarget | null
  columns: 1 | 2
  screenTopOffset: number
  bottomInset: number
  /** The width of the column beside the map, if there is one. */
  columnWidth: number
}

interface SheetPadding {
  top: number
  bottom: number
  left: number
}

const between = (position: number, from: [number, number], to: [number, number]) => {
  'worklet'
  return interpolate(position, from, to, Extrapolation.CLAMP)
}

/** The part of the map that the cards cover. With one column they are below the visible part. With two, a low
 * sheet is below the map, and a high one beside it. */
export const cardsMapPadding = (covered: CoveredMap): SheetPadding => {
  'worklet'
  const {bottomInset, columns, columnWidth, position, screenTopOffset, snapPoints, target} = covered
  const [low = 0, high = 0] = snapPoints
  if (columns === 1) {
    const start = covered.hasPresented ? 0 : covered.positionBefore
    return {
      top: screenTopOffset,
      bottom: between(position, [0, high], [start, high]),
      left: 0,
    }
  }
  const isMoving = covered.isPresentingOrDismissing
  return {
    top:
      target === 'vehicle' ? between(position, [low, high], [screenTopOffset, 0]) : screenTopOffset,
    bottom: isMoving ? bottomInset : between(position, [low, high], [low, bottomInset]),
    left: isMoving ? columnWidth : between(position, [low, high], [0, columnWidth]),
  }
}

/** Whether the padding belongs to a sheet at rest. Only then can the camera be aimed. */
export const hasSettledPadding = (covered: CoveredMap): boolean => {
  'worklet'
  const {bottomInset, columns, columnWidth, position, screenTopOffset, snapPoints, target} = covered
  const {top, bottom, left} = cardsMapPadding(covered)
  const [low = 0, high = 0] = snapPoints
  const isLow = isSame(position, low)
  const isHigh = isSame(position, high)
  if (columns === 1) return (isLow && isSame(bottom, low)) || (isHigh && isSame(bottom, high))
  return (
    isSame(top, target === 'vehicle' ? 0 : screenTopOffset) &&
    ((isLow && isSame(bottom, low) && isSame(left, 0)) ||
      (isHigh && isSame(bottom, bottomInset) && isSame(left, columnWidth)))
  )
}
