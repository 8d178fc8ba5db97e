import {Align, Display, Edge, Errata, FlexDirection, type Node, type Yoga} from 'yoga-layout/load'

import {createContents} from './contents'
import {insetsOf, isTablet, WINDOW} from './device'
import type {Fields} from './Engine'
import {isDetector, isField, isModal, isPageSheet, isScreen, isScroller, isWritten} from './kinds'
import {restyle} from './styles'
import {createTopBars} from './topBars'
import type {TextBlock} from './typeset'
import type {View} from './views'

export interface Frame {
  x: number
  y: number
  width: number
  height: number
  /** From its upper edge clockwise, with its border. */
  padding: [number, number, number, number]
  text?: TextBlock
}

/** A view's node in the layout engine, which lives as long as the view. */
interface Laid {
  node: Node
  /** As React has drawn it last. */
  view?: View
  styles: Fields
  parent?: Laid
  children: readonly Laid[]
  isInSheet: boolean
}

/** What draws its content itself. */
const isLeaf = /^(RNSVGSvgView|RNMaps\w*MapView)/
/** What is placed by the text or screen that it belongs to. */
const isPlacedOtherwise = /^RCT(Raw|Virtual)Text$|HeaderConfig$/

const filling = (top = 0) => ({position: 'absolute', left: 0, right: 0, bottom: 0, top})

/** Android's theme gives fields a padding where the application gives none. */
function themePadding(props: Fields): Fields {
  const sides = {Left: 4, Right: 4, Top: 10, Bottom: 11}
  const missing = Object.entries(sides).filter(([side]) => {
    const axis = /Left|Right/.test(side) ? 'Horizontal' : 'Vertical'
    return ['', side, axis].every(name => props[`padding${name}`] === undefined)
  })
  return Object.fromEntries(missing.map(([side, padding]) => [`padding${side}`, padding]))
}

/** Lays views out with the engine that the phones use. What has not changed keeps its place. */
export function createLayout(yoga: Yoga, viewOf: WeakMap<object, View>, isIOS: boolean) {
  const insets = insetsOf(isIOS)
  const config = yoga.Config.create()
  config.setErrata(Errata.All)
  config.setPointScaleFactor(WINDOW.scale)
  const places = new Map<number, Laid>()
  const frames = new Map<number, Frame>()
  /** Around what is as large as its content, like a marker or a button in the top bar. */
  const wrappers = new Map<number, Laid>()
  const changed = new Set<number>()
  const topBars = createTopBars({viewOf, isIOS, frames, measure: measureAlone})
  const contents = createContents(viewOf, isIOS, measureAlone)

  const createPlace = (): Laid => ({
    node: yoga.Node.create(config),
    ...{styles: {}, children: [], isInSheet: false},
  })
  const window = createPlace()

  /** What the phone's own code makes of a view's styles. */
  function stylesOf(view: View, isInSheet: boolean): Fields {
    const props = {...view.props, ...view.animated}
    const {stackPresentation = 'push'} = props
    if (view.viewName === 'RNSFullWindowOverlay') return {...props, ...filling()}
    // It is in a window of its own, which is edge to edge.
    if (isModal(view)) {
      return {...props, ...filling(), width: WINDOW.width, height: WINDOW.height}
    }
    if (isScroller(view)) return {...props, overflow: 'scroll'}
    if (isField(view) && !isIOS) return {...props, ...themePadding(props)}
    if (!isScreen(view)) return props
    if (stackPresentation === 'push') {
      return {...props, ...filling(topBars.roomFor(view, isInSheet))}
    }
    if (!isIOS || !isPageSheet(view)) return {...props, ...filling()}
    // As wide as text can be read.
    const beside = isTablet() ? Math.max(0, (WINDOW.width - 704) / 2) : 0
    return {...props, ...filling(insets.top + 10), left: beside, right: beside}
  }
  function applyStyles(place: Laid) {
    const styles = stylesOf(place.view!, place.isInSheet)
    restyle(place.node, place.styles, styles)
    place.styles = styles
  }

  /** Has the children of a place follow those of its view. */
  function arrange(place: Laid, objects: readonly object[], isInSheet: boolean) {
    const children = objects
      .filter(object => !isPlacedOtherwise.test(viewOf.get(object)!.viewName))
      .map(object => update(object, isInSheet))
    const different = children.findIndex((child, index) => child !== place.children[index])
    const kept = different < 0 ? children.length : different
    for (const child of place.children.slice(kept)) takeOut(child)
    for (const [index, child] of children.entries()) {
      if (index >= kept) place.node.insertChild(child.node, index)
      child.parent = place
    }
    place.children = children
  }
  function takeOut(place: Laid) {
    place.parent?.node.removeChild(place.node)
    place.parent = undefined
  }

  function free(place: Laid) {
    const {children, node, parent} = place
    if (parent) parent.children = parent.children.filter(child => child !== place)
    takeOut(place)
    for (const child of children) child.parent = undefined
    node.free()
  }

  /** React makes a new object for each view in which anything has changed. */
  function update(object: object, isInSheet = false): Laid {
    const view = viewOf.get(object)!
    const known = places.get(view.tag)
    if (known?.view === view) return known
    const place = Object.assign(known ?? createPlace(), {view, isInSheet})
    const isMeasured = contents.isMeasured(view)
    if (!known) {
      places.set(view.tag, place)
      if (isMeasured) place.node.setMeasureFunc(contents.measuring(() => place.view!))
    }
    applyStyles(place)
    if (isMeasured) place.node.markDirty()
    else if (!isLeaf.test(view.viewName)) {
      const isSheet = isIOS && isScreen(view) && isPageSheet(view)
      arrange(place, view.children, isInSheet || isSheet)
    }
    return place
  }

  /** The engine marks what it has placed anew. */
  function readFrames({children, view: around}: Laid) {
    const isDetected = around !== undefined && isDetector(around)
    for (const place of children) {
      const {node} = place
      if (!node.hasNewLayout()) continue
      node.markLayoutSeen()
      const view = place.view!
      // A detector has no place of its own: it lies around its content (`RNGestureHandlerDetectorShadowNode`).
      const {node: placed} = isDetector(view) ? place.children[0]! : place
      const {width, height, ...corner} = placed.getComputedLayout()
      const [x, y] = isDetected ? [0, 0] : [corner.left, corner.top]
      const padding = [Edge.Top, Edge.Right, Edge.Bottom, Edge.Left].map(
        edge => node.getComputedPadding(edge) + node.getComputedBorder(edge),
      ) as Frame['padding']
      const [, right, , left] = padding
      // It has been rounded to whole pixels.
      const room = width - left - right + 1 / WINDOW.scale
      const text = isWritten(view) ? contents.textIn(view, room) : undefined
      frames.set(view.tag, {x, y, width, height, padding, text})
      changed.add(view.tag)
      if (node.getDisplay() !== Display.None) readFrames(place)
    }
  }

  /** As large as its content, like a marker or a button in the top bar. */
  function measureAlone(object: object, width?: number, height?: number) {
    const {tag} = viewOf.get(object)!
    const wrapper = wrappers.get(tag) ?? createPlace()
    wrappers.set(tag, wrapper)
    wrapper.node.setFlexDirection(FlexDirection.Row)
    wrapper.node.setAlignItems(Align.FlexStart)
    arrange(wrapper, [object], false)
    wrapper.node.calculateLayout(width, height)
    readFrames(wrapper)
    return frames.get(tag)!
  }

  function layTopBars() {
    for (const {children, isInSheet, view} of places.values()) {
      if (view?.viewName !== 'RNSScreenStack') continue
      for (const [index, screen] of children.entries()) {
        topBars.lay(screen.view!, index === 0, isInSheet)
      }
    }
  }

  return {
    frames,
    topBars: topBars.bars,
    measureAlone,
    /** Takes over what React has drawn. */
    follow: (roots: readonly object[]) => arrange(window, roots, false),
    /** Takes over what an animation has changed in a view. */
    animate(tag: number) {
      const place = places.get(tag)
      if (!place) return
      applyStyles(place)
      if (isWritten(place.view!)) place.node.markDirty()
    },
    /** Measures all texts anew. */
    resetTexts() {
      for (const {node, view} of places.values()) if (view && isWritten(view)) node.markDirty()
    },
    /** Frees what views have used that are gone. */
    forget(tags: Iterable<number>) {
      for (const tag of tags) {
        for (const known of [places, wrappers]) {
          const place = known.get(tag)
          if (place) free(place)
          known.delete(tag)
        }
        frames.delete(tag)
        topBars.bars.delete(tag)
      }
    },
    /** Places everything, and adds to `changed` what has moved or changed its size. */
    layOut() {
      window.node.calculateLayout(WINDOW.width, WINDOW.height)
      readFrames(window)
      layTopBars()
    },
    changed,
  }
}
