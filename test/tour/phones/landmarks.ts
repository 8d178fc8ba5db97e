import {sortBy} from 'es-toolkit'
import type {Page} from 'playwright-core'

import {answersPresses, takesTouches} from '../../phone/fibers'
import {isField, isScreen} from '../../phone/kinds'
import {type Box, chainOf, isWithin, middleOf, type Native} from '../../phone/nativeViews'
import type {Phone} from '../../phone/Phone'
import {lookAtViews} from '../../phone/touch'
import {placeRuns} from '../../phone/typeset'
import {type Clip, canBeShown, clipsAround} from './clips'

/** What can be found again in another picture of the same screen. */
export interface Landmark {
  name: string
  box: Box
  /** Whether it can be seen. What is outside can be scrolled to, and what is lost cannot. */
  sight: 'seen' | 'covered' | 'outside' | 'lost'
  canBePressed: boolean
  isInTopBar?: boolean
}

/** Of the phones' own way back. */
const ARROW_WIDTH = 56

const around = (boxes: readonly Box[]): Box => ({
  left: Math.min(...boxes.map(({left}) => left)),
  top: Math.min(...boxes.map(({top}) => top)),
  right: Math.max(...boxes.map(({right}) => right)),
  bottom: Math.max(...boxes.map(({bottom}) => bottom)),
})

/** Whether a screen lies over it, or readers are kept from it, as from all that lies below something else. */
const isBehind = ({parent, props, view}: Native) =>
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants' ||
  (isScreen(view) && parent?.children.at(-1)?.view !== view)

export function landmarksOnPhone({isIOS, views}: Phone): Landmark[] {
  const sight = lookAtViews({views}, isIOS)
  const {frames, topBars} = views.places

  function nameOf({props, view}: Native) {
    if (view.viewName === 'RCTText') return views.textOf(view)
    if (isField(view) || view.viewName === 'RNSSearchBar')
      return String(props.text || props.placeholder || 'field')
    if (view.viewName.endsWith('Switch')) return 'switch'
    return takesTouches(view) && !views.textOf(view).trim()
      ? String(props.accessibilityLabel ?? '')
      : ''
  }
  /** Where its letters are. */
  function lettersOf({box, props, scale, view}: Native): Box {
    const frame = frames.get(view.tag)!
    const {bottom, left, right, top} = around(
      placeRuns(frame.text!, frame, props).map(placed => placed.box),
    )
    return {
      left: box.left + left * scale.x,
      top: box.top + top * scale.y,
      right: box.left + right * scale.x,
      bottom: box.top + bottom * scale.y,
    }
  }
  function sightOf(native: Native) {
    const middle = middleOf(native.box)
    if (!isWithin(middle, sight.placeOf(native.view)!.room)) {
      return canBeShown(middle, clipsAround(views, native)) ? 'outside' : 'lost'
    }
    return sight.isCovered(native, middle) ? 'covered' : 'seen'
  }
  /** What the phone itself draws over a screen: its title, and the way back. */
  function barOf({box, view: {children, tag}}: Native): Landmark[] {
    const header = children
      .map(node => views.viewOf.get(node)!)
      .find(({viewName}) => viewName.endsWith('HeaderConfig'))
    const bar = topBars.get(tag)
    const frame = header && frames.get(header.tag)
    if (!bar || !frame) return []
    const top = box.top + frame.y
    const own = {sight: 'seen', isInTopBar: true} as const
    const title = String(header.props.title ?? '').trim()
    const place = {...box, top, bottom: top + frame.height}
    const back = {...place, right: box.left + ARROW_WIDTH}
    return [
      ...(bar.hasBackButton
        ? [{name: String(header.props.backTitle || 'Back'), box: back, canBePressed: true, ...own}]
        : []),
      ...(title ? [{name: title, box: place, canBePressed: false, ...own}] : []),
    ]
  }

  const inBars: Landmark[] = []
  const others: Landmark[] = []
  for (const native of sight.all) {
    const chain = chainOf(native)
    if (chain.slice(1).some(isBehind)) continue
    if (isScreen(native.view) && !isBehind(native)) inBars.push(...barOf(native))
    const name = nameOf(native).trim()
    if (!name) continue
    const isInTopBar = chain.some(({view}) => view.viewName.endsWith('HeaderConfig'))
    const box = native.view.viewName === 'RCTText' ? lettersOf(native) : native.box
    const canBePressed = chain.some(({view}) => answersPresses(view))
    const landmark: Landmark = {name, box, sight: sightOf(native), canBePressed, isInTopBar}
    ;(isInTopBar ? inBars : others).push(landmark)
  }
  return [...sortBy(inBars, [({box}) => middleOf(box).x]), ...others]
}

/** A landmark as a page tells of it. */
type Found = Omit<Landmark, 'sight'> & {sight?: 'seen' | 'covered'; clips: readonly Clip[]}

export async function landmarksInBrowser(page: Page): Promise<Landmark[]> {
  const found = await page.evaluate(readLandmarks)
  return found.map(({clips, sight, ...mark}) => ({
    ...mark,
    sight: sight ?? (canBeShown(middleOf(mark.box), clips) ? 'outside' : 'lost'),
  }))
}

/** Runs in the page. */
function readLandmarks(): Found[] {
  const letters = document.createRange()
  const isWithinText = (element: Element) => element.parentElement!.closest('[dir=auto]') !== null
  const clipsOf = new Map<Element | null, Clip[]>()
  const window = {left: 0, top: 0, right: innerWidth, bottom: innerHeight}
  const none = {x: 0, y: 0}
  clipsOf.set(null, [{box: window, back: none, on: none}])

  /** What cuts off the content of an element. */
  function clipsIn(element: Element | null): Clip[] {
    const known = clipsOf.get(element)
    if (known) return known
    const {overflowX, overflowY} = getComputedStyle(element!)
    const outer = clipsIn(element!.parentElement)
    const {bottom, left, right, top} = element!.getBoundingClientRect()
    const {clientHeight, clientWidth, scrollHeight, scrollLeft, scrollTop, scrollWidth} = element!
    const scrolls = (overflow: string) => /auto|scroll/.test(overflow)
    const back = {x: scrolls(overflowX) ? scrollLeft : 0, y: scrolls(overflowY) ? scrollTop : 0}
    const on = {
      x: scrolls(overflowX) ? scrollWidth - clientWidth - scrollLeft : 0,
      y: scrolls(overflowY) ? scrollHeight - clientHeight - scrollTop : 0,
    }
    const isOpen = overflowX === 'visible' && overflowY === 'visible'
    const clips = isOpen ? outer : [{box: {left, top, right, bottom}, back, on}, ...outer]
    clipsOf.set(element, clips)
    return clips
  }

  return [
    ...document.querySelectorAll(
      '[dir=auto], input, textarea, [role=switch], [aria-label]:not([role=img])',
    ),
  ].flatMap((element): Found[] => {
    if (element.closest('[inert], canvas ~ *') || isWithinText(element)) return []
    const canBePressed = getComputedStyle(element).cursor === 'pointer'
    let {left, right, top, bottom} = element.getBoundingClientRect()
    let name = 'switch'
    if (element.matches('[role=switch]')) {
      // The same on phones.
    } else if (element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement) {
      name = element.value || element.placeholder || 'field'
    } else if (element.matches('[dir=auto]')) {
      // A long one is drawn in two parts, and whole for readers.
      const read = element.cloneNode(true) as Element
      for (const part of read.querySelectorAll('[aria-hidden=true]')) part.remove()
      name = read.textContent.trim()
      letters.selectNodeContents(element)
      const inked = letters.getBoundingClientRect()
      left = Math.max(left, inked.left)
      right = Math.min(right, inked.right)
      top = Math.max(top, inked.top)
      bottom = Math.min(bottom, inked.bottom)
    } else {
      name = canBePressed && !element.textContent.trim() ? element.ariaLabel! : ''
    }
    if (!name) return []
    const isDrawn = element.checkVisibility({opacityProperty: true, visibilityProperty: true})
    const x = (left + right) / 2
    const y = (top + bottom) / 2
    const drawn = document.elementFromPoint(x, y)
    const isOnTop = drawn && (drawn.contains(element) || element.contains(drawn))
    const clips = clipsIn(element.parentElement)
    const isInside = clips.every(
      ({box}) => x >= box.left && x < box.right && y >= box.top && y < box.bottom,
    )
    const sight = !isInside ? undefined : isDrawn && isOnTop ? 'seen' : 'covered'
    return [{name, box: {left, right, top, bottom}, canBePressed, sight, clips: sight ? [] : clips}]
  })
}
