import type {Fields} from './Engine'
import type {Point} from './nativeViews'

/** As react-native-gesture-handler numbers them. */
const UNDETERMINED = 0
const FAILED = 1
const BEGAN = 2
const CANCELLED = 3
const ACTIVE = 4
const END = 5
const isOver = (state: number) => [FAILED, CANCELLED, END].includes(state)

const touchTypes = {down: 1, move: 2, up: 3, cancelled: 4}

/** The callbacks of the gesture are worklets. With any other number they run beside React. */
const WORKLETS = 1

interface Gesture {
  id: number
  kind: string
  settings: Fields
  /** The view that it is attached to. */
  tag: number
  actionType: number
  state: number
  isTouched: boolean
  /** Where its movement begins to count. */
  start: Point
}

interface Surroundings {
  cornerOf: (tag: number) => Point
  /** The gestures that a view names, if it is a detector of them. */
  detectedBy: (tag: number) => readonly number[]
  /** To a detector. */
  sendEvent: (tag: number, type: string, body: Fields) => void
  sendUiEvent: (tag: number, name: string, body: Fields) => void
  /** To React's thread. */
  emit: (name: string, body: Fields) => void
  report: (trouble: string) => void
}

const PLAYED = ['PanGestureHandler', 'ManualGestureHandler', 'NativeViewGestureHandler']
/** In points: how far a finger trembles. */
export const SLOP = 8
const isNative = ({kind}: Gesture) => kind === 'NativeViewGestureHandler'

const names = ({settings}: Gesture, {id}: Gesture) =>
  Array.isArray(settings.simultaneousHandlers) && settings.simultaneousHandlers.includes(id)
const goTogether = (one: Gesture, other: Gesture) =>
  one === other || names(one, other) || names(other, one)

/** Whether a movement is beyond one of the limits that a pan has, such as `activeOffsetX`. */
const isBeyond = (settings: Fields, limit: string, {x, y}: Point) =>
  x < Number(settings[`${limit}XStart`] ?? -Infinity) ||
  x > Number(settings[`${limit}XEnd`] ?? Infinity) ||
  y < Number(settings[`${limit}YStart`] ?? -Infinity) ||
  y > Number(settings[`${limit}YEnd`] ?? Infinity)

/** The native half of react-native-gesture-handler, for one finger (`GestureHandlerOrchestrator`). */
export function createGestures({
  cornerOf,
  detectedBy,
  emit,
  report,
  sendEvent,
  sendUiEvent,
}: Surroundings) {
  const all = new Map<number, Gesture>()
  /** Those that hear the finger, the innermost first. */
  let hearing: Gesture[] = []
  let finger = {x: 0, y: 0, time: 0}
  let speed = {x: 0, y: 0}
  let onTaken = () => {}

  function gesturesOn(tag: number) {
    const detected = detectedBy(tag)
    return [...all.values()].filter(
      gesture =>
        (gesture.tag === tag || detected.includes(gesture.id)) &&
        gesture.settings.enabled !== false,
    )
  }

  function configure(id: number, settings: Fields) {
    const gesture = all.get(id)
    if (!gesture) return
    Object.assign(gesture.settings, settings)
    const {blocksHandlers, waitFor} = settings
    if (!PLAYED.includes(gesture.kind) || [waitFor, blocksHandlers].flat().some(Boolean)) {
      report(`Nobody plays this gesture: ${gesture.kind} ${JSON.stringify(settings)}`)
    }
  }

  /** `finger` is what the gesture makes of it. */
  function send(
    {actionType, id, settings, state, tag}: Gesture,
    kind: 'Event' | 'StateChange' | 'TouchEvent',
    news: Fields,
    finger?: Fields,
  ) {
    const event = {...news, state, handlerTag: id, pointerType: 0}
    const {dispatchesReanimatedEvents} = settings
    // Only a gesture that belongs to a detector is told that.
    if (dispatchesReanimatedEvents !== undefined) {
      const listener = dispatchesReanimatedEvents ? 'Reanimated' : ''
      const body = finger ? {...event, handlerData: finger} : event
      return sendEvent(tag, `topGestureHandler${listener}${kind}`, body)
    }
    const name = `onGestureHandler${kind === 'StateChange' ? kind : 'Event'}`
    if (actionType === WORKLETS) sendUiEvent(tag, name, {...event, ...finger})
    else emit(name, {...event, ...finger})
  }
  function placeIn({tag}: Gesture) {
    const corner = cornerOf(tag)
    const {x, y} = finger
    return {x: x - corner.x, y: y - corner.y, absoluteX: x, absoluteY: y}
  }
  const movementOf = ({start}: Gesture) => ({x: finger.x - start.x, y: finger.y - start.y})
  const describe = (gesture: Gesture) => ({
    ...{...placeIn(gesture), numberOfPointers: 1, pointerInside: true},
    ...{translationX: movementOf(gesture).x, translationY: movementOf(gesture).y},
    ...{velocityX: speed.x, velocityY: speed.y},
  })
  function tellTouch(gesture: Gesture, type: keyof typeof touchTypes) {
    gesture.isTouched = type === 'down' || type === 'move'
    if (!gesture.settings.needsPointerData) return
    const touch = {id: 0, ...placeIn(gesture)}
    send(gesture, 'TouchEvent', {
      eventType: touchTypes[type],
      ...{numberOfTouches: gesture.isTouched ? 1 : 0, changedTouches: [touch], allTouches: [touch]},
    })
  }

  function moveTo(gesture: Gesture, state: number) {
    const {state: oldState} = gesture
    if (isOver(oldState) || state === oldState) return
    if (isOver(state) && gesture.isTouched) tellTouch(gesture, 'cancelled')
    gesture.state = state
    if (state === ACTIVE) {
      gesture.start = finger
      take(other => goTogether(gesture, other))
    }
    if (oldState !== UNDETERMINED || state !== CANCELLED) {
      send(gesture, 'StateChange', {oldState}, describe(gesture))
    }
  }
  /** Ends the others, and React's touch. */
  function take(isSpared: (other: Gesture) => boolean) {
    for (const other of hearing) if (!isSpared(other)) moveTo(other, CANCELLED)
    onTaken()
  }

  function followPan(gesture: Gesture) {
    const {settings} = gesture
    if (gesture.state !== BEGAN) return
    const movement = movementOf(gesture)
    const hasLimits = Object.keys(settings).some(name => /^(active|fail)Offset/.test(name))
    const least = Number(settings.minDist ?? (hasLimits ? Infinity : SLOP))
    if (isBeyond(settings, 'failOffset', movement)) moveTo(gesture, FAILED)
    else if (
      !settings.manualActivation &&
      (isBeyond(settings, 'activeOffset', movement) || Math.hypot(movement.x, movement.y) >= least)
    ) {
      moveTo(gesture, ACTIVE)
    }
  }

  const nativeOn = (tag: number) => hearing.find(other => isNative(other) && other.tag === tag)

  return {
    module: {
      installUIRuntimeBindings: () => true,
      createGestureHandler(kind: string, id: number, settings: Fields) {
        const gesture = {...{id, kind, settings: {}}, tag: 0, actionType: 0}
        all.set(id, {...gesture, state: UNDETERMINED, isTouched: false, start: finger})
        configure(id, settings)
      },
      attachGestureHandler: (id: number, tag: number, actionType: number) =>
        void Object.assign(all.get(id)!, {tag, actionType}),
      setGestureHandlerConfig(id: number, settings: Fields) {
        const gesture = all.get(id)
        if (gesture) gesture.settings = {}
        configure(id, settings)
      },
      updateGestureHandlerConfig: configure,
      configureRelations: configure,
      dropGestureHandler: (id: number) => void all.delete(id),
    },
    /** A worklet decides about its own gesture. */
    setState(id: number, state: number) {
      const gesture = all.get(id)
      if (gesture) moveTo(gesture, state)
    },

    isOn: (tag: number) => gesturesOn(tag).length > 0,

    /** A finger comes down on the given views, the innermost first. `whenTaken` is called when a gesture begins that
     * leaves React nothing. */
    begin(tags: readonly number[], at: Point, whenTaken: () => void) {
      finger = {...at, time: performance.now()}
      speed = {x: 0, y: 0}
      onTaken = whenTaken
      hearing = tags.flatMap(tag => gesturesOn(tag).map(gesture => Object.assign(gesture, {tag})))
      for (const gesture of hearing) {
        Object.assign(gesture, {state: UNDETERMINED, start: finger})
        moveTo(gesture, BEGAN)
        tellTouch(gesture, 'down')
      }
    },
    move(at: Point) {
      const time = performance.now()
      const seconds = (time - finger.time) / 1000
      speed = {x: (at.x - finger.x) / seconds, y: (at.y - finger.y) / seconds}
      finger = {...at, time}
      for (const gesture of hearing) {
        if (isOver(gesture.state)) continue
        tellTouch(gesture, 'move')
        if (gesture.kind === 'PanGestureHandler') followPan(gesture)
        if (gesture.state === ACTIVE) send(gesture, 'Event', {}, describe(gesture))
      }
    },
    end() {
      for (const gesture of hearing) {
        if (isOver(gesture.state)) continue
        tellTouch(gesture, 'up')
        moveTo(gesture, gesture.state === ACTIVE || isNative(gesture) ? END : FAILED)
      }
      hearing = []
    },

    /** Whether no gesture keeps the finger from a view that could scroll. */
    canScroll(tag: number) {
      const native = nativeOn(tag)
      return hearing.every(
        other => other.state !== ACTIVE || (native !== undefined && goTogether(native, other)),
      )
    },
    /** A view begins to scroll, which ends other gestures. */
    scroll(tag: number) {
      const native = nativeOn(tag)
      take(other => native !== undefined && goTogether(native, other))
      if (native) moveTo(native, ACTIVE)
    },
  }
}

export type Gestures = ReturnType<typeof createGestures>
