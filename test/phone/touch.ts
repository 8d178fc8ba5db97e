import {sortBy} from 'es-toolkit'

import {isNumber, opacityOf} from './colors'
import {insetsOf, WINDOW} from './device'
import type {Callable, Fields} from './Engine'
import {isField, isScreen, isScroller} from './layout'
import type {Phone} from './Phone'
import type {View} from './views'

interface Point {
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
  scale: number
  isClipping: boolean
}

export const isWithin = ({x, y}: Point, {bottom, left, right, top}: Box) =>
  x >= left && x < right && y >= top && y < bottom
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

/** On Android others leave a touch to what lies below them. */
const HOLDS_TOUCHES =
  /^(RCTView|RNSVGSvgView|MenuView|RNGesture|RNCSafeArea|RNSScreen(Content|StackHeaderC)|RCTModal)|(ContentView|ScrollView|TextInput|Switch|MapView|Picker|WebView)$/
const WITHOUT_VIEWS =
  /^RCT(Raw|Virtual)Text$|RefreshControl$|HeaderConfig$|^RNSVG(?!Svg)|^RNMaps(?!.*MapView)/

/** The views that the phone has made, and which of them gets a touch, by the rules of the system. */
export function lookAtViews({views}: Phone, isIOS: boolean) {
  const {places, viewOf} = views
  /** Where Android's own bar begins. */
  const lowest = WINDOW.height - (isIOS ? 0 : insetsOf(isIOS).bottom)
  const window = {left: 0, top: 0, right: WINDOW.width, bottom: WINDOW.height}
  const root: Native = {
    ...{view: {viewName: 'window'} as View, props: {}, children: [], box: window, scale: 1},
    isClipping: true,
  }
  const all: Native[] = []
  const inOwnWindow: object[] = []

  function add(node: object, origin: Point, parent: Native, level = parent) {
    const view = viewOf.get(node)!
    const frame = places.frames.get(view.tag)
    const props: Fields = {...view.props, ...view.animated}
    if (!frame || props.display === 'none') return
    let {scale} = level
    let x = origin.x + frame.x * scale
    let y = origin.y + frame.y * scale
    for (const step of Array.isArray(props.transform) ? props.transform : []) {
      if (isNumber(step?.translateX)) x += step.translateX * scale
      if (isNumber(step?.translateY)) y += step.translateY * scale
      if (!isNumber(step?.scale)) continue
      x += (frame.width * scale * (1 - step.scale)) / 2
      y += (frame.height * scale * (1 - step.scale)) / 2
      scale *= step.scale
    }
    const contains = isContainer(view, props, isIOS)
    const native: Native = {
      ...{view, props, parent, children: [], scale},
      box: {left: x, top: y, right: x + frame.width * scale, bottom: y + frame.height * scale},
      isClipping: isScroller(view) || /hidden|scroll/.test(String(props.overflow)),
    }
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
    const inner = {x: x - offset.x * scale, y: y - offset.y * scale}
    for (const child of children) {
      if (/^(RNSFullWindowOverlay|RCTModalHostView)$/.test(viewOf.get(child)!.viewName)) {
        inOwnWindow.push(child)
      } else add(child, inner, contains ? native : parent, native)
    }
    const header = view.children.find(child => viewOf.get(child)!.viewName.endsWith('HeaderConfig'))
    if (isScreen(view) && header && places.topBars.has(view.tag)) add(header, inner, native)
    native.children = sortBy(native.children, [child => Number(child.props.zIndex ?? 0)])
  }
  for (const node of views.roots()) add(node, {x: 0, y: 0}, root)
  for (const node of inOwnWindow) add(node, {x: 0, y: 0}, root)

  function hitBoxOf({box, props, scale}: Native): Box {
    const {hitSlop} = props
    const slop = (side: string) =>
      scale * Number(isNumber(hitSlop) ? hitSlop : ((hitSlop as Fields)?.[side] ?? 0))
    return {
      left: box.left - slop('left'),
      top: box.top - slop('top'),
      right: box.right + slop('right'),
      bottom: box.bottom + slop('bottom'),
    }
  }
  /** On Android only `ReactViewManager` and those made from it read this prop. */
  const pointerEventsOf = ({props, view: {viewName}}: Native) => {
    if (viewName === 'RNSFullWindowOverlay') return 'box-none'
    return isIOS || /^(RCTView|RNSVGSvgView|MenuView)/.test(viewName) ? props.pointerEvents : 'auto'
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

  /** What is drawn at a point, and how much of what is below it can still be seen. */
  function drawnAt(at: Point, native = root, opacity = 1): {native: Native; cover: number}[] {
    const {props, view} = native
    const own = opacity * Number(props.opacity ?? 1)
    const isInside = isWithin(at, native.box)
    if (native.isClipping && !isInside) return []
    const isSolid = /MapView$|Camera|WebView|Image$|BlurView$|HeaderConfig$/.test(view.viewName)
    const cover = own * (isSolid ? 1 : opacityOf(props.backgroundColor))
    return [
      // A field may have its text drawn by another view.
      ...(isInside && (own > 0.02 || isField(view)) ? [{native, cover}] : []),
      ...native.children.flatMap(child => drawnAt(at, child, own)),
    ]
  }

  return {
    all,
    lowest,
    isDisabled,
    hit: (at: Point) => hit(root, at),
    hitItself: (at: Point) => (isIOS ? hit(root, at) : hitOnAndroid(root, at)),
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

interface Fiber {
  return?: Fiber
  type?: {name?: string; displayName?: string; type?: Fiber['type']; render?: Fiber['type']}
  stateNode?: {canonical?: {currentProps?: Fields}}
}

/** Whether React gives it the touch when it is asked. */
export function takesTouches({handle, viewName}: View) {
  const props = (handle as Fiber | undefined)?.stateNode?.canonical?.currentProps
  const ask = props?.onStartShouldSetResponder as Callable | undefined
  return viewName !== 'RCTScrollView' && Boolean(ask?.({nativeEvent: {}}))
}

const GENERAL = /^(View|Text|Pressable|Wrap|Fragment|.*(Animated|Context|Provider|List|Scroll).*)$/
/** The components that a view comes from, the nearest first. */
export function componentsOf({handle}: View) {
  const names: string[] = []
  for (let fiber = (handle as Fiber).return; fiber && names.length < 3; fiber = fiber.return) {
    const type = fiber.type?.type ?? fiber.type?.render ?? fiber.type
    const name = type?.displayName ?? type?.name
    if (name && !GENERAL.test(name) && !names.includes(name)) names.push(name)
  }
  return names.join(' in ')
}
