import {sortBy} from 'es-toolkit'

import {isNumber, opacityOf} from './colors'
import {WINDOW} from './device'
import type {Fields} from './Engine'
import {isModal, isScreen, isScroller} from './kinds'
import type {View, Views} from './views'

export interface Point {
  x: number
  y: number
}

export interface Box {
  left: number
  top: number
  right: number
  bottom: number
}
export interface Native {
  view: View
  props: Fields
  parent?: Native
  children: Native[]
  /** In the window. */
  box: Box
  /** Lists that begin at their end are turned over, and so is each row in them. */
  scale: Point
  isClipping: boolean
}

export const isWithin = ({x, y}: Point, {bottom, left, right, top}: Box) =>
  x >= left && x < right && y >= top && y < bottom
export const middleOf = ({bottom, left, right, top}: Box): Point => ({
  x: (left + right) / 2,
  y: (top + bottom) / 2,
})
export const chainOf = (native: Native | undefined): Native[] =>
  native ? [native, ...chainOf(native.parent)] : []

const HEARS = /^on(Click|Pointer|Touch|StartShould|MoveShould|Responder|GotPointer|LostPointer)/
/** Whether React Native makes a view that contains its children (`ViewShadowNode::initialize`). */
const isContainer = ({viewName}: View, props: Fields, isIOS: boolean) =>
  viewName !== 'RCTView' ||
  /^(none|box-only)$/.test(String(props.pointerEvents)) ||
  /hidden|scroll/.test(String(props.overflow)) ||
  (isNumber(props.opacity) && props.opacity !== 1) ||
  (isNumber(props.zIndex) && props.position !== 'static') ||
  (!isIOS && Boolean(props.elevation)) ||
  opacityOf(props.shadowColor) > 0 ||
  Boolean((props.transform as unknown[] | undefined)?.length) ||
  (props.importantForAccessibility ?? 'auto') !== 'auto' ||
  ['accessible', 'nativeID', 'accessibilityElementsHidden', 'accessibilityViewIsModal'].some(
    name => props[name],
  ) ||
  props.collapsable === false ||
  Object.keys(props).some(name => props[name] && HEARS.test(name))
/** Whether it makes one at all. */
const isPainted = (props: Fields) =>
  opacityOf(props.backgroundColor) > 0 ||
  Boolean(props.testID || props.boxShadow) ||
  Object.keys(props).some(name => /^border.*Width$/.test(name) && props[name])

const WITHOUT_VIEWS =
  /^RCT(Raw|Virtual)Text$|PullToRefreshView$|HeaderConfig$|^RNSVG(?!Svg)|^RNMaps(?!.*MapView)/

/** The views that the phone has made of React's, which it partly melts together. */
export function buildNativeViews({places, roots, viewOf}: Views, isIOS: boolean) {
  const window = {left: 0, top: 0, right: WINDOW.width, bottom: WINDOW.height}
  const root: Native = {
    ...{
      view: {viewName: 'window'} as View,
      props: {},
      children: [],
      box: window,
      scale: {x: 1, y: 1},
    },
    isClipping: true,
  }
  const all: Native[] = []
  /** By their tags, also those without a view of their own. */
  const placed = new Map<number, Native>()
  const inOwnWindow: object[] = []

  function add(node: object, origin: Point, parent: Native, level = parent) {
    const view = viewOf.get(node)!
    const frame = places.frames.get(view.tag)
    const props: Fields = {...view.props, ...view.animated}
    if (!frame || props.display === 'none') return
    const scale = {...level.scale}
    let x = origin.x + frame.x * scale.x
    let y = origin.y + frame.y * scale.y
    for (const step of Array.isArray(props.transform) ? props.transform : []) {
      if (isNumber(step?.translateX)) x += step.translateX * scale.x
      if (isNumber(step?.translateY)) y += step.translateY * scale.y
      const by = {x: step?.scaleX ?? step?.scale ?? 1, y: step?.scaleY ?? step?.scale ?? 1}
      // Around the middle.
      x += (frame.width * scale.x * (1 - by.x)) / 2
      y += (frame.height * scale.y * (1 - by.y)) / 2
      scale.x *= by.x
      scale.y *= by.y
    }
    const [left, right] = sortBy([x, x + frame.width * scale.x], [Number]) as [number, number]
    const [top, bottom] = sortBy([y, y + frame.height * scale.y], [Number]) as [number, number]
    const contains = isContainer(view, props, isIOS)
    const native: Native = {
      ...{view, props, parent, children: [], scale},
      box: {left, top, right, bottom},
      isClipping: isScroller(view) || /hidden|scroll/.test(String(props.overflow)),
    }
    placed.set(view.tag, native)
    if (contains || isPainted(props)) {
      parent.children.push(native)
      all.push(native)
    }
    if (/^RNMaps|^RNSVG|DateTimePicker$/.test(view.viewName)) return
    let children = view.children.filter(child => !WITHOUT_VIEWS.test(viewOf.get(child)!.viewName))
    if (view.viewName === 'RNSScreenStack') {
      const lowest = children.findLastIndex(
        child => !isIOS || (viewOf.get(child)!.props.stackPresentation ?? 'push') === 'push',
      )
      children = children.slice(Math.max(0, lowest))
    }
    const offset = places.offsetOf(view)
    const inner = {x: x - offset.x * scale.x, y: y - offset.y * scale.y}
    for (const child of children) {
      const part = viewOf.get(child)!
      if (isModal(part) || part.viewName === 'RNSFullWindowOverlay') inOwnWindow.push(child)
      else add(child, inner, contains ? native : parent, native)
    }
    const header = view.children.find(child => viewOf.get(child)!.viewName.endsWith('HeaderConfig'))
    if (isScreen(view) && header && places.topBars.has(view.tag)) add(header, inner, native)
    native.children = sortBy(native.children, [child => Number(child.props.zIndex ?? 0)])
  }
  for (const node of roots()) add(node, {x: 0, y: 0}, root)
  for (const node of inOwnWindow) add(node, {x: 0, y: 0}, root)

  return {all, placed, root}
}
