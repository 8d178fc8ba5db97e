import {sortBy} from 'es-toolkit'
import type {Page} from 'playwright-core'

import {isField, isScreen} from '../../phone/kinds'
import {type Box, chainOf, isWithin, middleOf, type Native} from '../../phone/nativeViews'
import type {Phone} from '../../phone/Phone'
import {lookAtViews} from '../../phone/touch'
import {placeRuns} from '../../phone/typeset'

/** What can be found again in another picture of the same screen. */
export interface Landmark {
  name: string
  box: Box
  /** Whether it can be seen. What is outside can be scrolled to. */
  sight: 'seen' | 'covered' | 'outside'
  isInTopBar?: boolean
}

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
    return view.viewName.endsWith('Switch') ? 'switch' : ''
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
    if (!isWithin(middle, sight.placeOf(native.view)!.room)) return 'outside'
    return sight.isCovered(native, middle) ? 'covered' : 'seen'
  }
  /** The phone itself draws it. */
  function titleOf(screen: Native): Landmark[] {
    const header = screen.view.children
      .map(node => views.viewOf.get(node)!)
      .find(({viewName}) => viewName.endsWith('HeaderConfig'))
    const frame = header && topBars.has(screen.view.tag) && frames.get(header.tag)
    const title = String(header?.props.title ?? '').trim()
    if (!frame || !title) return []
    const top = screen.box.top + frame.y
    const box = {left: screen.box.left, right: screen.box.right, top, bottom: top + frame.height}
    return [{name: title, box, sight: 'seen', isInTopBar: true}]
  }

  const inBars: Landmark[] = []
  const others: Landmark[] = []
  for (const native of sight.all) {
    const chain = chainOf(native)
    if (chain.slice(1).some(isBehind)) continue
    if (isScreen(native.view) && !isBehind(native)) inBars.push(...titleOf(native))
    const name = nameOf(native).trim()
    if (!name) continue
    const isInTopBar = chain.some(({view}) => view.viewName.endsWith('HeaderConfig'))
    const box = native.view.viewName === 'RCTText' ? lettersOf(native) : native.box
    ;(isInTopBar ? inBars : others).push({name, box, sight: sightOf(native), isInTopBar})
  }
  return [...sortBy(inBars, [({box}) => middleOf(box).x]), ...others]
}
export const landmarksInBrowser = (page: Page): Promise<Landmark[]> =>
  page.evaluate(() => {
    const letters = document.createRange()
    const isWithinText = (element: Element) => element.parentElement!.closest('[dir=auto]') !== null
    return [...document.querySelectorAll('[dir=auto], input, textarea, [role=switch]')].flatMap(
      element => {
        if (element.closest('[inert], canvas ~ *') || isWithinText(element)) return []
        let {left, right, top, bottom} = element.getBoundingClientRect()
        let name = 'switch'
        if (element.matches('[role=switch]')) {
          // The same on phones.
        } else if (element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement) {
          name = element.value || element.placeholder || 'field'
        } else {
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
        }
        const isDrawn = element.checkVisibility({opacityProperty: true, visibilityProperty: true})
        const drawn = document.elementFromPoint((left + right) / 2, (top + bottom) / 2)
        const isOnTop = drawn && (drawn.contains(element) || element.contains(drawn))
        const sight = !drawn ? 'outside' : isDrawn && isOnTop ? 'seen' : 'covered'
        return name ? [{name, box: {left, right, top, bottom}, sight}] : []
      },
    )
  })
