import {colorOf, isNumber} from '../../phone/colors'
import type {Fields} from '../../phone/Engine'

export const escape = (text: unknown) =>
  String(text ?? '')
    .replaceAll('&', '&amp;')
    .replaceAll('<', '&lt;')
    .replaceAll('"', '&quot;')

const px = (value: unknown) => (isNumber(value) ? `${value}px` : String(value))

export function transformOf({transform, transformOrigin}: Fields) {
  if (!Array.isArray(transform) || transform.length === 0) return ''
  const steps = isNumber(transform[0]) ? [{matrix: transform}] : (transform as Fields[])
  const functions = steps
    .flatMap(step => Object.entries(step))
    .map(([name, value]) => {
      if (name === 'matrix') return `matrix3d(${value})`
      if (name === 'perspective' || name.startsWith('translate'))
        return `${name}(${[value].flat().map(px).join()})`
      return `${name}(${value})`
    })
  const origin = Array.isArray(transformOrigin)
    ? transformOrigin.slice(0, 2).map(px).join(' ')
    : transformOrigin
  return `transform:${functions.join(' ')};${origin ? `transform-origin:${origin};` : ''}`
}

const firstOf = (props: Fields, names: readonly string[]) =>
  names.map(name => props[name]).find(value => value !== undefined && value !== null)

const corners = [
  ['TopLeft', 'TopStart', 'StartStart'],
  ['TopRight', 'TopEnd', 'StartEnd'],
  ['BottomRight', 'BottomEnd', 'EndEnd'],
  ['BottomLeft', 'BottomStart', 'EndStart'],
]
export function radiusOf(props: Fields) {
  const radii = corners.map(
    names =>
      firstOf(
        props,
        [...names, ''].map(name => `border${name}Radius`),
      ) ?? 0,
  )
  return radii.some(Boolean) ? `border-radius:${radii.map(px).join(' ')};` : ''
}

const sides = [
  ['Top', 'Vertical', 'Block'],
  ['Right', 'End', 'Horizontal'],
  ['Bottom', 'Vertical', 'Block'],
  ['Left', 'Start', 'Horizontal'],
]
export const borderOf = (props: Fields) =>
  sides
    .map(names => {
      const given = (what: string) =>
        firstOf(
          props,
          [...names, ''].map(name => `border${name}${what}`),
        )
      const color = colorOf(given('Color'), '#000')
      return given('Width')
        ? `border-${names[0]!.toLowerCase()}:${given('Width')}px ${props.borderStyle ?? 'solid'} ${color};`
        : ''
    })
    .join('')

export function shadowOf(props: Fields, isIOS: boolean) {
  const {boxShadow, elevation, shadowOffset, shadowOpacity, shadowRadius = 3} = props
  if (Array.isArray(boxShadow)) {
    const shadows = (boxShadow as Fields[]).map(
      ({inset, offsetX, offsetY, blurRadius = 0, spreadDistance = 0, color}) =>
        `${inset ? 'inset ' : ''}${offsetX}px ${offsetY}px ${blurRadius}px ${spreadDistance}px ${colorOf(color, '#000')}`,
    )
    return `box-shadow:${shadows.join()};`
  }
  // It follows what is drawn in the view.
  if (isIOS && shadowOpacity) {
    const {width = 0, height = 0} = (shadowOffset ?? {}) as Fields
    return `filter:drop-shadow(${width}px ${height}px ${shadowRadius}px rgba(0,0,0,${shadowOpacity}));`
  }
  return !isIOS && isNumber(elevation) && elevation > 0 && props.backgroundColor
    ? `box-shadow:0 ${elevation / 2}px ${elevation * 1.5}px #0004;`
    : ''
}
