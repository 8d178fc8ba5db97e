import {isNear} from '../../src/platform/presses/secondTap'
import {TIME_TO_SEE} from '../../src/platform/presses/timeToSee'
import {componentsOf, takesTouches} from './fibers'
import {isScroller} from './kinds'
import {isWithin, middleOf, type Point} from './nativeViews'
import type {Phone} from './Phone'
import {wait} from './timers'
import {lookAtViews} from './touch'
import type {View} from './views'

const PATIENCE = 20_000
/** In milliseconds. */
const FRAME = 16
const SHORT_PRESS = 60
/** In which a finger is dragged. */
const STEPS = 16

type Sight = ReturnType<typeof lookAtViews>

interface Tap extends Point {
  time: number
}

interface Whereabouts {
  /** A heading that stands above it. */
  below?: string
}

/** Uses a phone as a person does, who knows what is on it by its words. */
export function createFinger({alerts, gestures, isIOS, isQuiet, keyboard, touch, views}: Phone) {
  const namesOf = (props: Record<string, unknown>) => [
    props.accessibilityLabel,
    props['aria-label'],
    props.placeholder,
  ]
  const isNamed = (view: View, name: string) =>
    /^RCT(Virtual)?Text$/.test(view.viewName)
      ? views.textOf(view) === name
      : namesOf(view.props).includes(name)
  /** The topmost, or the first one below a heading. */
  function find(name: string, {below}: Whereabouts = {}) {
    const all = views.all().map(({view}) => view)
    if (below === undefined) return all.findLast(view => isNamed(view, name))
    const start = all.findLastIndex(view => isNamed(view, below))
    return start < 0 ? undefined : all.slice(start).find(view => isNamed(view, name))
  }

  async function until<Found>(
    look: () => Found | undefined | false,
    sought: string | (() => string),
  ): Promise<Found> {
    for (const end = Date.now() + PATIENCE; Date.now() < end; await wait(20)) {
      const found = look()
      if (found) return found
    }
    const texts = views.all().filter(({view}) => view.viewName === 'RCTRawText')
    const missed = typeof sought === 'string' ? `No ${sought}.` : sought()
    const last = texts.slice(-40).map(({view}) => view.props.text)
    throw new Error(`${missed} There is: ${last.join(' | ')}`)
  }
  const see = (name: string, where?: Whereabouts) => until(() => find(name, where), name)

  const responderOf = (view: View) => views.around(view).find(takesTouches)
  /** Whether a touch is for what wants it around a view. */
  function isAnswered(view: View, touched: View) {
    const wanted = responderOf(view)
    return wanted !== undefined && responderOf(touched) === wanted
  }
  const followerOf = (view: View) =>
    views.around(view).find(other => isScroller(other) || gestures.isOn(other.tag))
  /** Whether what moves with a view, or within it, follows a touch. */
  function isFollowed(view: View, touched: View) {
    const follower = followerOf(touched)
    return follower === followerOf(view) || views.around(touched).includes(view)
  }

  /** Where a view can be touched, or what is in the way. */
  function aimAt(view: View, isHit: (view: View, touched: View) => boolean): Point | string {
    const [alert] = alerts()
    if (alert) return `the alert "${alert.title}" lies over it`
    const sight = lookAtViews({views}, isIOS)
    const place = sight.placeOf(view)
    if (!place) return 'it is not shown'
    const at = middleOf(place.box)
    if (!isWithin(at, {...place.room, bottom: Math.min(place.room.bottom, keyboard.top())})) {
      return scrollTowards(sight, view, at) ? 'it moves' : 'it is out of sight'
    }
    const touched = sight.targetAt(at)
    if (touched && isHit(view, touched)) return at
    return `the touch goes to ${touched ? `${componentsOf(touched)} "${views.textOf(touched)}"` : 'nothing'}`
  }
  /** Scrolls the innermost list that hides it, as far as that goes. */
  function scrollTowards({placeOf}: Sight, view: View, {x, y}: Point): boolean {
    for (const list of views.around(view).slice(1)) {
      const place = isScroller(list) && list.props.scrollEnabled !== false && placeOf(list)
      if (!place) continue
      const {bottom, left, right, top} = place.box
      const end = Math.min(bottom, place.room.bottom, keyboard.top())
      const offset = views.places.offsetOf(list)
      const by = {
        x: x < left || x >= right ? x - (left + right) / 2 : 0,
        y: y < top || y >= end ? y - (top + end) / 2 : 0,
      }
      if (by.x === 0 && by.y === 0) continue
      views.places.scrollTo(list, offset.x + by.x, offset.y + by.y, true)
      const moved = views.places.offsetOf(list)
      return moved.x !== offset.x || moved.y !== offset.y
    }
    return false
  }

  let last = {x: NaN, y: NaN, seenAt: 0}
  /** Waits until something can be touched where it rests, and answers where that is. */
  async function reach(
    look: () => View | undefined,
    name: string,
    isHit = isAnswered,
  ): Promise<Point> {
    let before: Point | undefined
    let obstacle = ''
    const at = await until(
      () => {
        const view = look()
        const aim = view ? aimAt(view, isHit) : 'it is not there'
        const isStill = typeof aim === 'object' && aim.x === before?.x && aim.y === before.y
        before = typeof aim === 'object' ? aim : undefined
        obstacle = typeof aim === 'object' ? 'it moves' : aim
        return isStill && aim
      },
      () => `"${name}" cannot be touched: ${obstacle}.`,
    )
    // Sooner, it could be meant for what was there before.
    if (isNear(at, last)) {
      await wait(Math.max(0, last.seenAt + TIME_TO_SEE + FRAME - performance.now()))
    }
    return at
  }
  async function tap(at: Point, time = performance.now()): Promise<Tap> {
    const finger = touch(at, time)
    await wait(SHORT_PRESS)
    finger.lift()
    await wait(FRAME)
    last = {...at, seenAt: performance.now()}
    return {...at, time}
  }
  async function pressView(view: View) {
    const name = views.textOf(view) || namesOf(view.props).find(Boolean)
    return tap(await reach(() => views.withTag(view.tag), String(name)))
  }
  function isAboveKeyboard({tag}: View) {
    const {height, pageY} = views.places.boxOf(tag)
    return pageY + height <= keyboard.top() + 1
  }
  /** Puts the finger on what follows it, where it stays until it is lifted. */
  async function grab(name: string) {
    let at = await reach(() => find(name), name, isFollowed)
    const finger = touch(at)
    return {
      /** By so many points. */
      async move({x = 0, y = 0}: Partial<Point>) {
        const start = at
        for (let step = 1; step <= STEPS; step++) {
          await wait(FRAME)
          at = {x: start.x + (x * step) / STEPS, y: start.y + (y * step) / STEPS}
          finger.move(at)
        }
      },
      lift: finger.lift,
    }
  }
  async function typeInto(view: View, text: string) {
    await pressView(view)
    await until(() => keyboard.field()?.tag === view.tag, 'keyboard')
    // Notes are longer than what is left of the page.
    if (view.props.multiline !== true)
      await until(() => isAboveKeyboard(view), 'field above the keyboard')
    keyboard.write(text)
    await wait(20)
  }

  return {
    until,
    see,
    pressView,
    typeInto,

    /** Waits until no request is running. */
    async settle() {
      for (let quiet = 0; quiet < 3; await wait(20)) quiet = isQuiet() ? quiet + 1 : 0
    },

    press: async (name: string, where?: Whereabouts) =>
      tap(await reach(() => find(name, where), name)),

    /** The second tap of two: it comes right after the first, and hits whatever is there by then. */
    tapAgain: ({time, ...at}: Tap) => tap(at, Math.min(time + 200, performance.now())),

    /** Keeps the finger on something until `act` is done. */
    async hold(name: string, act: () => Promise<unknown>) {
      const finger = touch(await reach(() => find(name), name))
      await act().finally(finger.lift)
    },

    type: async (field: string, text: string) => typeInto(await see(field), text),

    grab,

    /** Moves the finger from something by so many points. */
    async drag(name: string, by: Partial<Point>) {
      const finger = await grab(name)
      await finger.move(by)
      finger.lift()
    },
  }
}
