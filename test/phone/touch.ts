import {TinyColor} from '@ctrl/tinycolor'
import {sortBy} from 'es-toolkit'

import {colorOf, isNumber, opacityOf} from './colors'
import {insetsOf, WINDOW} from './device'
import type {Fields} from './Engine'
import {isDetector, isField} from './kinds'
import {type Box, buildNativeViews, chainOf, isWithin, type Native, type Point} from './nativeViews'
import {placeRuns} from './typeset'
import type {View, Views} from './views'

/** On Android others leave a touch to what lies below them. */
const HOLDS_TOUCHES =
  /^(RCTView|RNSVGSvgView|MenuView|RNGesture|RNCSafeArea|RNSScreen(Content|StackHeaderC)|RCTModal)|(ContentView|ScrollView|TextInput|Switch|MapView|Picker|WebView)$/
interface Drawn {
  native: Native
  opacity: number
  /** How much it hides of what is below it. */
  cover: number
}

/** It has no single colour. */
const PICTURE = /MapView$|Camera|WebView|Image(View)?$|BlurView$|Gradient$|^RNSVGSvgView/

/** What is seen of the views, and which of them gets a touch, by the rules of the system. */
export function lookAtViews({views}: {views: Views}, isIOS: boolean) {
  const {all, placed, root} = buildNativeViews(views, isIOS)
  /** Where Android's own bar begins. */
  const lowest = WINDOW.height - (isIOS ? 0 : insetsOf(isIOS).bottom)

  function hitBoxOf({box, props, scale}: Native): Box {
    const {hitSlop} = props
    const slop = (side: string) =>
      Number(isNumber(hitSlop) ? hitSlop : ((hitSlop as Fields)?.[side] ?? 0))
    return {
      left: box.left - slop('left') * scale.x,
      top: box.top - slop('top') * scale.y,
      right: box.right + slop('right') * scale.x,
      bottom: box.bottom + slop('bottom') * scale.y,
    }
  }
  /** On Android only `ReactViewManager` and those made from it read this prop. */
  const pointerEventsOf = ({props, view: {viewName}}: Native) => {
    if (viewName === 'RNSFullWindowOverlay') return 'box-none'
    return isIOS || /^(RCTView|RNSVGSvgView|MenuView|RNGestureHandlerDetector)/.test(viewName)
      ? props.pointerEvents
      : 'auto'
  }
  const isDisabled = ({props, view}: Native) =>
    isField(view) ? props.editable === false : props.disabled === true || props.enabled === false

  /** Which view React hears of (iOS: `RCTViewComponentView.hitTest`, Android: `TouchTargetHelper`). */
  function hit(native: Native, at: Point): Native | undefined {
    const pointerEvents = pointerEventsOf(native)
    const {opacity} = native.props
    if (pointerEvents === 'none' || (isIOS && Number(opacity ?? 1) < 0.01)) return undefined
    const isInside = isWithin(at, hitBoxOf(native))
    if (native.isClipping && !isInside) return undefined
    // The menu's own button lies over what it surrounds.
    const isClosed = pointerEvents === 'box-only' || (isIOS && native.view.viewName === 'MenuView')
    if (isClosed && isInside) return native
    const below = native.children.toReversed().map(child => hit(child, at))
    const isOpen = pointerEvents === 'box-none' || (!isIOS && isDisabled(native))
    return below.find(Boolean) ?? (isInside && !isOpen ? native : undefined)
  }
  /** Which view gets the touch itself, as fields and switches need it (`ViewGroup.dispatchTouchEvent`). */
  function hitOnAndroid(native: Native, at: Point): Native | undefined {
    const pointerEvents = pointerEventsOf(native)
    if (pointerEvents === 'none' || !isWithin(at, native.box)) return undefined
    if (pointerEvents === 'box-only') return native
    const raised = sortBy(native.children, [child => Number(child.props.elevation ?? 0)])
    const below = raised.toReversed().map(child => hitOnAndroid(child, at))
    const isOpen = pointerEvents === 'box-none' || !HOLDS_TOUCHES.test(native.view.viewName)
    return below.find(Boolean) ?? (isOpen ? undefined : native)
  }

  /** Android's gestures look for a view of their own (`GestureHandlerOrchestrator.traverseWithPointerEvents`). */
  function listenersIn(
    native: Native,
    at: Point,
    hasGesture: (tag: number) => boolean,
  ): Native[] | undefined {
    const pointerEvents = pointerEventsOf(native)
    const isInside = isWithin(at, native.box)
    if (pointerEvents === 'none' || Number(native.props.opacity ?? 1) < 0.1) return undefined
    if (native.isClipping && !isInside) return undefined
    const children = pointerEvents === 'box-only' ? [] : native.children.toReversed()
    const below = children.map(child => listenersIn(child, at, hasGesture)).find(Boolean)
    if (below) return [...below, native]
    const isOpen = pointerEvents === 'box-none' || isDisabled(native)
    const isLeaf = native.children.length === 0 && native.view.viewName !== 'RCTView'
    const isDetected = native.parent !== undefined && isDetector(native.parent.view)
    const isSolid = isLeaf || isDetected || opacityOf(native.props.backgroundColor) > 0
    return isInside && !isOpen && (isSolid || hasGesture(native.view.tag)) ? [native] : undefined
  }

  /** What is drawn at a point, from the lowest on. */
  function drawnAt(at: Point, native = root, opacity = 1): Drawn[] {
    const {props, view} = native
    const own = opacity * Number(props.opacity ?? 1)
    const isInside = isWithin(at, native.box)
    if (native.isClipping && !isInside) return []
    const isSolid = /MapView$|Camera|WebView|Image$|BlurView$|HeaderConfig$/.test(view.viewName)
    const cover = own * (isSolid ? 1 : opacityOf(props.backgroundColor))
    return [
      // A field may have its text drawn by another view.
      ...(isInside && (own > 0.02 || isField(view)) ? [{native, cover, opacity: own}] : []),
      ...native.children.flatMap(child => drawnAt(at, child, own)),
    ]
  }

  /** The parts of a text that are a view of their own for React, and where they are in the window. */
  function partsOf({box, props, scale, view}: Native) {
    const frame = views.places.frames.get(view.tag)
    if (view.viewName !== 'RCTText' || !frame?.text) return []
    return placeRuns(frame.text, frame, props).map(part => ({
      view: views.withTag(part.run.tag)!,
      box: {
        left: box.left + part.box.left * scale.x,
        top: box.top + part.box.top * scale.y,
        right: box.left + part.box.right * scale.x,
        bottom: box.top + part.box.bottom * scale.y,
      },
    }))
  }

  return {
    all,
    lowest,
    isDisabled,
    hit: (at: Point) => hit(root, at),
    hitItself: (at: Point) => (isIOS ? hit(root, at) : hitOnAndroid(root, at)),
    /** The view that React is told of. */
    targetAt(at: Point): View | undefined {
      const native = hit(root, at)
      if (!native || native === root) return undefined
      return partsOf(native).find(({box}) => isWithin(at, box))?.view ?? native.view
    },
    /** Where a view is in the window, and the room in which nothing cuts it off. */
    placeOf(view: View): {box: Box; room: Box} | undefined {
      const native = views
        .around(view)
        .map(({tag}) => placed.get(tag))
        .find(Boolean)
      const isIn = (part: View) => views.around(part).some(({tag}) => tag === view.tag)
      const box = placed.has(view.tag)
        ? native?.box
        : native && partsOf(native).find(part => isIn(part.view))?.box
      if (!box) return undefined
      const clips = chainOf(native?.parent).filter(({isClipping}) => isClipping)
      return {
        box,
        room: {
          left: Math.max(...clips.map(({box: {left}}) => left)),
          top: Math.max(...clips.map(({box: {top}}) => top)),
          right: Math.min(...clips.map(({box: {right}}) => right)),
          bottom: Math.min(lowest, ...clips.map(({box: {bottom}}) => bottom)),
        },
      }
    },
    /** The tags of the views whose gestures hear a finger, the innermost first. */
    listenersAt(at: Point, hasGesture: (tag: number) => boolean): number[] {
      const touched = chainOf(isIOS ? hit(root, at) : hitOnAndroid(root, at))
      const gestureRoot = touched.findLast(({view}) => view.viewName === 'RNGestureHandlerRootView')
      const listeners = isIOS ? touched : gestureRoot && listenersIn(gestureRoot, at, hasGesture)
      return (listeners ?? []).map(({view}) => view.tag)
    },
    /** The colour that something stands on at a point. Undefined where that is a picture. */
    colorBehind(native: Native, at: Point): TinyColor | undefined {
      const drawn = drawnAt(at)
      const own = drawn.findLastIndex(other => other.native === native)
      let behind: TinyColor | undefined
      for (const {
        native: {props, view},
        opacity,
      } of drawn.slice(0, own + 1)) {
        const color = new TinyColor(colorOf(props.backgroundColor))
        color.setAlpha(color.a * opacity)
        if (PICTURE.test(view.viewName)) behind = undefined
        else if (color.a > 0.99) behind = color
        else behind = behind && color.onBackground(behind)
      }
      return behind
    },
    /** Whether it cannot be seen there. */
    isCovered(native: Native, at: Point) {
      const drawn = drawnAt(at)
      const last = drawn.findLastIndex(other => chainOf(other.native).includes(native))
      // The application paints the system's bar.
      const over = drawn.slice(last + 1).filter(other => other.native.box.top < lowest)
      return last < 0 || over.some(({cover}) => cover > 0.5)
    },
  }
}
