import {sortBy} from 'es-toolkit'

import {insetsOf, isTablet} from './device'
import type {Frame} from './layout'
import type {View} from './views'

/** The phone's own bar over a screen. */
interface TopBar {
  height: number
  /** The status bar, which it lies under. */
  inset: number
  /** With the status bar and the search field. */
  wholeHeight: number
  hasBackButton: boolean
  /** As far as the phone shows it. */
  title?: string
}

interface Surroundings {
  viewOf: WeakMap<object, View>
  isIOS: boolean
  frames: Map<number, Frame>
  /** Lays out a part of the bar, which is as wide as its content, or has the given room. */
  measure: (part: object, width?: number, height?: number) => Frame
}

export const SEARCH_HEIGHT = 52

/** The bars that the phone draws over screens, and in which it places what the application puts there. */
export function createTopBars({viewOf, isIOS, frames, measure}: Surroundings) {
  const bars = new Map<number, TopBar>()

  const partsOf = (header: View) => header.children.map(node => ({node, view: viewOf.get(node)!}))
  function headerOf(screen: View) {
    const header = screen.children
      .map(node => viewOf.get(node)!)
      .find(({viewName}) => viewName === 'RNSScreenStackHeaderConfig')
    const isPushed = (screen.props.stackPresentation ?? 'push') === 'push'
    return isPushed && header?.props.hidden !== true ? header : undefined
  }
  const insetIn = (isInSheet: boolean) => (isInSheet ? 0 : insetsOf(isIOS).top)
  const heightIn = (isInSheet: boolean) => (isIOS && !isInSheet ? (isTablet() ? 50 : 44) : 56)
  const searchIn = (header: View) =>
    isIOS && partsOf(header).some(({view}) => view.props.type === 'searchBar') ? SEARCH_HEIGHT : 0

  return {
    bars,
    /** How much of a screen's place the bar takes away. */
    roomFor(screen: View, isInSheet: boolean) {
      const header = headerOf(screen)
      if (!header || header.props.translucent) return 0
      return insetIn(isInSheet) + heightIn(isInSheet) + searchIn(header)
    },

    lay(screen: View, isFirst: boolean, isInSheet: boolean) {
      const header = headerOf(screen)
      if (!header) return bars.delete(screen.tag)
      const height = heightIn(isInSheet)
      const inset = insetIn(isInSheet)
      const types = partsOf(header).map(({view}) => view.props.type)
      // What the application puts there takes the place of the phone's own arrow.
      const isReplaced = types.includes('left') && !header.props.backButtonInCustomView
      const hasBackButton = !header.props.hideBackButton && !isFirst && !isReplaced
      // `ScreenStackHeaderConfig.kt` removes the title beside a part on the left too.
      const isRemoved = types.includes('center') || (!isIOS && types.includes('left'))
      const title = isRemoved ? undefined : String(header.props.title ?? '').trim()
      const {width} = frames.get(screen.tag)!
      const y = header.props.translucent ? inset : -height - searchIn(header)
      const wholeHeight = inset + height + searchIn(header)
      bars.set(screen.tag, {height, inset, wholeHeight, hasBackButton, title})
      frames.set(header.tag, {x: 0, y, width, height, padding: [0, 0, 0, 0]})

      let left = hasBackButton ? (isIOS ? 32 : 72) : 16
      let right = width - 16
      // What is in the middle gets the room that the others leave.
      const isBetween = (type: unknown) => type === 'center' || type === 'title'
      for (const {node, view} of sortBy(partsOf(header), [
        part => Number(isBetween(part.view.props.type)),
      ])) {
        const {type} = view.props
        if (type === 'searchBar') {
          frames.set(view.tag, {...measure(node), x: 0, y: height})
          continue
        }
        const own = measure(
          node,
          isBetween(type) ? right - left : undefined,
          isIOS ? height : undefined,
        )
        const centred = Math.min(Math.max(left, (width - own.width) / 2), right - own.width)
        const x = type === 'right' ? right - own.width : isIOS && type !== 'left' ? centred : left
        frames.set(view.tag, {...own, x, y: (height - own.height) / 2})
        if (type === 'left') left += own.width + 8
        if (type === 'right') right -= own.width + 8
      }
      return true
    },
  }
}
