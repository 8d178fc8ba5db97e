import {readability, TinyColor} from '@ctrl/tinycolor'
import {groupBy, sumBy} from 'es-toolkit'

import {colorOf} from '../../phone/colors'
import {insetsOf, WINDOW} from '../../phone/device'
import {componentsOf, takesTouches} from '../../phone/fibers'
import {isField, isScreen, isScroller} from '../../phone/kinds'
import {type Box, chainOf, isWithin, middleOf, type Native} from '../../phone/nativeViews'
import type {Phone} from '../../phone/Phone'
import {lookAtViews} from '../../phone/touch'
import {sizeOf} from '../../phone/typeset'
import type {View} from '../../phone/views'
import {pullOf} from './clips'
import {LAID_OUT, type PhoneInHand} from './walkOnPhone'

const MOST_SCREENS = 8
/** In points: what rounding makes out, and shadows and rounded corners hide. */
const SLACK = 3

/** Pale words, as on what cannot be pressed, have more. */
const LEAST_CONTRAST = 1.5

type Sight = ReturnType<typeof lookAtViews>

interface Finding {
  native: Native
  /** Null, if nothing is wrong with it. */
  fault: string | null
}

/** Looks at a page from its beginning to its end, and touches whatever can be touched. What is fine in one place of the
 * page is fine. */
export async function findFaults({phone, settle}: PhoneInHand): Promise<string[]> {
  const findings = new Map<number, Finding>()
  for (let screen = 0; screen < MOST_SCREENS; screen++) {
    for (const finding of lookAround(phone)) {
      const {tag} = finding.native.view
      if (findings.get(tag)?.fault !== null) findings.set(tag, finding)
    }
    if (!phone.views.places.scrollOn(0.7, true)) break
    await settle(LAID_OUT)
  }
  const faults = [...findings.values()].flatMap(({fault, native}) =>
    fault === null ? [] : {name: nameOf(phone, native), fault, source: componentsOf(native.view)},
  )
  const alike = groupBy(faults, ({fault, source}) =>
    fault.startsWith(LOCKED) ? fault : `${fault} ${source}`,
  )
  return Object.values(alike).map(([first, ...others]) => {
    const {fault, name, source} = first!
    return `"${name}" ${fault} (${source})${others.length > 0 ? `, and ${others.length} more` : ''}`
  })
}

const isTopBar = ({viewName}: View) => viewName.endsWith('HeaderConfig')

const nameOf = ({views}: Phone, {props, view}: Native) =>
  String(
    isTopBar(view)
      ? 'The top bar'
      : (props.accessibilityLabel ?? (views.textOf(view) || props.placeholder || view.viewName)),
  )
    .replaceAll(/\s+/g, ' ')
    .slice(0, 50)

function lookAround(phone: Phone): Finding[] {
  const sight = lookAtViews(phone, phone.isIOS)
  // An iPhone's indicator leaves texts legible, but takes the touches.
  const free = WINDOW.height - insetsOf(phone.isIOS).bottom
  return sight.all.flatMap((native): Finding[] => {
    if (isTopBar(native.view) && isInSight(sight, native)) {
      return [{native, fault: findBarFault(phone, sight, native)}]
    }
    const isText = native.view.viewName === 'RCTText' && phone.views.textOf(native.view).trim()
    const isControl = kindOf(native) !== undefined && !sight.isDisabled(native)
    if (!isText && !isControl) return []
    if (isFlat(phone, native)) return [{native, fault: 'has no size'}]
    const isPulled = chainOf(native).some(around => pullOf(around) > SLACK)
    const sinking = isPulled ? 0 : sinkingOf(phone, native)
    const isBelowBar = isUnderBar(isControl ? free : sight.lowest, native, sinking)
    // Then it is reached in another way than by scrolling.
    const isOutside = isPulled && isBelowBar
    if (isOutside || !isInSight(sight, native)) return []
    const fault =
      (isBelowBar && "ends under the system's bar") ||
      (isText && findCut(phone, native)) ||
      (isText && isFaint(phone, sight, native) && 'has the colour of what is behind it') ||
      (isControl && findObstacle(sight, native))
    return [{native, fault: fault || null}]
  })
}

/** Whether it has lost its size. What is in something flat has been folded up, but a system's control has a size of its
 * own, which shows as soon as that is unfolded. */
function isFlat({views}: Phone, native: Native) {
  const hasNoRoom = (view: View | undefined) => {
    const frame = view && views.places.frames.get(view.tag)
    return frame !== undefined && (frame.width < 1 || frame.height < 1)
  }
  if (!hasNoRoom(native.view)) return false
  const [, ...around] = views.around(native.view)
  const isTransparent = ({props}: Native) => props.opacity === 0
  return (
    kindOf(native) === 'system' || (!around.some(hasNoRoom) && !chainOf(native).some(isTransparent))
  )
}

function isInSight(sight: Sight, native: Native) {
  const middle = middleOf(native.box)
  const clips = chainOf(native.parent).filter(({isClipping}) => isClipping)
  return clips.every(({box}) => isWithin(middle, box)) && !sight.isCovered(native, middle)
}

function isUnderBar(lowest: number, {box: {bottom, top}}: Native, sinking: number) {
  return bottom + sinking - lowest > 0.3 * (bottom - top)
}

/** How much lower it stands on a page with so many more rows that it has to be scrolled to its end. */
function sinkingOf({views: {places, viewOf}}: Phone, {parent}: Native) {
  const lists = chainOf(parent).filter(({view}) => isScroller(view) && !view.props.horizontal)
  return sumBy(lists, ({box, scale, view}) => {
    const {y} = places.offsetOf(view)
    // Some lists begin at their end.
    if (scale.y < 0) return -y
    const content = viewOf.get(view.children.at(-1)!)!
    const rows = content.children.map(row => places.frames.get(viewOf.get(row)!.tag)!)
    const [, , paddingBottom] = places.frames.get(content.tag)!.padding
    const end = Math.max(...rows.map(row => row.y + row.height)) + paddingBottom
    return box.bottom - box.top + y - end
  })
}

/** Whether something of a text is missing. Lines may be as many as the application says. */
function findCut({views}: Phone, {box, parent, view}: Native): string | undefined {
  const {height, padding, text, width} = views.places.frames.get(view.tag)!
  const [top, right, bottom, left] = padding
  const lines = text!.lines.flatMap(line => line.runs.slice(-1))
  // Above and below the letters of a line there is nothing to cut off.
  const air = 0.3 * Math.max(0, ...lines.map(({style}) => sizeOf(style)))
  if (sumBy(text!.lines, line => line.height) > height - top - bottom + air) {
    return 'is higher than its place'
  }
  if (text!.width > width - left - right + 1) return 'is wider than its place'
  const around = chainOf(parent)
  const page = around.findIndex(other => isScroller(other.view) || isScreen(other.view))
  const isCut = around
    .slice(0, page)
    .some(
      other =>
        other.isClipping &&
        (box.bottom > other.box.bottom + SLACK || box.right > other.box.right + SLACK),
    )
  return isCut ? 'is cut off by what surrounds it' : undefined
}

/** What is wrong with the top bar of a screen. */
function findBarFault({views}: Phone, sight: Sight, native: Native) {
  const {parent, props, view} = native
  const {hasBackButton, title} = views.places.topBars.get(parent!.view.tag)!
  const isDrawn = view.children
    .map(node => views.viewOf.get(node)!)
    .some(part => part.props.type === 'center' && views.textOf(part).trim())
  if (isDrawn) return null
  // What is opened from below may begin with its own heading.
  if (!title) return hasBackButton ? 'has no title' : null
  const behind = sight.colorBehind(native, middleOf(native.box))
  const color = colorOf(props.titleColor, '#000')
  return behind && readability(color, behind) < LEAST_CONTRAST ? 'has a title in its colour' : null
}

/** Whether some of its letters cannot be told from what they stand on. */
function isFaint({views}: Phone, sight: Sight, native: Native) {
  const behind = sight.colorBehind(native, middleOf(native.box))
  if (!behind) return false
  const opacity = chainOf(native).reduce((share, {props}) => share * Number(props.opacity ?? 1), 1)
  const runs = views.places.frames.get(native.view.tag)!.text!.lines.flatMap(line => line.runs)
  return runs.some(({box, style, text}) => {
    if (box || !text.trim()) return false
    const color = new TinyColor(colorOf(style.color, '#000'))
    const mixed = color.setAlpha(color.a * opacity).onBackground(behind)
    return readability(mixed, behind) < LEAST_CONTRAST
  })
}

const LOCKED = 'can be seen, but not touched, below'

/** How it hears of a finger. */
function kindOf({props, view}: Native): 'gesture' | 'system' | 'react' | undefined {
  if (/^(adjustable|slider)$/.test(String(props.role ?? props.accessibilityRole))) return 'gesture'
  if (isField(view) || /Switch$|DateTimePicker$/.test(view.viewName)) return 'system'
  return props.onClick && takesTouches(view) ? 'react' : undefined
}

/** Whether something else gets the touch at its middle. */
function findObstacle(sight: Sight, native: Native): string | undefined {
  const kind = kindOf(native)
  const at = middleOf(native.box)
  const touched = kind === 'react' ? sight.hit(at) : sight.hitItself(at)
  if (touched && levelOf(touched) !== levelOf(native)) {
    // The search in a top bar belongs to no screen here.
    const isMeant =
      touched.view.viewName === 'RNSScreenStack' ||
      chainOf(touched).some(other => takesTouches(other.view))
    return isMeant ? undefined : `${LOCKED} ${componentsOf(touched.view)}`
  }
  const isAnswered =
    kind === 'gesture'
      ? // A field would end the gesture.
        !touched || !isField(touched.view)
      : chainOf(touched).some(other => other === native || isControlWithin(other, native.box))
  return isAnswered
    ? undefined
    : `gets no touch, but ${touched ? componentsOf(touched.view) : 'nothing'}`
}

/** The screen or overlay that it belongs to. */
const levelOf = (native: Native) =>
  chainOf(native).find(({view}) => isScreen(view) || /Overlay$|ModalHost/.test(view.viewName))

/** A smaller control may lie over a larger one. */
const isControlWithin = ({box, view}: Native, {bottom, left, right, top}: Box) =>
  takesTouches(view) &&
  box.left >= left &&
  box.top >= top &&
  box.right <= right &&
  box.bottom <= bottom
