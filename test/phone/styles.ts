import {kebabCase, mapKeys} from 'es-toolkit'
import {
  Align,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout/load'

import type {Fields} from './Engine'

type Setter = (node: Node, value: unknown) => void
type Length = number | `${number}%`

const isLength = (value: unknown): value is Length =>
  Number.isFinite(value) || (typeof value === 'string' && value.endsWith('%'))
const lengthOf = (value: unknown) => (isLength(value) ? value : undefined)
const lengthOrAuto = (value: unknown) => (value === 'auto' ? value : lengthOf(value))
const numberOf = (value: unknown) => (typeof value === 'number' ? value : undefined)

/** Takes one of the engine's names as a style has it: `flex-start` is its FlexStart. */
function named<Names extends Record<string, unknown>, Value extends Names[keyof Names]>(
  names: Names,
  otherwise: Value,
  set: (node: Node, value: Value) => void,
): Setter {
  const values = mapKeys(names, (_, name) => kebabCase(String(name))) as Record<string, Value>
  return (node, value) => set(node, values[String(value)] ?? otherwise)
}

/** How the layout engine is told each style. Without a value it goes back to the phones' default. */
const setters: Record<string, Setter> = {
  width: (node, value) => node.setWidth(lengthOrAuto(value)),
  height: (node, value) => node.setHeight(lengthOrAuto(value)),
  minWidth: (node, value) => node.setMinWidth(lengthOf(value)),
  minHeight: (node, value) => node.setMinHeight(lengthOf(value)),
  maxWidth: (node, value) => node.setMaxWidth(lengthOf(value)),
  maxHeight: (node, value) => node.setMaxHeight(lengthOf(value)),
  flex: (node, value) => node.setFlex(numberOf(value)),
  flexGrow: (node, value) => node.setFlexGrow(numberOf(value)),
  flexShrink: (node, value) => node.setFlexShrink(numberOf(value)),
  flexBasis: (node, value) => node.setFlexBasis(lengthOrAuto(value)),
  gap: (node, value) => void node.setGap(Gutter.All, lengthOf(value)),
  rowGap: (node, value) => void node.setGap(Gutter.Row, lengthOf(value)),
  columnGap: (node, value) => void node.setGap(Gutter.Column, lengthOf(value)),
  aspectRatio(node, value) {
    const [width, height = 1] = String(value ?? '').split('/')
    node.setAspectRatio(width ? Number(width) / Number(height) : undefined)
  },
  alignContent: named(Align, Align.FlexStart, (node, value) => node.setAlignContent(value)),
  alignItems: named(Align, Align.Stretch, (node, value) => node.setAlignItems(value)),
  alignSelf: named(Align, Align.Auto, (node, value) => node.setAlignSelf(value)),
  display: named(Display, Display.Flex, (node, value) => node.setDisplay(value)),
  flexDirection: named(FlexDirection, FlexDirection.Column, (node, value) =>
    node.setFlexDirection(value),
  ),
  flexWrap: named(Wrap, Wrap.NoWrap, (node, value) => node.setFlexWrap(value)),
  justifyContent: named(Justify, Justify.FlexStart, (node, value) => node.setJustifyContent(value)),
  overflow: named(Overflow, Overflow.Visible, (node, value) => node.setOverflow(value)),
  position: named(PositionType, PositionType.Relative, (node, value) =>
    node.setPositionType(value),
  ),
}

const edges = {
  '': Edge.All,
  ...{Left: Edge.Left, Top: Edge.Top, Right: Edge.Right, Bottom: Edge.Bottom},
  ...{Start: Edge.Start, End: Edge.End, Horizontal: Edge.Horizontal, Vertical: Edge.Vertical},
  ...{Inline: Edge.Horizontal, InlineStart: Edge.Start, InlineEnd: Edge.End},
  ...{Block: Edge.Vertical, BlockStart: Edge.Top, BlockEnd: Edge.Bottom},
}
for (const [side, edge] of Object.entries(edges)) {
  const isPlain = /^(Left|Top|Right|Bottom|Start|End)$/.test(side)
  const place: Setter = (node, value) => node.setPosition(edge, lengthOf(value))
  Object.assign(setters, {
    [`margin${side}`]: (node, value) => node.setMargin(edge, lengthOrAuto(value)),
    [`padding${side}`]: (node, value) => node.setPadding(edge, lengthOf(value)),
    [`border${side}Width`]: (node, value) => node.setBorder(edge, numberOf(value)),
    [isPlain ? side.toLowerCase() : `inset${side}`]: place,
  } satisfies Record<string, Setter>)
}

/** Whether the layout depends on a prop, in a view or in a text. */
export const isForLayout = (name: string) =>
  name in setters || /text|font|letter|lineHeight|numberOfLines/i.test(name)

/** Tells the layout engine which styles of a view have changed. */
export function restyle(node: Node, before: Fields, after: Fields) {
  for (const name of new Set([...Object.keys(before), ...Object.keys(after)])) {
    if (before[name] !== after[name]) setters[name]?.(node, after[name])
  }
}
