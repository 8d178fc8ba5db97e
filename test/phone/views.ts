import type {Yoga} from 'yoga-layout/load'

import type {Callable, Engine, Fields} from './Engine'
import {findDropped} from './findDropped'
import type {Keyboard} from './keyboard'
import {isField} from './kinds'
import {createMarkers, isMarker} from './markers'
import {createMeasuring} from './measuring'
import {createPlaces} from './places'

export interface View {
  tag: number
  viewName: string
  props: Fields
  /** The props that it was made with. */
  made: Fields
  /** What has been animated since it was made. */
  animated: Fields
  children: readonly object[]
  handle: object
  /** The tag of the view around it, once it is on the screen. */
  parent?: number
}

interface Surroundings {
  main: Engine
  viewOf: WeakMap<object, View>
  sendUiEvent: (tag: number, eventName: string, body: Fields) => void
  report: (trouble: string) => void
  /** The typefaces that are loaded. */
  typefaces: ReadonlySet<string>
  nativeProps: Record<string, object>
  yoga: Yoga
  isIOS: boolean
  keyboard: Keyboard
}

const isMap = /^RNMaps(Google)?MapView$/
const isText = /^RCT(Virtual)?Text$/

/** The events that a view sends when it appears on the screen. */
function firstEvents({viewName}: View): [type: string, body: Fields][] {
  const events: [string, Fields][] = []
  if (isMap.test(viewName)) {
    const region = {latitude: 41.88, longitude: -87.63, latitudeDelta: 0.05, longitudeDelta: 0.03}
    events.push(['topMapReady', {}], ['topMapLoaded', {}], ['topRegionChangeComplete', {region}])
  }
  if (viewName === 'RCTImageView') {
    events.push(['topLoad', {source: {uri: '', width: 10, height: 10}}], ['topLoadEnd', {}])
  }
  return events
}

/** Packages look their views up by name, and complete what they find. */
const managersByName = `create => new Proxy({}, {
  get: (made, name) => {
    if (typeof name !== 'string' || name === 'ViewManagerNames' || name === 'LazyViewManagersEnabled') return undefined
    return (made[name] ??= name.startsWith('generic') ? {} : create(name))
  },
})`

/** A number that no layout can take ends the application on an iPhone. Maps cannot be wider than their view. */
function findBadNumber(props: unknown, path = ''): string | undefined {
  const least = path.startsWith('mapPadding.') ? 0 : -Infinity
  if (typeof props === 'number' && !(Number.isFinite(props) && props >= least)) {
    return `${path} is ${props}`
  }
  if (typeof props !== 'object' || props === null) return undefined
  for (const [name, value] of Object.entries(props)) {
    const found = findBadNumber(value, path ? `${path}.${name}` : name)
    if (found) return found
  }
  return undefined
}

/** Takes what React draws, as the phone's own renderer does. */
export function createViews({
  isIOS,
  keyboard,
  main,
  nativeProps,
  report,
  sendUiEvent,
  typefaces,
  viewOf,
  yoga,
}: Surroundings) {
  const markers = createMarkers(viewOf)
  const onScreen = new Map<number, View>()
  const nodes = new Map<number, object>()
  const gone: number[] = []
  /** By the window that they are in. */
  const windows = new Map<number, readonly object[]>()
  const roots = () => [...windows.values()].flat()
  let hear: Callable = () => {}

  function add(view: View) {
    const node = main.object()
    viewOf.set(node, view)
    return node
  }
  function change(node: object, {props, children}: {props?: Fields; children?: object[]}) {
    const view = viewOf.get(node)!
    if (props) check(view.viewName, props)
    return add({
      ...view,
      props: {...view.props, ...props},
      children: children ? [...children] : view.children,
    })
  }
  function check(viewName: string, props: unknown) {
    const found = findBadNumber(props)
    if (found) report(`${viewName}: ${found}`)
  }

  const around = (view: View): View[] => {
    const outer = onScreen.get(view.parent ?? NaN)
    return outer ? [view, ...around(outer)] : [view]
  }
  /** Whether a view is gone, or another screen lies over its own. */
  const isLeft = (view: View) =>
    !onScreen.has(view.tag) ||
    around(view).some(screen => {
      const stack = onScreen.get(screen.parent ?? NaN)
      const last = stack?.viewName === 'RNSScreenStack' && viewOf.get(stack.children.at(-1)!)
      return last && last.tag !== screen.tag
    })

  function sendEvent(tag: number, type: string, body: Fields = {}) {
    const view = onScreen.get(tag)
    if (view) {
      if (type === 'topLoad') markers.load(view)
      sendUiEvent(tag, type.replace(/^top/, 'on'), body)
    }
    // React also hears what happens to a view that has gone: a touch ends there (`EventQueueProcessor`).
    hear(view?.handle ?? null, type, main.copy({target: tag, ...body}))
  }
  function mount(node: object, parent?: View) {
    const view = viewOf.get(node)!
    const before = onScreen.get(view.tag)
    // React makes a new one as soon as anything changes in it.
    if (view === before) return
    if (view.viewName === 'RCTRawText' && !isText.test(parent?.viewName ?? '')) {
      report(`"${view.props.text}" stands outside a text, in ${parent?.viewName}`)
    }
    const typeface = view.props.fontFamily
    if (typeof typeface === 'string' && !typefaces.has(typeface)) {
      report(`${typeface} is not there yet for "${textOf(view)}"`)
    }
    if (!before) {
      setImmediate(() => {
        for (const [type, body] of firstEvents(view)) sendEvent(view.tag, type, body)
        if (isField(view) && view.props.autoFocus) keyboard.focus(view)
      })
    }
    view.parent = parent?.tag
    onScreen.set(view.tag, view)
    nodes.set(view.tag, node)
    mountAll(before?.children ?? [], view.children, view)
  }
  function mountAll(before: readonly object[], after: readonly object[], parent?: View) {
    for (const node of after) mount(node, parent)
    const tagsAfter = new Set(after.map(node => viewOf.get(node)!.tag))
    for (const node of before) if (!tagsAfter.has(viewOf.get(node)!.tag)) remove(node)
  }
  function remove(node: object) {
    const {children, tag} = viewOf.get(node)!
    onScreen.delete(tag)
    nodes.delete(tag)
    gone.push(tag)
    children.forEach(remove)
  }

  function draw(window: number, set: readonly object[]) {
    mountAll(windows.get(window) ?? [], set)
    if (set.length > 0) windows.set(window, set)
    else windows.delete(window)
    for (const view of onScreen.values()) if (isMarker(view)) markers.mount(view)
    const field = keyboard.field()
    if (field && isLeft(field)) keyboard.blur(field)
    places.follow(roots(), gone.splice(0))
  }

  function textOf({viewName, props, children}: View): string {
    if (viewName === 'RCTRawText') return String(props.text)
    return children.map(child => textOf(viewOf.get(child)!)).join('')
  }

  const places = createPlaces({yoga, viewOf, isIOS, onScreen, sendEvent})
  const measuring = createMeasuring(
    main,
    node => places.boxOf(viewOf.get(node)!.tag),
    node => places.offsetOf(viewOf.get(node)!),
  )
  function setNativeProps(node: object, props: Fields) {
    const {props: given, tag} = viewOf.get(node)!
    Object.assign(given, props)
    places.restyle(tag, Object.keys(props))
  }
  function command(node: object, name: string, given: unknown[] = []) {
    const view = onScreen.get(viewOf.get(node)!.tag)
    if (!view) return
    if (name === 'focus') keyboard.focus(view)
    if (name === 'blur') keyboard.blur(view)
    const [x, y, isAnimated] = given as [number, number, boolean]
    if (name === 'redraw') markers.redraw(view)
    if (name === 'scrollTo') places.scrollTo(view, x, y, isAnimated)
    if (name === 'scrollToEnd') places.scrollTo(view, Infinity, Infinity, Boolean(given[0]))
  }
  const anyManager = (name: string) =>
    main.copy({
      ...{NativeProps: nativeProps[name] ?? {}, Commands: {}, Constants: {}},
      baseModuleName: name === 'RCTView' ? null : 'RCTView',
      bubblingEventTypes: {},
      directEventTypes: {},
    })
  main.define({
    __nativeComponentRegistry__hasComponent: () => true,
    RN$LegacyInterop_UIManager_getConstants: () => main.run<Callable>(managersByName)(anyManager),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: anyManager,
    RN$LegacyInterop_UIManager_getDefaultEventTypes: main.array,
    nativeFabricUIManager: {
      ...measuring,
      setNativeProps,
      createNode(
        tag: number,
        viewName: string,
        _root: number,
        given: Fields | null,
        handle: {pendingProps: Fields},
      ) {
        const props = given ?? {}
        check(viewName, props)
        findDropped(viewName, handle.pendingProps, props).forEach(report)
        return add({tag, viewName, props, made: props, animated: {}, children: [], handle})
      },
      cloneNode: (node: object) => change(node, {}),
      cloneNodeWithNewChildren: (node: object, children: object[] = []) => change(node, {children}),
      cloneNodeWithNewProps: (node: object, props: Fields) => change(node, {props}),
      // Without children among what it is given, they are appended one by one.
      cloneNodeWithNewChildrenAndProps: (node: object, ...given: [Fields] | [object[], Fields]) =>
        change(node, {children: given.length === 2 ? given[0] : [], props: given.at(-1) as Fields}),
      appendChild(parent: object, child: object) {
        const view = viewOf.get(parent)!
        view.children = [...view.children, child]
        return parent
      },
      createChildSet: main.array,
      appendChildToSet: (set: object[], child: object) => void set.push(child),
      completeRoot: draw,
      registerEventHandler(listener: Callable) {
        hear = listener
      },
      dispatchCommand: command,
      findShadowNodeByTag_DEPRECATED: (tag: number) => nodes.get(tag) ?? null,
      setIsJSResponder() {},
      unstable_DefaultEventPriority: 16,
      unstable_DiscreteEventPriority: 1,
      unstable_ContinuousEventPriority: 8,
      unstable_IdleEventPriority: 268435456,
      unstable_getCurrentEventPriority: () => 16,
    },
  })

  function* below(
    node: object,
    above: readonly View[],
  ): Generator<{view: View; above: readonly View[]}> {
    const view = viewOf.get(node)!
    yield {view, above}
    for (const child of view.children) yield* below(child, [...above, view])
  }
  return {
    sendEvent,
    markers,
    withTag: (tag: number) => onScreen.get(tag),
    /** A view, and those around it. */
    around,
    domModule: {
      ...measuring,
      setNativeProps,
      linkRootNode: main.object,
      getChildNodes: main.array,
      getParentNode(node: object) {
        const {parent} = viewOf.get(node)!
        return parent === undefined ? null : (onScreen.get(parent)?.handle ?? null)
      },
      isConnected: () => true,
    },
    /** Everything on the screen, with what lies around it. */
    all: () => roots().flatMap(node => [...below(node, [])]),
    animate(view: View, props: Fields) {
      check(view.viewName, props)
      Object.assign(view.animated, props)
      places.noteChange()
      places.restyle(view.tag, Object.keys(props))
    },
    /** React has what an animation has set. */
    settle(view: View) {
      const props = Object.keys(view.animated)
      for (const name of props) delete view.animated[name]
      places.restyle(view.tag, props)
    },
    closeWindow: (window: number) => draw(window, []),
    command,
    places,
    roots,
    textOf,
    viewOf,
  }
}

export type Views = ReturnType<typeof createViews>
