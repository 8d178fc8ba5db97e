import {WINDOW} from '../../phone/device'
import {isScroller} from '../../phone/kinds'
import {type Box, chainOf, type Native, type Point} from '../../phone/nativeViews'
import type {Views} from '../../phone/views'

/** What cuts off its content, and by how many points that can still be moved either way. */
export interface Clip {
  box: Box
  back: Point
  on: Point
}

const NOT = {x: 0, y: 0}
const EVERYWHERE = {left: -Infinity, top: -Infinity, right: Infinity, bottom: Infinity}

/** Whether a point can be seen, if need be after scrolling.
 * @param clips around it, the innermost first */
export function canBeShown({x, y}: Point, clips: readonly Clip[]): boolean {
  let places = {left: x, top: y, right: x, bottom: y}
  return clips.every(({back, box, on}) => {
    places = {
      left: Math.max(places.left - on.x, box.left),
      top: Math.max(places.top - on.y, box.top),
      right: Math.min(places.right + back.x, box.right - 1),
      bottom: Math.min(places.bottom + back.y, box.bottom - 1),
    }
    return places.left <= places.right && places.top <= places.bottom
  })
}

/** How far a sheet that reaches below the window can be pulled up. */
export const pullOf = ({box, props}: Native) =>
  Array.isArray(props.transform) ? Math.max(0, box.bottom - WINDOW.height) : 0

/** What is around a view on a phone. */
export const clipsAround = ({places}: Views, {parent}: Native): Clip[] =>
  chainOf(parent).flatMap(native => {
    const {box, isClipping, props, scale, view} = native
    const pull = {box: EVERYWHERE, back: NOT, on: {x: 0, y: pullOf(native)}}
    if (!isClipping) return pull.on.y > 0 ? [pull] : []
    const {x, y} = isScroller(view) && props.scrollEnabled !== false ? places.rangeOf(view) : NOT
    const offset = places.offsetOf(view)
    const back = {x: Math.min(x, offset.x), y: Math.min(y, offset.y)}
    const on = {x: x - back.x, y: y - back.y}
    // Some lists begin at their end.
    return [scale.y < 0 ? {box, back: on, on: back} : {box, back, on}, pull]
  })
