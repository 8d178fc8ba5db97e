import {uniq} from 'es-toolkit'

import type {Fields} from './Engine'
import {componentsOf, givenTo, takesTouches} from './fibers'
import {isModal} from './kinds'
import {type Box, buildNativeViews, type Native} from './nativeViews'
import type {Phone} from './Phone'
import type {View} from './views'

/** Where a screen reader stops, and what it says there. */
interface Stop {
  view: View
  name: string
}

const CONTROL = /TextInput(View)?$|Switch$|SearchBar$|^MenuView$/
const SPINNER = /ActivityIndicatorView$|ProgressBar$/
/** What VoiceOver calls a control (`accessibilityPropsConversions.h`, `RCTViewComponentView.accessibilityValue`). */
const KNOWN_TO_IOS = /^(button|link|search|adjustable|switch|checkbox|radio)$/

const roleOf = ({accessibilityRole, role}: Fields) => String(role ?? accessibilityRole ?? '')
const isText = ({viewName}: View) => viewName === 'RCTText'
const quoted = (name: unknown, view: View) => `"${name ?? ''}" (${componentsOf(view)})`

const heightOf = ({bottom, top}: Box) => bottom - top
/** Line by line, and what surrounds something before it (`ViewGroup.ViewLocationHolder`). */
function inReadingOrder({box: a}: Native, {box: b}: Native) {
  if (a.bottom <= b.top) return -1
  if (a.top >= b.bottom) return 1
  return a.left - b.left || a.top - b.top || heightOf(b) - heightOf(a)
}

const wordsOf = (text: string) => text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? []
/** "Wednesday" also says "WED". */
function saysAll(name: string, text: string) {
  const said = wordsOf(name)
  return wordsOf(text).every(word => said.some(other => other.startsWith(word)))
}

/** Plays VoiceOver or TalkBack, by the rules with which React Native tells them of its views: where it stops, in its
 * order, and what it leaves out. */
export function listenTo(phone: Phone) {
  const {isIOS, views} = phone
  const {all, root} = buildNativeViews(views, isIOS)
  const stops: Stop[] = []
  const faults: string[] = []
  /** The tags of what can be read, and of what is, alone or as a part of something. */
  const [visited, read] = [new Set<number>(), new Set<number>()]

  const isHidden = ({props}: Native) =>
    Number(props.opacity ?? 1) < 0.01 ||
    (isIOS
      ? props.accessibilityElementsHidden === true
      : props.importantForAccessibility === 'no-hide-descendants')
  /** Whether it is one thing for the reader, whatever it contains. */
  const isWhole = ({props, view}: Native) =>
    CONTROL.test(view.viewName) ||
    (isIOS
      ? props.accessible === true && !isText(view)
      : props.accessible === true || props.focusable === true)

  const ownNameOf = ({props, view}: Native) =>
    String(
      props.accessibilityLabel || (isText(view) ? views.textOf(view) : props.placeholder) || '',
    )
  const partsOf = ({children}: Native) =>
    children.filter(child => !isHidden(child)).toSorted(inReadingOrder)
  const nameOf = (native: Native): string =>
    ownNameOf(native).trim() ||
    partsOf(native)
      .filter(part => isIOS || !isWhole(part))
      .map(nameOf)
      .filter(Boolean)
      .join(', ')

  function stopAt(native: Native): Stop {
    const {props, view} = native
    const stop = {view, name: nameOf(native)}
    stops.push(stop)
    if (!stop.name) faults.push(`Screen readers have no name for ${quoted('', view)}.`)
    const isNamedByRole = !isIOS || CONTROL.test(view.viewName) || KNOWN_TO_IOS.test(roleOf(props))
    if (!isNamedByRole && takesTouches(view))
      faults.push(`VoiceOver does not say that one can press ${quoted(stop.name, view)}.`)
    return stop
  }

  function visit(native: Native, around?: Stop) {
    const {props, view} = native
    const name = ownNameOf(native).trim()
    const begins = isWhole(native) && !(isIOS && around)
    const isAlone = !around && name && (!isIOS || (isText(view) && props.accessible !== false))
    visited.add(view.tag)
    if (begins || isAlone || around) read.add(view.tag)
    if (around && isWhole(native) && takesTouches(view) && takesTouches(around.view))
      faults.push(`Screen readers stop at what surrounds ${quoted(nameOf(native), view)}.`)
    if (around && !begins && !saysAll(around.name, name))
      faults.push(`Screen readers say "${around.name}" without ${quoted(name, view)}.`)

    const stop = begins || isAlone ? stopAt(native) : undefined
    for (const part of partsOf(native)) visit(part, begins ? stop : around)
  }
  // Whatever lies below a modal is in another window.
  const last = root.children.at(-1)
  visit(last && isModal(last.view) ? last : root)

  const made = new Set(all.map(({view}) => view.tag))
  faults.push(...findMissed(phone, {made, visited, read}), ...findUntold(phone, visited))
  return {stops, faults: uniq(faults)}
}

/** Pictures with a name that nobody reads. */
function findMissed(
  {views}: Phone,
  {made, read, visited}: Record<'made' | 'read' | 'visited', ReadonlySet<number>>,
) {
  // What only has a name is no view for a phone.
  const isMelted = ({tag, viewName}: View) => viewName === 'RCTView' && !made.has(tag)
  return views.all().flatMap(({view, above}) => {
    const {accessibilityLabel: name} = view.props
    const isSign = SPINNER.test(view.viewName) || (name && roleOf(view.props) === 'img')
    if (!isSign || read.has(view.tag)) return []
    const nearest = above.findLastIndex(({tag}) => visited.has(tag))
    const isShown = visited.has(view.tag) || [...above.slice(nearest + 1), view].every(isMelted)
    return isShown ? [`Screen readers miss ${quoted(name, view)}.`] : []
  })
}

/** Texts that a browser would read when they appear. */
function findUntold({announced, isIOS, views}: Phone, visited: ReadonlySet<number>) {
  const isNews = (view: View) =>
    /^(alert|status)$/.test(roleOf(view.props)) || Boolean(givenTo(view)['aria-live'])
  const isLive = ({props}: View) => /polite|assertive/.test(String(props.accessibilityLiveRegion))
  return views.all().flatMap(({view, above}) => {
    const text = isText(view) && visited.has(view.tag) && isNews(view) && views.textOf(view)
    if (!text || (isIOS ? announced.has(text) : [view, ...above].some(isLive))) return []
    return [`Screen readers do not tell of ${quoted(text, view)}.`]
  })
}
