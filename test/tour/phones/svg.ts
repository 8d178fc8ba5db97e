import {colorOf, isNumber, opacityOf} from '../../phone/colors'
import type {Fields} from '../../phone/Engine'
import type {View} from '../../phone/views'
import {escape} from './css'

const caps = ['butt', 'round', 'square']
const joins = ['miter', 'round', 'bevel']
const places = ['x', 'y', 'dx', 'dy']
const sizes = ['width', 'height', 'cx', 'cy', 'r', 'rx', 'ry', 'x1', 'y1', 'x2', 'y2', 'fx', 'fy']

/** A drawing of react-native-svg, as the browser draws it. */
export function drawSvg(
  svg: View,
  viewOf: WeakMap<object, View>,
  pictureOf: (source: unknown) => string,
) {
  const idOf = (name: unknown) => `d${svg.tag}-${name}`
  function paintOf(paint: unknown): string {
    const {brushRef, payload, type} = (paint ?? {}) as Fields
    if (type === 1) return `url(#${idOf(brushRef)})`
    if (type === 2) return 'currentColor'
    return colorOf(type === 0 ? payload : paint, 'none')
  }
  const gradient = (props: Fields) =>
    ((props.gradient ?? []) as number[])
      .map((color, index, all) =>
        index % 2 === 0
          ? ''
          : `<stop offset="${all[index - 1]}" stop-color="${colorOf(color | 0xff000000)}" stop-opacity="${opacityOf(color)}"/>`,
      )
      .join('')

  function draw(node: object): string {
    const view = viewOf.get(node)!
    const props: Fields = {...view.props, ...view.animated}
    const given = new Set([...((props.propList ?? []) as string[]), ...Object.keys(view.animated)])
    const font = (props.font ?? {}) as Fields
    const attributes: Fields = {
      fill: given.has('fill') ? paintOf(props.fill) : undefined,
      stroke: given.has('stroke') ? paintOf(props.stroke) : undefined,
      'stroke-width': given.has('strokeWidth') ? props.strokeWidth : undefined,
      'stroke-linecap': given.has('strokeLinecap') ? caps[Number(props.strokeLinecap)] : undefined,
      'stroke-linejoin': given.has('strokeLinejoin')
        ? joins[Number(props.strokeLinejoin)]
        : undefined,
      'stroke-dasharray': props.strokeDasharray,
      'stroke-dashoffset': props.strokeDashoffset,
      'stroke-opacity': props.strokeOpacity,
      'fill-opacity': props.fillOpacity,
      'fill-rule': props.fillRule === 0 ? 'evenodd' : undefined,
      opacity: props.opacity,
      transform: Array.isArray(props.matrix) ? `matrix(${props.matrix})` : undefined,
      mask: props.mask ? `url(#${idOf(props.mask)})` : undefined,
      'clip-path': props.clipPath ? `url(#${idOf(props.clipPath)})` : undefined,
      id: props.name ? idOf(props.name) : undefined,
      d: props.d,
      href: props.href ? `#${idOf(props.href)}` : undefined,
      startOffset: props.startOffset,
      'font-size': font.fontSize,
      'font-weight': /Bold/.test(String(font.fontFamily)) ? 700 : font.fontWeight,
      'text-anchor': font.textAnchor,
      'letter-spacing': font.letterSpacing,
      ...Object.fromEntries([...places, ...sizes].map(name => [name, props[name]])),
    }
    const kind = view.viewName.replace('RNSVG', '')
    const units = (value: unknown) => (value === 1 ? 'userSpaceOnUse' : 'objectBoundingBox')
    if (kind.endsWith('Gradient')) attributes.gradientUnits = units(props.gradientUnits)
    if (kind === 'RadialGradient') attributes.r = props.rx
    if (kind === 'Mask') attributes.maskUnits = units(props.maskUnits)
    if (kind === 'Image') attributes.href = pictureOf(props.src)
    const element =
      kind === 'Group' ? 'g' : kind === 'TSpan' ? 'tspan' : kind[0]!.toLowerCase() + kind.slice(1)
    const written = Object.entries(attributes).flatMap(([name, value]) =>
      value === undefined || value === null || (Array.isArray(value) && value.length === 0)
        ? []
        : `${name}="${escape([value].flat().join(' '))}"`,
    )
    return `<${element} ${written.join(' ')}>${gradient(props)}${escape(props.content)}${view.children.map(draw).join('')}</${element}>`
  }

  const {align = 'xMidYMid', color, meetOrSlice, minX, minY, vbHeight, vbWidth} = svg.props
  const box =
    isNumber(vbWidth) && vbWidth > 0 ? `viewBox="${minX} ${minY} ${vbWidth} ${vbHeight}"` : ''
  const fit = align === 'none' ? 'none' : `${align} ${meetOrSlice === 1 ? 'slice' : 'meet'}`
  return `<svg width="100%" height="100%" ${box} preserveAspectRatio="${fit}" style="color:${colorOf(color, '#000')};font-size:12px">${svg.children.map(draw).join('')}</svg>`
}
