import {sortBy} from 'es-toolkit'
import {
  Align,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  MeasureMode,
  type Node,
  Overflow,
  PositionType,
  Wrap,
  type Yoga,
} from 'yoga-layout/load'

import {insetsOf, isTablet, WINDOW} from './device'
import type {Fields} from './Engine'
import {runsOf, scaled, type TextBlock, typeset} from './typeset'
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
/** The phone's own bar over a screen. */
export interface TopBar {
  height: number
  /** The status bar, which it lies under. */
  inset: number
  hasBackButton: boolean
}

export const isScreen = ({viewName}: View) => /^RNS(Modal)?Screen$/.test(viewName)
export const isField = ({viewName}: View) => /TextInput(View)?$/.test(viewName)
export const isScroller = ({viewName}: View) => viewName.endsWith('ScrollView')
/** iOS shows it as a sheet, below whose upper edge the last screen can be seen. */
export const isPageSheet = ({props}: View) =>
  /^(pageSheet|formSheet|modal)$/.test(String(props.stackPresentation))
/** What draws its content itself. */
const isLeaf =
  /^(RCTText|RNSVGSvgView|RNSSearchBar|RNSScreenStackHeaderConfig|RNDateTimePicker|\w*Switch|RNMaps\w*MapView)/

const SEARCH_HEIGHT = 52
const edges: Record<string, Edge> = {
  '': Edge.All,
  ...{Left: Edge.Left, Top: Edge.Top, Right: Edge.Right, Bottom: Edge.Bottom},
  ...{Start: Edge.Start, End: Edge.End, Horizontal: Edge.Horizontal, Vertical: Edge.Vertical},
  ...{Inline: Edge.Horizontal, InlineStart: Edge.Start, InlineEnd: Edge.End},
  ...{Block: Edge.Vertical, BlockStart: Edge.Top, BlockEnd: Edge.Bottom},
}
const named = {
  FlexDirection,
  JustifyContent: Justify,
  ...{AlignItems: Align, AlignSelf: Align, AlignContent: Align},
  FlexWrap: Wrap,
  Display,
  Overflow,
}
const lengths = ['Width', 'Height', 'MinWidth', 'MinHeight', 'MaxWidth', 'MaxHeight', 'FlexBasis']
const numbers = ['Flex', 'FlexGrow', 'FlexShrink']
const propOf = (name: string) => name[0]!.toLowerCase() + name.slice(1)
const isLength = (value: unknown) =>
  Number.isFinite(value) || (typeof value === 'string' && /^auto$|%$/.test(value))

/** Gives a node the styles of its view. */
function setStyles(node: Node, props: Fields) {
  const set = node as unknown as Record<string, (...given: unknown[]) => void>
  for (const name of lengths) {
    if (isLength(props[propOf(name)])) set[`set${name}`]!(props[propOf(name)])
  }
  for (const name of numbers) {
    if (typeof props[propOf(name)] === 'number') set[`set${name}`]!(props[propOf(name)])
  }
  for (const [name, values] of Object.entries(named)) {
    // `flex-start` is FlexStart.
    const value = String(props[propOf(name)]).replaceAll(/(?:^|-)(\w)/g, (_, letter: string) =>
      letter.toUpperCase(),
    )
    if (value in values) set[`set${name}`]!((values as Fields)[value])
  }
  for (const [side, edge] of Object.entries(edges)) {
    const place = /^(Left|Top|Right|Bottom|Start|End)$/.test(side)
      ? side.toLowerCase()
      : `inset${side}`
    const border = props[`border${side}Width`]
    if (isLength(props[`margin${side}`])) set.setMargin!(edge, props[`margin${side}`])
    if (isLength(props[`padding${side}`])) set.setPadding!(edge, props[`padding${side}`])
    if (isLength(props[place])) set.setPosition!(edge, props[place])
    if (typeof border === 'number') node.setBorder(edge, border)
  }
  if (props.position === 'absolute') node.setPositionType(PositionType.Absolute)
  if (props.position === 'static') node.setPositionType(PositionType.Static)
  if (isLength(props.gap)) set.setGap!(Gutter.All, props.gap)
  if (isLength(props.rowGap)) set.setGap!(Gutter.Row, props.rowGap)
  if (isLength(props.columnGap)) set.setGap!(Gutter.Column, props.columnGap)
  const [width, height = 1] = String(props.aspectRatio ?? '').split('/')
  if (width) node.setAspectRatio(Number(width) / Number(height))
}

/** Android's theme gives fields a padding where the application gives none. */
function setThemePadding(node: Node, props: Fields) {
  for (const [side, padding] of Object.entries({Left: 4, Right: 4, Top: 10, Bottom: 11})) {
    const axis = /Left|Right/.test(side) ? 'Horizontal' : 'Vertical'
    const isGiven = ['', side, axis].some(name => props[`padding${name}`] !== undefined)
    if (!isGiven) node.setPadding(edges[side]!, padding)
  }
}

/** Lays views out with the engine that the phones use. */
export function createLayout(yoga: Yoga, viewOf: WeakMap<object, View>, isIOS: boolean) {
  const insets = insetsOf(isIOS)
  const config = yoga.Config.create()
  config.setErrata(Errata.All)
  config.setPointScaleFactor(WINDOW.scale)
  const frames = new Map<number, Frame>()
  const topBars = new Map<number, TopBar>()
  const blocks = new Map<string, TextBlock>()

  const childrenOf = (view: View) => view.children.map(node => ({node, view: viewOf.get(node)!}))
  const headerOf = (screen: View) =>
    childrenOf(screen).find(({view}) => view.viewName === 'RNSScreenStackHeaderConfig')?.view
  const hasSearch = (header: View) =>
    isIOS && childrenOf(header).some(({view}) => view.props.type === 'searchBar')

  /** The lines of a text or a field. */
  function textIn(view: View, room: number): TextBlock {
    const props = {...view.props, ...view.animated}
    if (!isField(view)) {
      const runs = runsOf(viewOf, node => measureAlone(node), view)
      const key = JSON.stringify([runs, room, props.numberOfLines, props.includeFontPadding])
      if (blocks.size > 20_000) blocks.clear()
      if (!blocks.has(key)) blocks.set(key, typeset(runs, room, props, isIOS))
      return blocks.get(key)!
    }
    const isMultiline = props.multiline === true || /Multiline/.test(view.viewName)
    const given = String(props.text || props.placeholder || ' ')
    const text = props.secureTextEntry && props.text ? '•'.repeat(given.length) : given
    const color = props.text ? props.color : (props.placeholderTextColor ?? 0xffaaaaaa)
    const run = {text, tag: view.tag, style: {...scaled(props), color}}
    return typeset(
      [run],
      isMultiline ? room : Infinity,
      {...props, numberOfLines: isMultiline ? props.numberOfLines : 1},
      isIOS,
    )
  }
  function measureText(node: Node, view: View) {
    node.setMeasureFunc((width, widthMode, height, heightMode) => {
      const room = widthMode === MeasureMode.Undefined ? Infinity : width
      const text = textIn(view, room)
      return {
        width: widthMode === MeasureMode.Exactly ? width : Math.min(text.width, room),
        height:
          heightMode === MeasureMode.Exactly
            ? height
            : Math.min(text.height, heightMode === MeasureMode.Undefined ? Infinity : height),
      }
    })
  }

  function pin(node: Node, top: number) {
    node.setPositionType(PositionType.Absolute)
    for (const edge of [Edge.Left, Edge.Right, Edge.Bottom]) node.setPosition(edge, 0)
    node.setPosition(Edge.Top, top)
  }
  /** Puts a screen below its bar, and answers whether it is in a sheet. */
  function placeScreen(node: Node, view: View, isFirst: boolean, isInSheet: boolean) {
    const {props} = view
    const isPushed = (props.stackPresentation ?? 'push') === 'push'
    if (!isPushed) {
      const isSheet = isIOS && isPageSheet(view)
      pin(node, isSheet ? insets.top + 10 : 0)
      if (isSheet && isTablet()) {
        // As wide as text can be read.
        const beside = Math.max(0, (WINDOW.width - 704) / 2)
        node.setPosition(Edge.Horizontal, beside)
      }
      return isSheet
    }
    const header = headerOf(view)
    topBars.delete(view.tag)
    if (!header || header.props.hidden === true) {
      pin(node, 0)
      return isInSheet
    }
    const height = isIOS && !isInSheet ? (isTablet() ? 50 : 44) : 56
    const inset = isInSheet ? 0 : insets.top
    const hasBackButton = !header.props.hideBackButton && !isFirst
    topBars.set(view.tag, {height, inset, hasBackButton})
    const search = hasSearch(header) ? SEARCH_HEIGHT : 0
    pin(node, header.props.translucent ? 0 : inset + height + search)
    return isInSheet
  }

  /** What a view is as wide and high as, whatever its styles say. */
  function setOwnSize(node: Node, {props, viewName}: View) {
    if (viewName.endsWith('Switch')) {
      node.setWidth(isIOS ? 51 : 47)
      node.setHeight(isIOS ? 31 : 27)
    }
    if (viewName === 'RNDateTimePicker') {
      const isClock = props.mode === 'time'
      const [width, height] = {compact: [120, 35], inline: [320, isClock ? 60 : 330]}[
        String(props.displayIOS)
      ] ?? [320, 216]
      node.setMeasureFunc((room, mode) => ({
        width: mode === MeasureMode.Undefined ? width! : Math.min(width!, room),
        height: height!,
      }))
    }
  }

  function build(
    object: object,
    nodes: Map<number, Node>,
    isFirst = true,
    isInSheet = false,
  ): Node {
    const view = viewOf.get(object)!
    const {viewName} = view
    const props = {...view.props, ...view.animated}
    const node = yoga.Node.create(config)
    nodes.set(view.tag, node)
    if (isField(view) && !isIOS) setThemePadding(node, props)
    setStyles(node, props)
    setOwnSize(node, view)
    const isBelowInSheet = isScreen(view) ? placeScreen(node, view, isFirst, isInSheet) : isInSheet
    if (viewName === 'RNSFullWindowOverlay') pin(node, 0)
    if (isScroller(view)) node.setOverflow(Overflow.Scroll)
    // It is in a window of its own, which is edge to edge.
    if (viewName === 'RCTModalHostView') {
      pin(node, 0)
      node.setWidth(WINDOW.width)
      node.setHeight(WINDOW.height)
    }
    if (viewName === 'RCTText' || isField(view)) measureText(node, view)
    else if (!isLeaf.test(viewName)) {
      const laidOut = childrenOf(view).filter(
        child => !/^RCT(Raw|Virtual)Text$|HeaderConfig$/.test(child.view.viewName),
      )
      for (const [index, child] of laidOut.entries()) {
        const isFirstBelow = viewName === 'RNSScreenStack' ? index === 0 : true
        node.insertChild(build(child.node, nodes, isFirstBelow, isBelowInSheet), index)
      }
    }
    return node
  }

  function readFrames(object: object, nodes: Map<number, Node>) {
    const view = viewOf.get(object)!
    const node = nodes.get(view.tag)
    if (!node) return
    const {left: x, top: y, width, height} = node.getComputedLayout()
    const padding = [Edge.Top, Edge.Right, Edge.Bottom, Edge.Left].map(
      edge => node.getComputedPadding(edge) + node.getComputedBorder(edge),
    ) as Frame['padding']
    const [, right, , left] = padding
    const hasText = view.viewName === 'RCTText' || isField(view)
    // It has been rounded to whole pixels.
    const text = hasText ? textIn(view, width - left - right + 1 / WINDOW.scale) : undefined
    frames.set(view.tag, {x, y, width, height, padding, text})
    for (const child of view.children) readFrames(child, nodes)
  }

  function lay(objects: readonly object[], alignItems: Align, width?: number, height?: number) {
    const nodes = new Map<number, Node>()
    const root = yoga.Node.create(config)
    root.setAlignItems(alignItems)
    for (const [index, object] of objects.entries()) root.insertChild(build(object, nodes), index)
    root.calculateLayout(width, height)
    for (const object of objects) readFrames(object, nodes)
    root.freeRecursive()
  }
  /** As large as its content, like a marker or a button in the top bar. */
  function measureAlone(object: object, width?: number, height?: number) {
    lay([object], Align.FlexStart, width, height)
    return frames.get(viewOf.get(object)!.tag)!
  }

  /** The phone itself places what is in its top bars. */
  function layTopBars(object: object) {
    const screen = viewOf.get(object)!
    const bar = topBars.get(screen.tag)
    const header = bar && headerOf(screen)
    if (bar && header) {
      const {height} = bar
      const {width} = frames.get(screen.tag)!
      const y = header.props.translucent
        ? bar.inset
        : -bar.height - (hasSearch(header) ? SEARCH_HEIGHT : 0)
      frames.set(header.tag, {x: 0, y, width, height, padding: [0, 0, 0, 0]})
      let left = bar.hasBackButton ? (isIOS ? 32 : 72) : 16
      let right = width - 16
      // What is in the middle gets the room that the others leave.
      const isBetween = (type: unknown) => type === 'center' || type === 'title'
      const parts = sortBy(childrenOf(header), [({view}) => Number(isBetween(view.props.type))])
      for (const {node, view} of parts) {
        const {type} = view.props
        const room = isBetween(type) ? right - left : undefined
        const own = measureAlone(node, room, isIOS ? height : undefined)
        const centred = Math.min(Math.max(left, (width - own.width) / 2), right - own.width)
        const x = type === 'right' ? right - own.width : isIOS && type !== 'left' ? centred : left
        frames.set(view.tag, {...own, x, y: (height - own.height) / 2})
        if (type === 'left') left += own.width + 8
        if (type === 'right') right -= own.width + 8
      }
    }
    for (const child of screen.children) layTopBars(child)
  }

  return {
    frames,
    topBars,
    measureAlone,
    layOut(roots: readonly object[]) {
      frames.clear()
      lay(roots, Align.Stretch, WINDOW.width, WINDOW.height)
      for (const root of roots) layTopBars(root)
    },
  }
}
