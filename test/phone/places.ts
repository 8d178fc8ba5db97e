import type {Yoga} from 'yoga-layout/load'

import {insetsOf, WINDOW} from './device'
import type {Fields} from './Engine'
import {createLayout, type Frame, isScroller} from './layout'
import type {View} from './views'

interface Surroundings {
  yoga: Yoga
  viewOf: WeakMap<object, View>
  isIOS: boolean
  /** Everything that is mounted. */
  onScreen: ReadonlyMap<number, View>
  sendEvent: (tag: number, type: string, body: Fields) => void
}

const NOWHERE: Frame = {x: 0, y: 0, width: 0, height: 0, padding: [0, 0, 0, 0]}
const changesLayout =
  /height|width|top|left|bottom|right|margin|padding|flex|gap|text|font|display/i

/** Where views are, as the application is told and asks. */
export function createPlaces({yoga, viewOf, isIOS, onScreen, sendEvent}: Surroundings) {
  const {frames, layOut, measureAlone, topBars} = createLayout(yoga, viewOf, isIOS)
  const insets = insetsOf(isIOS)
  let roots: readonly object[] = []
  let isStale = false
  let changedAt = Date.now()
  const told = new Map<number, string>()
  const scrolled = new Map<number, {x: number; y: number}>()
  const inWindow = new Map<number, {x: number; y: number}>()

  /** How far the content of a view is scrolled. */
  function offsetOf(view: View) {
    const given = isScroller(view) ? (view.props.contentOffset as {x?: number; y?: number}) : {}
    return scrolled.get(view.tag) ?? {x: 0, y: 0, ...given}
  }
  function place(node: object, x: number, y: number) {
    const view = viewOf.get(node)!
    const frame = frames.get(view.tag)
    if (!frame) return
    const at = {x: x + frame.x, y: y + frame.y}
    const {transform} = {...view.props, ...view.animated}
    for (const {translateX, translateY} of Array.isArray(transform) ? transform : []) {
      if (typeof translateX === 'number') at.x += translateX
      if (typeof translateY === 'number') at.y += translateY
    }
    inWindow.set(view.tag, at)
    const offset = offsetOf(view)
    for (const child of view.children) place(child, at.x - offset.x, at.y - offset.y)
  }
  function layNow() {
    if (isStale) layOut(roots)
    isStale = false
    inWindow.clear()
    for (const root of roots) place(root, 0, 0)
  }

  /** Sends what has not been told yet. */
  function tell(tag: number, type: string, body: Fields) {
    const news = JSON.stringify(body)
    if (told.get(tag) === news) return
    told.set(tag, news)
    setImmediate(() => sendEvent(tag, type, body))
  }
  function tellLayout() {
    layNow()
    for (const [tag, {x, y, width, height}] of frames) {
      const view = onScreen.get(tag)
      if (view?.viewName === 'RNCSafeAreaProvider') {
        const at = inWindow.get(tag)!
        const top = Math.max(0, insets.top - at.y)
        const bottom = Math.max(0, insets.bottom - (WINDOW.height - at.y - height))
        const frame = {...at, width, height}
        tell(tag, 'topInsetsChange', {insets: {top, bottom, left: 0, right: 0}, frame})
      } else if (view?.props.onLayout) {
        tell(tag, 'topLayout', {layout: {x, y, width, height}})
      }
    }
  }
  function relayOut() {
    changedAt = Date.now()
    if (!isStale) setImmediate(tellLayout)
    isStale = true
  }

  function boxOf(tag: number) {
    layNow()
    const {x, y, width, height} = frames.get(tag) ?? NOWHERE
    const at = inWindow.get(tag) ?? NOWHERE
    return {x, y, width, height, pageX: at.x, pageY: at.y}
  }

  /** How far a view can be scrolled, at most. */
  function rangeOf(view: View) {
    const content = frames.get(viewOf.get(view.children.at(-1)!)!.tag) ?? NOWHERE
    const own = frames.get(view.tag) ?? NOWHERE
    return {
      ...{own, content},
      x: Math.max(0, content.width - own.width),
      y: Math.max(0, content.height - own.height),
    }
  }
  function scrollTo(view: View, x: number, y: number, isAnimated = false) {
    layNow()
    const {own, content, ...range} = rangeOf(view)
    const contentOffset = {
      x: Math.min(Math.max(0, x), range.x),
      y: Math.min(Math.max(0, y), range.y),
    }
    scrolled.set(view.tag, contentOffset)
    changedAt = Date.now()
    const sizeOf = ({width, height}: Frame) => ({width, height})
    const body = {
      contentOffset,
      ...{contentSize: sizeOf(content), layoutMeasurement: sizeOf(own), zoomScale: 1},
      ...{contentInset: {top: 0, left: 0, bottom: 0, right: 0}, velocity: {x: 0, y: 0}},
    }
    setImmediate(() => {
      sendEvent(view.tag, 'topScroll', body)
      if (isAnimated) sendEvent(view.tag, 'topMomentumScrollEnd', body)
    })
  }

  return {
    frames,
    topBars,
    measureAlone,
    offsetOf,
    boxOf,
    scrollTo,
    /** When anything has moved last. */
    changedAt: () => changedAt,
    layOut(objects: readonly object[]) {
      roots = objects
      relayOut()
    },
    animate(props: Fields) {
      changedAt = Date.now()
      if (Object.keys(props).some(name => changesLayout.test(name))) relayOut()
    },
    /** Scrolls every list on by a share of its height, or also of its width. Answers whether there was more to see. */
    scrollOn(share: number, isSideways = false) {
      layNow()
      const moved = [...onScreen.values()].filter(view => {
        if (!isScroller(view) || !frames.has(view.tag) || view.props.scrollEnabled === false) {
          return false
        }
        const {x, y} = offsetOf(view)
        const range = rangeOf(view)
        const {width, height} = range.own
        const isAtEnd = range.y <= y + 1 && (!isSideways || range.x <= x + 1)
        if (isAtEnd || width * height === 0) return false
        scrollTo(view, isSideways ? x + share * width : x, y + share * height, true)
        return true
      })
      return moved.length > 0
    },
  }
}
