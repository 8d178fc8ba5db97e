import {isEqual} from 'es-toolkit'
import type {Yoga} from 'yoga-layout/load'

import {insetsOf, WINDOW} from './device'
import type {Fields} from './Engine'
import {isScroller} from './kinds'
import {createLayout, type Frame} from './layout'
import {isForLayout} from './styles'
import type {View} from './views'

interface Surroundings {
  yoga: Yoga
  viewOf: WeakMap<object, View>
  isIOS: boolean
  /** Everything that is mounted. */
  onScreen: ReadonlyMap<number, View>
  sendEvent: (tag: number, type: string, body: Fields) => void
}

export interface Place {
  /** In the view around it. */
  x: number
  y: number
  width: number
  height: number
  /** In the window. */
  pageX: number
  pageY: number
}

const NOWHERE: Frame = {x: 0, y: 0, width: 0, height: 0, padding: [0, 0, 0, 0]}

/** Where views are, as the application is told and asks. */
export function createPlaces({yoga, viewOf, isIOS, onScreen, sendEvent}: Surroundings) {
  const layout = createLayout(yoga, viewOf, isIOS)
  const {frames} = layout
  const insets = insetsOf(isIOS)
  let isStale = false
  let changedAt = Date.now()
  const told = new Map<number, string>()
  const scrolled = new Map<number, {x: number; y: number}>()

  function layNow() {
    if (isStale) layout.layOut()
    isStale = false
  }

  /** How far the content of a view is scrolled. */
  function offsetOf(view: View) {
    const given = isScroller(view) ? (view.props.contentOffset as {x?: number; y?: number}) : {}
    return scrolled.get(view.tag) ?? {x: 0, y: 0, ...given}
  }
  /** Where a view is in the window. */
  function cornerOf(view: View): {x: number; y: number} {
    const frame = frames.get(view.tag) ?? NOWHERE
    const around = onScreen.get(view.parent ?? NaN)
    const corner = around ? cornerOf(around) : {x: 0, y: 0}
    const offset = around ? offsetOf(around) : {x: 0, y: 0}
    let x = corner.x - offset.x + frame.x
    let y = corner.y - offset.y + frame.y
    const {transform} = {...view.props, ...view.animated}
    for (const {translateX, translateY} of Array.isArray(transform) ? transform : []) {
      if (typeof translateX === 'number') x += translateX
      if (typeof translateY === 'number') y += translateY
    }
    return {x, y}
  }
  function boxOf(tag: number): Place {
    layNow()
    const view = onScreen.get(tag)
    const {x, y, width, height} = frames.get(tag) ?? NOWHERE
    const corner = view ? cornerOf(view) : NOWHERE
    return {x, y, width, height, pageX: corner.x, pageY: corner.y}
  }

  /** Sends what has not been told yet. */
  function tell(tag: number, type: string, body: Fields) {
    const news = JSON.stringify(body)
    if (told.get(tag) === news) return
    told.set(tag, news)
    setImmediate(() => sendEvent(tag, type, body))
  }
  function tellInsets({tag}: View) {
    const {height, pageX, pageY, width} = boxOf(tag)
    const top = Math.max(0, insets.top - pageY)
    const bottom = Math.max(0, insets.bottom - (WINDOW.height - pageY - height))
    const frame = {x: pageX, y: pageY, width, height}
    tell(tag, 'topInsetsChange', {insets: {top, bottom, left: 0, right: 0}, frame})
  }
  function tellLayout() {
    layNow()
    for (const tag of layout.changed) {
      const {height, width, x, y} = frames.get(tag) ?? NOWHERE
      if (onScreen.get(tag)?.props.onLayout) tell(tag, 'topLayout', {layout: {x, y, width, height}})
    }
    layout.changed.clear()
    for (const [tag, {wholeHeight: headerHeight}] of layout.topBars) {
      if (onScreen.has(tag)) tell(tag, 'topHeaderHeightChange', {headerHeight})
    }
    for (const view of onScreen.values()) {
      if (view.viewName === 'RNCSafeAreaProvider') tellInsets(view)
    }
  }
  function layOutSoon() {
    changedAt = Date.now()
    if (!isStale) setImmediate(tellLayout)
    isStale = true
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
  /** Tells what has become of the position of a list. */
  function tellScroll(view: View, type: string) {
    const {content, own} = rangeOf(view)
    const sizeOf = ({height, width}: Frame) => ({width, height})
    const body = {
      contentOffset: offsetOf(view),
      ...{contentSize: sizeOf(content), layoutMeasurement: sizeOf(own), zoomScale: 1},
      ...{contentInset: {top: 0, left: 0, bottom: 0, right: 0}, velocity: {x: 0, y: 0}},
    }
    setImmediate(() => sendEvent(view.tag, type, body))
  }
  function scrollTo(view: View, x: number, y: number, isAnimated = false) {
    layNow()
    const range = rangeOf(view)
    const offset = {
      x: Math.min(Math.max(0, x), range.x),
      y: Math.min(Math.max(0, y), range.y),
    }
    // A phone tells only what has moved. Some lists answer by scrolling back.
    if (isEqual(offset, offsetOf(view))) return
    scrolled.set(view.tag, offset)
    changedAt = Date.now()
    tellScroll(view, 'topScroll')
    if (isAnimated) tellScroll(view, 'topMomentumScrollEnd')
  }

  return {
    frames,
    topBars: layout.topBars,
    measureAlone: layout.measureAlone,
    offsetOf,
    boxOf,
    rangeOf,
    scrollTo,
    tellScroll,
    /** When anything has moved last. */
    changedAt: () => changedAt,
    noteChange() {
      changedAt = Date.now()
    },
    resetTexts() {
      layout.resetTexts()
      layOutSoon()
    },
    /** Takes over what React has drawn, and what is gone. */
    follow(roots: readonly object[], gone: readonly number[]) {
      layout.follow(roots)
      layout.forget(gone)
      layOutSoon()
    },
    /** Takes over other props than React's. */
    restyle(tag: number, props: readonly string[]) {
      if (!props.some(isForLayout)) return
      layout.animate(tag)
      layOutSoon()
    },
    /** Scrolls a list until the foot of a view in it is to be seen. */
    showFoot(view: View, list: View | undefined) {
      if (!list || !onScreen.has(view.tag)) return
      const [seen, own] = [boxOf(list.tag), boxOf(view.tag)]
      const hidden = own.pageY + own.height - seen.pageY - seen.height
      if (hidden > 0) scrollTo(list, offsetOf(list).x, offsetOf(list).y + hidden, true)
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
