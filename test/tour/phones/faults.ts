import {groupBy, sumBy} from 'es-toolkit'

import {componentsOf, takesTouches} from '../../phone/fibers'
import {isField, isScreen, isScroller} from '../../phone/kinds'
import type {Frame} from '../../phone/layout'
import {chainOf, isWithin, type Native} from '../../phone/nativeViews'
import type {Phone} from '../../phone/Phone'
import {lookAtViews} from '../../phone/touch'
import type {PhoneInHand} from './walkOnPhone'

const LOCKED = 'can be seen, but not touched, below'

interface Fault {
  tag: number
  name: string
  why: string
  /** The components that it comes from. */
  source: string
}

/** What cannot be touched or read, also after all of it has been scrolled. */
export async function findFaults({phone, settle}: PhoneInHand, isIOS: boolean): Promise<string[]> {
  const faults = new Map<string, Fault>()
  const reachable = new Set<number>()
  for (let turn = 0; turn < 8; turn++) {
    for (const fault of check(phone, isIOS, reachable))
      faults.set(`${fault.tag} ${fault.why}`, fault)
    if (!phone.views.places.scrollOn(0.7, true)) break
    await settle()
  }
  // What is out of reach before it is scrolled is fine.
  const lasting = [...faults.values()].filter(
    ({tag, why}) => why.startsWith('is') || !reachable.has(tag),
  )
  const alike = groupBy(lasting, ({why, source}) =>
    why.startsWith(LOCKED) ? why : `${why} ${source}`,
  )
  return Object.values(alike).map(([first, ...others]) => {
    const more = others.length > 0 ? `, and ${others.length} more` : ''
    return `"${first!.name}" ${first!.why} (${first!.source})${more}`
  })
}

const screenOf = (native: Native) =>
  chainOf(native).find(({view}) => isScreen(view) || /Overlay$|ModalHost/.test(view.viewName))

/** Looks at every text, and touches the middle of every control. */
function check(phone: Phone, isIOS: boolean, reachable: Set<number>): Fault[] {
  const sight = lookAtViews(phone, isIOS)

  function faultsOf(native: Native): string[] {
    const {box, props, view} = native
    const isText = view.viewName === 'RCTText' && phone.views.textOf(view).trim() !== ''
    const isSlider = /^(adjustable|slider)$/.test(String(props.role ?? props.accessibilityRole))
    const isNative = isField(view) || /Switch$|DateTimePicker$/.test(view.viewName)
    const isControl = isSlider || isNative || (Boolean(props.onClick) && takesTouches(view))
    if (!isText && (!isControl || sight.isDisabled(native))) return []
    if (view.viewName.endsWith('DateTimePicker') && box.bottom - box.top < 10) return ['is too low']

    const middle = {x: (box.left + box.right) / 2, y: (box.top + box.bottom) / 2}
    const clips = chainOf(native.parent).filter(({isClipping}) => isClipping)
    if (clips.some(clip => !isWithin(middle, clip.box)) || sight.isCovered(native, middle))
      return []
    if (box.bottom - sight.lowest > 0.3 * (box.bottom - box.top))
      return ["lies under the system's bar"]
    if (!isControl) {
      reachable.add(view.tag)
      return faultsOfText(native, phone.views.places.frames.get(view.tag)!)
    }
    const touched = isNative || isSlider ? sight.hitItself(middle) : sight.hit(middle)
    if (touched && screenOf(touched) !== screenOf(native)) {
      // The search in a top bar belongs to no screen here.
      const isMeant =
        touched.view.viewName === 'RNSScreenStack' ||
        chainOf(touched).some(other => takesTouches(other.view))
      return isMeant ? [] : [`${LOCKED} ${componentsOf(touched.view)}`]
    }
    // A smaller control may lie over a larger one.
    const isOver = (other: Native) =>
      takesTouches(other.view) &&
      [other.box.left - box.left, other.box.top - box.top].every(distance => distance >= 0) &&
      [box.right - other.box.right, box.bottom - other.box.bottom].every(distance => distance >= 0)
    // A field ends the gesture that moves a slider.
    const answers = isSlider
      ? !touched || !isField(touched.view)
      : chainOf(touched).some(other => other === native || isOver(other))
    if (answers) reachable.add(view.tag)
    return answers ? [] : [`gets no touch, but ${touched ? componentsOf(touched.view) : 'nothing'}`]
  }

  return sight.all.flatMap(native => {
    const {props, view} = native
    const name = props.accessibilityLabel ?? (phone.views.textOf(view) || props.placeholder || '')
    return faultsOf(native).map(why => ({
      ...{tag: view.tag, why, source: componentsOf(view)},
      name: String(name).replaceAll(/\s+/g, ' ').slice(0, 50),
    }))
  })
}

function faultsOfText({box, parent}: Native, {height, padding, text, width}: Frame): string[] {
  const [top, right, bottom, left] = padding
  const above = chainOf(parent)
  const isPage = ({view}: Native) => isScroller(view) || isScreen(view)
  const around = above.slice(0, above.findIndex(isPage))
  return [
    text!.isCut && 'is shortened',
    sumBy(text!.lines, line => line.height) > height - top - bottom + 1 &&
      'is higher than its place',
    text!.width > width - left - right + 1 && 'is wider than its place',
    around.some(
      other =>
        other.isClipping && (box.bottom > other.box.bottom + 3 || box.right > other.box.right + 3),
    ) && 'is cut off by what surrounds it',
  ].filter(fault => typeof fault === 'string')
}
