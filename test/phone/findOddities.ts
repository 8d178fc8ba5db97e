import {groupBy, uniq} from 'es-toolkit'

import {opacityOf} from './colors'
import {KEYBOARD_HEIGHT} from './device'
import {isScreen} from './kinds'
import {isMarker} from './markers'
import type {System} from './Phone'
import type {View, Views} from './views'

interface Placed {
  view: View
  above: readonly View[]
}

const parentOf = ({above}: Placed) => above.at(-1)

const isHiddenFromReaders = ({props}: View) =>
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants'

/** What needs a setting that the build under test was not given. */
const withoutSetting = [
  ...['Continue with Facebook', 'Continue with Google', 'Get Help'],
  ...['Subscription', 'Additional Devices'],
]

/** Finds faults that only appear in the phone's own views and throw nothing. */
export function findOddities(views: Views, system: System): string[] {
  const {places} = views
  const all = views.all()
  const named = (name: RegExp) => all.filter(({view}) => name.test(view.viewName))

  const stacks = groupBy(
    all.filter(placed => parentOf(placed)?.viewName === 'RNSScreenStack'),
    placed => parentOf(placed)!.tag,
  )
  const firstScreens = Object.values(stacks).map(([first]) => first!.view.tag)
  const topBars = named(/^RNSScreenStackHeaderConfig$/).filter(({view}) => !view.props.hidden)
  const deadArrows = topBars.filter(
    ({view: {props}, above}) =>
      !props.hideBackButton && firstScreens.includes(above.findLast(isScreen)!.tag),
  )
  const holes = topBars.filter(
    ({view: {props}}) => !props.translucent && opacityOf(props.backgroundColor) < 1,
  )
  const lostTitles = topBars.filter(({view: {props}, above}) => {
    const shown = places.topBars.get(above.findLast(isScreen)!.tag)
    return system === 'android' && String(props.title ?? '').trim() && shown?.title === undefined
  })

  // Reanimated knows the colours of views alone, and gives React others back as numbers, which it reads in another order.
  const turningColors = all.filter(({view: {animated}}) =>
    Object.keys(animated).some(name => /^(stroke|fill)Color$/.test(name)),
  )

  const emptyReadouts = named(/TextInput/).filter(
    ({view: {animated, props}}) => props.editable === false && !props.text && !animated.text,
  )

  const nameless = named(/TextInput/).filter(
    ({view}) => !view.props.accessibilityLabel && !isHiddenFromReaders(view),
  )

  const foreignDigits = named(/^RCT.*TextInput/).filter(({view: {props}}) =>
    ['decimal-pad', 'number-pad', 'numeric'].includes(String(props.keyboardType)),
  )

  const [screens] = named(/^RNSScreenStack$/)
  const host = screens && parentOf(screens)
  const isBlocked = all.some(
    ({view, above}) =>
      host && above.at(-2)?.tag === host.tag && view.props.pointerEvents === 'auto',
  )
  const isReadBelow = isBlocked && !isHiddenFromReaders(screens!.view)

  const locks = named(/^RNSFullWindowOverlay$/).filter(
    ({view}) =>
      view.props.accessibilityContainerViewIsModal !== false &&
      all
        .filter(placed => parentOf(placed)?.tag === view.tag)
        .every(({view: {props}}) => props.pointerEvents === 'box-none'),
  )

  const deadlyPictures = named(/ExpoImage$/).filter(({above}) => above.some(isMarker))

  const idle = withoutSetting.filter(name =>
    all.some(({view: {props}}) => [props.text, props.accessibilityLabel].includes(name)),
  )

  return [
    ...idle.map(name => `"${name}" can do nothing in this build.`),
    ...deadlyPictures
      .slice(0, 1)
      .map(() => 'Android ends an application that has this picture in a marker.'),
    ...deadArrows.map(({view}) => `The back arrow of "${view.props.title}" leads nowhere.`),
    ...holes.map(() => 'A top bar shows what is behind the application.'),
    ...lostTitles.map(({view}) => `The title "${view.props.title}" is not shown.`),
    ...turningColors.map(() => 'Something on the map has another colour once it rests.'),
    ...emptyReadouts.map(() => 'A figure is not shown before it changes.'),
    ...nameless.map(
      ({view}) => `A field has no name for screen readers: ${view.props.placeholder}`,
    ),
    ...foreignDigits.map(
      ({view}) => `On an iPhone in Arabic nobody can fill in "${view.props.accessibilityLabel}".`,
    ),
    ...(isReadBelow ? ['Screen readers read what lies below an overlay that blocks it.'] : []),
    ...locks.map(() => 'VoiceOver finds nothing below an overlay that lets touches through.'),
  ]
}

/** Fields that can be below the open keyboard, which Android lays over the window. */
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

/** Texts that Android turns into capitals by itself, which are those of the phone's language. */
export const findForeignCapitals = (all: readonly Placed[], textOf: (view: View) => string) =>
  uniq(all.flatMap(({view}) => (view.props.textTransform === 'uppercase' ? [textOf(view)] : [])))
    .filter(text => text !== text.toUpperCase())
    .map(text => `"${text}" has other capitals on an Android phone in Turkish.`)
