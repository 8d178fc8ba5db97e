import {setTimeout as wait} from 'node:timers/promises'

import {TIME_TO_SEE} from '../../src/platform/presses/timeToSee'
import type {Phone} from './Phone'
import type {View} from './views'

const PATIENCE = 20_000
const BEGIN = 2
const ACTIVE = 4
const END = 5
const TOUCHES_DOWN = 1

interface Tap {
  pageX: number
  pageY: number
  timestamp: number
}

/** Finds texts on the simulated phone, and touches them. */
export function createFinger({gestures, isQuiet, sendUiEvent, views}: Phone) {
  const namesOf = (props: Record<string, unknown>) => [
    props.accessibilityLabel,
    props['aria-label'],
    props.placeholder,
  ]
  const isNamed = (view: View, text: string) =>
    /^RCT(Virtual)?Text$/.test(view.viewName)
      ? views.textOf(view) === text
      : namesOf(view.props).includes(text)
  /** The topmost, or the first one below a heading. */
  function find(text: string, heading?: string) {
    const all = views.all()
    if (!heading) return all.findLast(({view}) => isNamed(view, text))
    const start = all.findIndex(({view}) => isNamed(view, heading))
    return start < 0 ? undefined : all.slice(start).find(({view}) => isNamed(view, text))
  }

  async function until<Found>(
    look: () => Found | undefined | false,
    sought: string,
  ): Promise<Found> {
    for (const end = Date.now() + PATIENCE; Date.now() < end; await wait(20)) {
      const found = look()
      if (found) return found
    }
    const texts = views.all().filter(({view}) => view.viewName === 'RCTRawText')
    throw new Error(`No ${sought}. There is: ${texts.map(({view}) => view.props.text).join(' | ')}`)
  }
  const see = (text: string, heading?: string) => until(() => find(text, heading), text)

  let lastTap = 0
  /** As the second tap of two, it comes right after the first, and hits whatever is there by then. */
  async function tap({tag}: View, first?: Tap): Promise<Tap> {
    // Until then, it could be meant for what was there before.
    if (!first) await wait(Math.max(0, lastTap + 2 * TIME_TO_SEE - performance.now()))
    lastTap = performance.now()
    const box = views.places.boxOf(tag)
    const tap = first
      ? {...first, timestamp: first.timestamp + 200}
      : {
          pageX: box.pageX + box.width / 2,
          pageY: box.pageY + box.height / 2,
          timestamp: lastTap,
        }
    const touch = {...{identifier: 0, target: tag, locationX: 5, locationY: 5}, ...tap}
    views.sendEvent(tag, 'topTouchStart', {...touch, touches: [touch], changedTouches: [touch]})
    await wait(60)
    views.sendEvent(tag, 'topTouchEnd', {...touch, touches: [], changedTouches: [touch]})
    return tap
  }

  async function typeInto({tag, viewName}: View, text: string) {
    if (viewName === 'RNSSearchBar') return views.sendEvent(tag, 'topChangeText', {text})
    views.sendEvent(tag, 'topFocus')
    views.sendEvent(tag, 'topChange', {text, eventCount: 1})
    views.sendEvent(tag, 'topEndEditing', {text})
    views.sendEvent(tag, 'topBlur')
    await wait(20)
  }

  return {
    until,
    see,
    tap,
    typeInto,

    /** Waits until no request is running. */
    async settle() {
      for (let quiet = 0; quiet < 3; await wait(20)) quiet = isQuiet() ? quiet + 1 : 0
    },

    press: async (text: string, heading?: string, first?: Tap) =>
      tap((await see(text, heading)).view, first),

    type: async (field: string, text: string) => typeInto((await see(field)).view, text),

    /** Drags the draggable view around the text sideways. */
    async drag(text: string, distance: number) {
      const {view, above} = await see(text)
      const around = new Set([view, ...above].map(({tag}) => tag))
      const [id, gesture] = [...gestures].findLast(
        ([, {kind, tag, settings}]) =>
          // A pager decides itself which way a finger goes, a sheet leaves that to the system.
          kind === 'PanGestureHandler' && around.has(tag!) && settings.manualActivation === true,
      )!
      const report = (event: string, part: number, states: object) =>
        sendUiEvent(gesture.tag!, event, {
          ...{
            handlerTag: id,
            numberOfPointers: 1,
            pointerType: 0,
            x: 0,
            y: 0,
            absoluteX: distance * part,
            absoluteY: 0,
          },
          ...{translationX: distance * part, translationY: 0, velocityX: 0, velocityY: 0},
          ...states,
        })
      report('onGestureHandlerStateChange', 0, {state: BEGIN, oldState: 0})
      const touch = {id: 0, x: 0, y: 0, absoluteX: 0, absoluteY: 0}
      sendUiEvent(gesture.tag!, 'onGestureHandlerEvent', {
        ...{handlerTag: id, state: BEGIN, eventType: TOUCHES_DOWN, numberOfTouches: 1},
        ...{allTouches: [touch], changedTouches: [touch]},
      })
      report('onGestureHandlerStateChange', 0.05, {state: ACTIVE, oldState: BEGIN})
      for (let part = 0.2; part <= 1; part += 0.2) {
        report('onGestureHandlerEvent', part, {state: ACTIVE})
        await wait(16)
      }
      report('onGestureHandlerStateChange', 1, {state: END, oldState: ACTIVE})
    },
  }
}
