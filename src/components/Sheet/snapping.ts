import {easeOut} from '@/components/Motion/easings'

/** The animation of a sheet's own movements. */
export const SNAP = {duration: 280, easing: easeOut}

/** The index of a closed sheet. */
export const CLOSED = -1

/** A thrown sheet goes as far as it would move in this part of a second. */
const FLING = 0.2

/** Converts a height to a fractional snap point index; from -1 to 0 below the first point. */
export function indexAt(height: number, snapPoints: readonly number[]): number {
  'worklet'
  if (height <= 0) return CLOSED
  let below = 0
  for (let index = 0; index < snapPoints.length; index++) {
    const point = snapPoints[index] ?? 0
    if (height <= point) return index - (point - height) / (point - below)
    below = point
  }
  return snapPoints.length - 1
}

export const heightAt = (index: number, snapPoints: readonly number[]): number => {
  'worklet'
  return index === CLOSED ? 0 : (snapPoints[index] ?? snapPoints[snapPoints.length - 1] ?? 0)
}

interface Release {
  height: number
  /** Points per second, downwards. */
  velocity: number
  snapPoints: readonly number[]
  canClose: boolean
}

/** The snap point to which a released sheet moves. */
export function restingIndex({canClose, height, snapPoints, velocity}: Release): number {
  'worklet'
  const aim = height - velocity * FLING
  let nearest = canClose ? CLOSED : 0
  for (let index = 0; index < snapPoints.length; index++) {
    const isNearer =
      Math.abs(heightAt(index, snapPoints) - aim) < Math.abs(heightAt(nearest, snapPoints) - aim)
    if (isNearer) nearest = index
  }
  return nearest
}

interface Drag {
  /** The height at the finger. */
  height: number
  snapPoints: readonly number[]
  canClose: boolean
  canOverDrag: boolean
}

/** The height of a dragged sheet: beyond its limits it follows the finger less and less, or not at all. */
export function draggedHeight({canClose, canOverDrag, height, snapPoints}: Drag): number {
  'worklet'
  const lowest = canClose ? 0 : heightAt(0, snapPoints)
  const highest = heightAt(snapPoints.length - 1, snapPoints)
  if (height <= highest) return Math.max(lowest, height)
  return canOverDrag ? highest + 5 * (Math.sqrt(1 + height - highest) - 1) : highest
}

export const isAtTop = (height: number, snapPoints: readonly number[]): boolean => {
  'worklet'
  return height >= heightAt(snapPoints.length - 1, snapPoints) - 0.8
}
