import {readdirSync, readFileSync} from 'node:fs'
import {join} from 'node:path'
import {setImmediate as nextTurn} from 'node:timers/promises'
import {loadYoga} from 'yoga-layout/load'

import {shiftTime, timeShift} from '../moment'
import {createAlerts} from './alerts'
import {dimensionsFor, WINDOW} from './device'
import {type Callable, Engine, type Fields} from './Engine'
import {createGestures} from './gestures'
import {createKeyboard} from './keyboard'
import {isDetector, isScroller} from './kinds'
import {installNativeModules} from './nativeModules'
import {readNativeProps} from './nativeProps'
import {createNetwork} from './network'
import {connectThreads} from './threads'
import {createTimers} from './timers'
import {createTouches} from './touches'
import {createViews, type View} from './views'

export type System = 'android' | 'ios'

const BUILDS = process.env.PHONE_BUILDS || join(__dirname, '../../build/phones')
export const buildOf = (system: System) => join(BUILDS, system)

export function bundleOf(system: System) {
  const folder = join(buildOf(system), '_expo/static/js', system)
  return join(folder, readdirSync(folder)[0]!)
}

interface Start {
  system: System
  settings: Fields
  /** What the application has kept at an earlier start. */
  kept?: Record<string, string>
}

/** Runs the bundle of a phone. All its JavaScript is real; only the native code is simulated. */
export async function startPhone({system, settings, kept = {}}: Start) {
  const yoga = await loadYoga()
  const isIOS = system === 'ios'
  const troubles = new Set<string>()
  const report = (trouble: string) => void troubles.add(trouble)
  const reportFailure = (failure: unknown) => {
    const {message, stack = ''} = failure as Error
    report([message, ...stack.split('\n').slice(0, 8)].join('\n'))
  }
  const guarded =
    (job: Callable): Callable =>
    (...given) => {
      try {
        return job(...given)
      } catch (failure) {
        return reportFailure(failure)
      }
    }

  const main = new Engine()
  const ui = new Engine()
  for (const thread of [main, ui]) {
    // The camera's compiler names functions with a helper that no engine has.
    thread.run('globalThis.__name = named => named')
    thread.run(`(${shiftTime})(${timeShift})`)
  }
  const modules = new Map<string, () => Record<string, Callable>>()
  const emit = (event: string, body: unknown) =>
    setImmediate(
      guarded(() => modules.get('RCTDeviceEventEmitter')!().emit!(event, main.copy(body))),
    )

  const timers = createTimers((job, ...given) => void guarded(job)(...given))
  const quiet = () => {}
  main.define({
    console: {
      ...{log: quiet, info: quiet, debug: quiet, warn: quiet, trace: quiet, assert: quiet},
      ...{group: quiet, groupCollapsed: quiet, groupEnd: quiet},
      error: (...given: unknown[]) =>
        report(
          given
            .map(part => (part instanceof Object && 'stack' in part ? part.stack : part))
            .join(' '),
        ),
    },
    setTimeout: timers.setTimeout,
    setInterval: timers.setInterval,
    clearTimeout: timers.stop,
    clearInterval: timers.stop,
    requestAnimationFrame: timers.requestFrame,
    cancelAnimationFrame: timers.stop,
    TextEncoder,
    atob,
    btoa,
    nativePerformanceNow: () => performance.now(),
    RN$Bridgeless: true,
    HermesInternal: {hasPromise: () => true},
    RN$registerCallableModule: (name: string, create: () => Record<string, Callable>) =>
      modules.set(name, create),
  })

  const viewOf = new WeakMap<object, View>()
  const threads = connectThreads({
    ...{main, ui, viewOf, onFailure: reportFailure},
    onAnimated: (view, props) => views.animate(view, props),
    onSettled: view => views.settle(view),
    requestFrame: timers.requestFrame,
    onCommand: (node, name, given) => views.command(node, name, given),
    boxOf: node => views.places.boxOf(viewOf.get(node)!.tag),
    setGestureState: (id, state) => gestures.setState(id, state),
  })
  const typefaces = new Set<string>()
  const nativeProps = readNativeProps(isIOS)
  const keyboard = createKeyboard({
    ...{isIOS, emit},
    sendEvent: (tag, type, body) => views.sendEvent(tag, type, body),
    showFoot: view => views.places.showFoot(view, views.around(view).slice(1).find(isScroller)),
  })
  const views = createViews({
    ...{main, viewOf, report, typefaces, nativeProps, yoga, isIOS, keyboard},
    sendUiEvent: threads.sendUiEvent,
  })
  const network = createNetwork(isIOS, emit)
  const alerts = createAlerts(main, report)
  const gestures = createGestures({
    ...{emit, report, sendEvent: views.sendEvent, sendUiEvent: threads.sendUiEvent},
    detectedBy: tag => (views.withTag(tag)?.props.handlerTags ?? []) as number[],
    cornerOf(tag) {
      const view = views.withTag(tag)
      // A detector tells places in what it surrounds, which may have been moved by an animation.
      const [content] = view && isDetector(view) ? view.children : []
      const {pageX, pageY} = views.places.boxOf(content ? viewOf.get(content)!.tag : tag)
      return {x: pageX, y: pageY}
    },
  })
  const announced = new Set<string>()
  const announce = (text: string) => void announced.add(text)
  const reader = {announceForAccessibility: announce, announceForAccessibilityWithOptions: announce}
  installNativeModules({
    ...{main, isIOS, settings, kept, report, typefaces, nativeProps},
    own: {
      ...threads.modules,
      ...network.modules,
      ...alerts.modules,
      ...{AccessibilityInfo: reader, AccessibilityManager: reader},
      DeviceEventManager: {invokeDefaultBackPressHandler: leave},
      NativeDOMCxx: views.domModule,
      NativeMicrotasksCxx: {queueMicrotask: (job: Callable) => queueMicrotask(guarded(job))},
      NativeIdleCallbacksCxx: {
        requestIdleCallback: (job: Callable) =>
          setTimeout(() => guarded(job)({timeRemaining: () => 5, didTimeout: false}), 5),
      },
      RNGestureHandlerModule: gestures.module,
    },
  })

  main.run(readFileSync(bundleOf(system), 'utf8'), system)
  let window = 1
  function openWindow() {
    window += 10
    modules.get('AppRegistry')!().runApplication!(
      'main',
      main.copy({rootTag: window, initialProps: {}, fabric: true}),
    )
  }
  guarded(openWindow)()

  const tellState = (state: string) => emit('appStateDidChange', {app_state: state})
  /** The user goes to another application, or to the phone's own screens. */
  function leave() {
    if (isIOS) tellState('inactive')
    tellState('background')
    setImmediate(timers.leave)
  }
  function comeBack() {
    timers.comeBack()
    tellState('active')
  }

  return {
    alerts: alerts.shown,
    /** What screen readers were told to say. */
    announced,
    gestures,
    isIOS,
    isQuiet: network.isQuiet,
    keyboard,
    main,
    leave,
    comeBack,
    /** Presses Android's button. */
    goBack() {
      if (alerts.shown().length > 0) return
      // It has a window of its own, which hears the button in place of the application's.
      const modal = views.all().findLast(({view}) => view.viewName === 'ModalHostView')
      if (keyboard.isOpen()) keyboard.move(false)
      else if (modal) views.sendEvent(modal.view.tag, 'topRequestClose', {})
      else emit('hardwareBackPress', {timeStamp: performance.now()})
    },
    /** Android takes the window away and gives the application another one, for example when the user has changed the
     * size of texts. All else goes on. */
    async renewWindow() {
      leave()
      await nextTurn()
      views.closeWindow(window)
      main.global.RN$stopSurface!(window)
      openWindow()
      comeBack()
    },
    moveKeyboard: keyboard.move,
    /** The user chooses another size of texts. */
    resizeTexts(fontScale: number) {
      WINDOW.fontScale = fontScale
      views.places.resetTexts()
      emit('didUpdateDimensions', dimensionsFor(isIOS))
    },
    /** Puts a finger on the window. */
    touch: createTouches({alerts, gestures, isIOS, keyboard, views}),
    views,
    /** Returns the failures since the last call. */
    takeTroubles() {
      const taken = [...troubles]
      troubles.clear()
      return taken
    },
    stop() {
      timers.end()
      network.close()
    },
  }
}

export type Phone = Awaited<ReturnType<typeof startPhone>>
