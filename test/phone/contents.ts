import {type MeasureFunction, MeasureMode} from 'yoga-layout/load'

import {WINDOW} from './device'
import {isField, isWritten} from './kinds'
import {SEARCH_HEIGHT} from './topBars'
import {runsOf, scaled, type TextBlock, typeset} from './typeset'
import type {View} from './views'

/** The system's own controls have a size of their own. */
function sizeOfControl({props, viewName}: View, isIOS: boolean) {
  if (viewName.endsWith('Switch')) {
    return isIOS ? {width: 53, height: 31} : {width: 47, height: 27}
  }
  if (viewName === 'RNSSearchBar') return {width: WINDOW.width, height: SEARCH_HEIGHT}
  if (viewName !== 'RNDateTimePicker') return undefined
  if (props.displayIOS === 'compact') return {width: 120, height: 35}
  const isClock = props.mode === 'time'
  return {width: 320, height: props.displayIOS !== 'inline' ? 216 : isClock ? 60 : 330}
}

function fit(own: number, given: number, mode: MeasureMode) {
  if (mode === MeasureMode.Undefined) return own
  return mode === MeasureMode.Exactly ? given : Math.min(own, given)
}

/** What views draw themselves, and how large that is. */
export function createContents(
  viewOf: WeakMap<object, View>,
  isIOS: boolean,
  measureAlone: (node: object) => {width: number; height: number},
) {
  const blocks = new Map<string, TextBlock>()

  /** The lines of a text or a field. */
  function textIn(view: View, room: number): TextBlock {
    const props = {...view.props, ...view.animated}
    if (!isField(view)) {
      const runs = runsOf(viewOf, node => measureAlone(node), view)
      const key = JSON.stringify([runs, room, props.numberOfLines, props.includeFontPadding])
      if (blocks.size > 20_000) blocks.clear()
      if (!blocks.has(key)) blocks.set(key, typeset(runs, room, props, isIOS))
      return blocks.get(key)!
    }
    const isMultiline = props.multiline === true || /Multiline/.test(view.viewName)
    const given = String(props.text || props.placeholder || ' ')
    const text = props.secureTextEntry && props.text ? '•'.repeat(given.length) : given
    const color = props.text ? props.color : (props.placeholderTextColor ?? 0xffaaaaaa)
    const run = {text, tag: view.tag, style: {...scaled(props), color}}
    return typeset(
      [run],
      isMultiline ? room : Infinity,
      {...props, numberOfLines: isMultiline ? props.numberOfLines : 1},
      isIOS,
    )
  }
  const measuring =
    (read: () => View): MeasureFunction =>
    (width, widthMode, height, heightMode) => {
      const room = widthMode === MeasureMode.Undefined ? Infinity : width
      const own = sizeOfControl(read(), isIOS) ?? textIn(read(), room)
      return {
        width: fit(own.width, width, widthMode),
        height: fit(own.height, height, heightMode),
      }
    }

  return {
    textIn,
    measuring,
    isMeasured: (view: View) => isWritten(view) || sizeOfControl(view, isIOS) !== undefined,
  }
}
