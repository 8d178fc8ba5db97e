import {groupBy} from 'es-toolkit'

import {KEYBOARD_HEIGHT, type View} from './views'

interface Placed {
  view: View
  above: readonly View[]
}

const parentOf = ({above}: Placed) => above.at(-1)
const isScreen = ({viewName}: View) => /^RNS(Modal)?Screen$/.test(viewName)

/** What is wrong only in the phone's own views, and without anything being thrown. */
export function findOddities(all: readonly Placed[]): string[] {
  const named = (name: RegExp) => all.filter(({view}) => name.test(view.viewName))

  const stacks = groupBy(
    all.filter(placed => parentOf(placed)?.viewName === 'RNSScreenStack'),
    placed => parentOf(placed)!.tag,
  )
  const firstScreens = Object.values(stacks).map(([first]) => first!.view.tag)
  const deadArrows = named(/^RNSScreenStackHeaderConfig$/).filter(
    ({view: {props}, above}) =>
      !props.hidden &&
      !props.hideBackButton &&
      firstScreens.includes(above.findLast(isScreen)!.tag),
  )

  const emptyReadouts = named(/TextInput/).filter(
    ({view: {animated, props}}) => props.editable === false && !props.text && !animated.text,
  )

  const locks = named(/^RNSFullWindowOverlay$/).filter(
    ({view}) =>
      view.props.accessibilityContainerViewIsModal !== false &&
      all
        .filter(placed => parentOf(placed)?.tag === view.tag)
        .every(({view: {props}}) => props.pointerEvents === 'box-none'),
  )

  return [
    ...deadArrows.map(({view}) => `The back arrow of "${view.props.title}" leads nowhere.`),
    ...emptyReadouts.map(() => 'A figure is not shown before it changes.'),
    ...locks.map(() => 'VoiceOver finds nothing below an overlay that lets touches through.'),
  ]
}

/** The fields that can be at the end of a page and so below the open keyboard, which Android lays over the window. */
export function findCoveredFields(all: readonly Placed[]): string[] {
  const screenInUse = all.findLast(({view}) => isScreen(view))?.view
  const covered = all.filter(
    ({view: {viewName, props}, above}) =>
      /TextInput/.test(viewName) &&
      props.editable !== false &&
      (above.findLast(isScreen) ?? screenInUse) === screenInUse &&
      above.every(({props: {paddingBottom}}) => Number(paddingBottom ?? 0) < KEYBOARD_HEIGHT),
  )
  return covered.map(({view}) => `The keyboard covers "${view.props.accessibilityLabel}".`)
}
