import {zip} from 'es-toolkit'
import staticAnimationFlags from 'react-native-reanimated/src/featureFlags/staticFlags.json'

import {SETTINGS} from './device'
import type {Callable, Engine, Fields} from './Engine'
import {createSettled} from './settled'
import type {View} from './views'

/** A value on its way from one thread to the other, where it is made anew. */
interface Parcel {
  madeIn(engine: Engine): unknown
  items?: readonly Parcel[]
}

interface Surroundings {
  /** Runs the application. */
  main: Engine
  /** Runs its animations and gestures. */
  ui: Engine
  viewOf: WeakMap<object, View>
  onAnimated: (view: View, props: Fields) => void
  /** React has the values that an animation has set. */
  onSettled: (view: View) => void
  requestFrame: (draw: Callable) => unknown
  onFailure: (failure: unknown) => void
  onCommand: (node: object, name: string, given: unknown[]) => void
  boxOf: (node: object) => object
  setGestureState: (id: number, state: number) => void
}

const plain = (value: unknown): Parcel => ({madeIn: () => value})

/** The native halves of the packages that animate on a thread of their own. */
export function connectThreads({
  main,
  ui,
  viewOf,
  boxOf,
  onAnimated,
  onCommand,
  onFailure,
  onSettled,
  requestFrame,
  setGestureState,
}: Surroundings) {
  const settled = createSettled(onSettled)
  const parcels = new WeakMap<object, Parcel>()
  const isObject = (value: unknown): value is Fields =>
    (typeof value === 'object' && value !== null) || typeof value === 'function'

  function label(engine: Engine, parcel: Parcel) {
    const object = engine.object()
    object.__serializableRef = true
    parcels.set(object, parcel)
    return object
  }

  function parcelOf(value: unknown): Parcel {
    if (value === undefined) return plain(undefined)
    const parcel = isObject(value) && parcels.get(value)
    if (!parcel) throw new Error(`This cannot go to another thread: ${String(value).slice(0, 80)}`)
    return parcel
  }

  function record(object: object, source: unknown = object): Parcel {
    const fields = Object.entries(object).map(([key, value]) => [key, parcelOf(value)] as const)
    const view = viewOf.get(isObject(source) ? source : object) ?? viewOf.get(object)
    return {
      madeIn(engine) {
        const copy = engine.object()
        for (const [key, parcel] of fields) copy[key] = parcel.madeIn(engine)
        if (view) viewOf.set(copy, view)
        return copy
      },
    }
  }

  const list = (values: readonly unknown[]) => listOf(Array.from(values, parcelOf))
  function listOf(items: readonly Parcel[]): Parcel {
    return {
      items,
      madeIn(engine) {
        const copy = engine.array()
        for (const item of items) copy.push(item.madeIn(engine))
        return copy
      },
    }
  }

  const built = (type: string, given: readonly Parcel[]): Parcel => ({
    madeIn: engine =>
      Reflect.construct(
        engine.global[type]!,
        given.map(parcel => parcel.madeIn(engine)),
      ),
  })

  /** Made once for each thread. */
  function kept(parcel: Parcel): Parcel {
    const copies = new Map<Engine, unknown>()
    return {
      ...parcel,
      madeIn(engine) {
        if (!copies.has(engine)) copies.set(engine, parcel.madeIn(engine))
        return copies.get(engine)
      },
    }
  }

  function unpacked(worklet: object): Parcel {
    const fields = record(worklet)
    return {madeIn: engine => engine.global.__valueUnpacker!(fields.madeIn(engine), 'Worklet')}
  }

  const functionOf = (home: Engine, call: Callable, name: unknown): Parcel => {
    const parcel: Parcel = {
      madeIn(engine) {
        if (engine === home) return call
        const holder = engine.global.__remoteFunctionUnpacker!(name) as object
        parcels.set(holder, parcel)
        return holder
      },
    }
    return parcel
  }

  /** What the UI thread does after its current job. */
  const afterwards: Callable[] = []
  function drain() {
    while (afterwards.length > 0) afterwards.shift()!()
  }
  function onUi(job: () => void) {
    setImmediate(() => runOnUi(job))
  }
  function runOnUi(job: () => void) {
    try {
      job()
      drain()
    } catch (failure) {
      onFailure(failure)
    }
  }
  const callIn = (engine: Engine, worklet: Parcel, given: readonly Parcel[] = []) =>
    (worklet.madeIn(engine) as Callable)(...given.map(parcel => parcel.madeIn(engine)))

  const threads = [main, ui]
  const proxyOf = (engine: Engine) => {
    const send = (parcel: Parcel) => label(engine, parcel)
    const sendPlain = (value: unknown) => send(plain(value))
    const keep = (parcel: Parcel, isKept: unknown) => send(isKept ? kept(parcel) : parcel)
    const sendAny = (value: unknown, source: unknown) => {
      if (!isObject(value)) return sendPlain(value)
      if (parcels.has(value) && value.__serializableRef) return value
      if (value.__workletHash !== undefined) return send(unpacked(value))
      if (typeof value === 'function') throw new Error('A function cannot leave the UI thread.')
      return send(Array.isArray(value) ? list(value) : record(value, source))
    }
    const runSync = (worklet: unknown) => {
      const result = callIn(ui, parcelOf(worklet))
      drain()
      return result === undefined ? undefined : parcelOf(result).madeIn(engine)
    }
    const valueOf = (holder: unknown) => heldBy(holder).value.madeIn(engine)
    const setValue = (holder: unknown, value: unknown) => {
      heldBy(holder).value = isObject(value) ? parcelOf(value) : plain(value)
    }
    return {
      loadUnpackersWithCode(...codes: string[]) {
        for (let index = 0; index < codes.length; index += 3) {
          ui.run<Callable>(`(${codes[index]}\n)`, codes[index + 1])()
        }
      },
      createSerializableString: sendPlain,
      createSerializableNumber: sendPlain,
      createSerializableBoolean: sendPlain,
      createSerializableUndefined: sendPlain,
      createSerializableNull: () => sendPlain(null),
      createSerializableHostObject: sendPlain,
      createSerializableObject: (object: object, isKept: unknown, source: unknown) =>
        keep(record(object, source), isKept),
      createSerializableRegExp: (...given: unknown[]) => send(built('RegExp', given.map(plain))),
      createSerializableMap: (keys: unknown[], values: unknown[]) =>
        send(built('Map', [listOf(zip(keys, values).map(list))])),
      createSerializableSet: (values: unknown[]) => send(built('Set', [list(values)])),
      createSerializableArray: (values: unknown[], isKept: unknown) => keep(list(values), isKept),
      createSerializableNonWorkletFunction: (call: Callable, name: unknown) =>
        send(functionOf(engine, call, name)),
      createSerializableWorklet: (worklet: object, isKept: unknown) =>
        keep(unpacked(worklet), isKept),
      createSerializableLEGACY: sendAny,
      createShareable(
        hostId: number,
        initial: unknown,
        _isSynchronous: boolean,
        ...decorators: unknown[]
      ) {
        const host = threads[hostId - 1]!
        const start = parcelOf(initial)
        const [forHost, forGuest] = decorators.map(parcelOf) as [Parcel, Parcel]
        const atHost = kept({
          madeIn: () =>
            host.global.__shareableHostUnpacker!(start.madeIn(host), forHost.madeIn(host)),
        })
        const parcel: Parcel = {
          madeIn: to =>
            to === host
              ? atHost.madeIn(host)
              : to.global.__shareableGuestUnpacker!(hostId, label(to, parcel), forGuest.madeIn(to)),
        }
        return send(parcel)
      },
      scheduleOnRN(call: unknown, given: unknown) {
        const items = given === undefined ? [] : parcelOf(given).items!
        const remote = parcelOf(call)
        setImmediate(() =>
          (remote.madeIn(main) as Callable)(...items.map(item => item.madeIn(main))),
        )
      },
      scheduleOnUI(worklets: unknown, given: unknown) {
        const items = parcelOf(worklets).items!
        const lists = parcelOf(given).items!
        onUi(() => items.forEach((item, index) => callIn(ui, item, lists[index]!.items)))
      },
      runOnUISync: runSync,
      /** One that is fixed holds numbers or truth values, which are not wrapped. */
      createSynchronizable(initial: unknown, isFixed: boolean) {
        const held = {value: isObject(initial) ? parcelOf(initial) : plain(initial)}
        const parcel = {
          held,
          madeIn: (to: Engine) => to.global.__synchronizableUnpacker!(label(to, parcel), isFixed),
        }
        return send(parcel)
      },
      synchronizableGetBlocking: valueOf,
      synchronizableGetDirty: valueOf,
      synchronizableSetBlocking: setValue,
      synchronizableSetDirty: setValue,
      synchronizableLock() {},
      synchronizableUnlock() {},
      setDynamicFeatureFlag() {},
      getUIRuntimeHolder: main.object,
      getUISchedulerHolder: main.object,
      reportFatalErrorOnJS: (message: string, stack: string) => onFailure({message, stack}),
    }
  }
  const heldBy = (holder: unknown) => (parcelOf(holder) as Parcel & {held: {value: Parcel}}).held

  const uiProxy = proxyOf(ui)
  ui.define({
    global: ui.global,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    _WORKLET: true,
    __DEV__: false,
    __workletsModuleProxy: uiProxy,
    console,
    evalWithSourceUrl: (code: string, url: string) => ui.run(code, url),
    _createSerializableHostObject: uiProxy.createSerializableHostObject,
    _createSerializableString: uiProxy.createSerializableString,
    _createSerializableNumber: uiProxy.createSerializableNumber,
    _createSerializableBoolean: uiProxy.createSerializableBoolean,
    _createSerializableUndefined: uiProxy.createSerializableUndefined,
    _createSerializableNull: uiProxy.createSerializableNull,
    _createSerializableArray: uiProxy.createSerializableArray,
    _createSerializableObject: uiProxy.createSerializableObject,
    _createSerializableWorklet: uiProxy.createSerializableWorklet,
    performance: {now: () => performance.now()},
    HermesInternal: {enqueueJob: (job: Callable) => void afterwards.push(job)},
    __drainMicrotasks: drain,
    __nativeRequestAnimationFrame: (draw: Callable) =>
      requestFrame((time: unknown) => runOnUi(() => void draw(time))),
    _updateProps(operations: {shadowNodeWrapper: object; updates: Fields}[]) {
      for (const {shadowNodeWrapper, updates} of operations) {
        const view = viewOf.get(shadowNodeWrapper)!
        onAnimated(view, updates)
        settled.add(view)
      }
    },
    _dispatchCommand: onCommand,
    _measure: (node: object) => ui.copy(boxOf(node)),
    _setGestureStateSync: setGestureState,
    _getAnimationTimestamp: () => performance.now(),
    _maybeFlushUIUpdatesQueue() {},
  })

  const listeners = new Map<number, {listen: Callable; eventName: string; tag: number}>()
  let lastListener = 0
  const animations = {
    registerEventHandler(listener: unknown, eventName: string, tag: number) {
      const listen = parcelOf(listener).madeIn(ui) as Callable
      listeners.set(++lastListener, {listen, eventName, tag})
      return lastListener
    },
    unregisterEventHandler: (id: number) => void listeners.delete(id),
    getStaticFeatureFlag: (name: string) => (staticAnimationFlags as Fields)[name] ?? false,
    getSettledUpdates: () => main.copy(settled.take()),
  }
  const {global} = main
  return {
    modules: {
      WorkletsModule: {
        installTurboModule() {
          global._WORKLETS_VERSION_CPP = global._WORKLETS_VERSION_JS!
          main.define({__workletsModuleProxy: proxyOf(main)})
          return true
        },
        start: () => true,
      },
      ReanimatedModule: {
        installTurboModule() {
          global._REANIMATED_VERSION_CPP = global._REANIMATED_VERSION_JS!
          main.define({
            _REANIMATED_IS_REDUCED_MOTION: SETTINGS.reducesMotion,
            __reanimatedModuleProxy: new Proxy<Fields>(animations, {
              get: (target, name) => target[name as string] ?? (() => {}),
            }),
          })
          return true
        },
      },
    },

    /** What the native side of a view tells the thread that animates it. */
    sendUiEvent(tag: number, eventName: string, body: Fields) {
      for (const {listen, ...meant} of listeners.values()) {
        if (meant.eventName !== eventName || (meant.tag !== tag && meant.tag !== -1)) continue
        const event = ui.copy({...body, eventName: `${tag}${eventName}`})
        runOnUi(() => void listen(performance.now(), event))
      }
    },
  }
}
