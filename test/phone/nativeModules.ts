import {setTimeout} from 'node:timers/promises'
import {mapValues} from 'es-toolkit'
import {version} from 'react-native/package.json'

import {dimensionsFor, insetsOf, isTablet, SETTINGS, WINDOW} from './device'
import type {Callable, Engine, Fields} from './Engine'
import {createFiles} from './files'

interface Surroundings {
  main: Engine
  isIOS: boolean
  /** What the build was told. */
  settings: Fields
  kept: Record<string, string>
  report: (trouble: string) => void
  typefaces: Set<string>
  nativeProps: Record<string, object>
  /** Those that do more than answer. */
  own: Fields
}

interface Exception {
  message: string
  componentStack?: string
  stack?: {methodName: string; lineNumber: number}[]
}

/** Modules that are missing on phones too. The packages check for them, and work without. */
const absent = new Set([
  ...['AsyncLocalStorage', 'AsyncSQLiteDBStorage', 'PlatformLocalStorage'],
  ...['RNC_AsyncSQLiteDBStorage', 'RNCAsyncSQLiteDBStorage'],
  ...['NativeIntersectionObserverCxx', 'NativeMutationObserverCxx', 'NativeUnimoduleProxy'],
  ...['EXDevLauncher', 'ExpoGo', 'ExpoDomWebViewModule', 'NativeModulesProxy'],
])
/** What is asked of an object only to learn what it is. */
const notAModules = [
  'then',
  'toJSON',
  '$$typeof',
  'prototype',
  'manifest',
  'manifestString',
  'ViewPrototypes',
]

/** The parts of React Native, Expo and the packages that are written for each system. Whatever else is called in
 * them does nothing. */
export function installNativeModules({
  main,
  isIOS,
  settings,
  kept,
  report,
  typefaces,
  nativeProps,
  own,
}: Surroundings) {
  const constants = (values: Fields) => ({getConstants: () => main.copy(values)})
  const answer = (value: unknown) => () => main.resolved(main.copy(value))
  const [major, minor, patch] = version.split('.').map(Number)
  const reactNativeVersion = {major, minor, patch, prerelease: null}
  const insets = insetsOf(isIOS)
  const known = /^(https?|maps|comgooglemaps|geo|google\.navigation|tel|mailto|sms):/
  const canOpen = (url: string) => main.resolved(known.test(url))
  const links = {getInitialURL: answer(null), canOpenURL: canOpen}
  const {fetching, ...files} = createFiles(main)
  const stored = new Map(Object.entries(kept))

  const modules: Fields = {
    PlatformConstants: constants(
      isIOS
        ? {
            reactNativeVersion,
            osVersion: '18.0',
            systemName: 'iOS',
            interfaceIdiom: isTablet() ? 'pad' : 'phone',
          }
        : {reactNativeVersion, Version: 35, Release: '15', uiMode: 'normal'},
    ),
    DeviceInfo: constants({
      Dimensions: dimensionsFor(isIOS),
      isEdgeToEdge: true,
    }),
    NativePerformanceCxx: {
      now: () => performance.now(),
      timeOrigin: () => performance.timeOrigin,
    },
    SourceCode: constants({scriptURL: 'file:///application/main.jsbundle'}),
    StatusBarManager: constants({HEIGHT: insets.top}),
    AppState: {
      ...constants({initialAppState: 'active'}),
      getCurrentAppState: (callback: Callable) => callback(main.copy({app_state: 'active'})),
    },
    Appearance: {getColorScheme: () => SETTINGS.appearance},
    I18nManager: constants({isRTL: false, localeIdentifier: 'en_US'}),
    SettingsManager: constants({settings: {}}),
    ExceptionsManager: {
      reportException({message, componentStack = '', stack = []}: Exception) {
        const calls = stack.slice(0, 8).map(call => `  ${call.methodName}:${call.lineNumber}`)
        report([message, componentStack, ...calls].join('\n'))
      },
    },
    LinkingManager: links,
    IntentAndroid: links,
    // Android has a push message start the application before there is a window.
    RNCSafeAreaContext: constants(
      isIOS ? {initialWindowMetrics: {insets, frame: {x: 0, y: 0, ...WINDOW}}} : {},
    ),
    RNCAsyncStorage: {
      multiGet: (keys: string[], callback: Callable) =>
        callback(null, main.copy(keys.map(key => [key, stored.get(key) ?? null]))),
      multiSet(pairs: [string, string][], callback: Callable) {
        for (const [key, value] of pairs) stored.set(key, value)
        callback(null)
      },
      multiRemove(keys: string[], callback: Callable) {
        for (const key of keys) stored.delete(key)
        callback(null)
      },
    },
    RNMapsAirModule: {
      getMapBoundaries: answer({
        northEast: {latitude: 41.92, longitude: -87.58},
        southWest: {latitude: 41.84, longitude: -87.68},
      }),
      getCamera: answer({
        center: {latitude: 41.9, longitude: -87.6},
        heading: 0,
        pitch: 0,
        zoom: 15,
      }),
    },
    ReactNativeBiometrics: {
      isSensorAvailable: answer({
        available: SETTINGS.hasBiometrics,
        biometryType: isIOS ? 'FaceID' : 'Biometrics',
      }),
    },
    NotifeeApiModule: {createChannel: answer('')},
    NativeRNFBTurboApp: constants({NATIVE_FIREBASE_APPS: [], FIREBASE_RAW_JSON: '{}'}),
    ...files,
    ...own,
  }

  /** With the given members, and others that answer as told. */
  const complete = (members: object, otherwise: (name: string) => unknown) =>
    new Proxy(members as Fields, {
      get(target, name) {
        if (name in target || typeof name !== 'string') return target[name as string]
        return notAModules.includes(name) ? undefined : otherwise(name)
      },
    })
  const once = (create: (name: string) => unknown) => {
    const made = new Map<string, unknown>()
    return (name: string) => {
      if (absent.has(name)) return null
      if (!made.has(name)) made.set(name, create(name))
      return made.get(name)
    }
  }

  const nativeModule = once(name =>
    complete(Object.assign(main.object(), modules[name]), member =>
      member === 'getConstants' ? main.object : () => undefined,
    ),
  )
  main.define({
    __turboModuleProxy: nativeModule,
    nativeModuleProxy: complete({}, nativeModule),
  })

  main.run(expoClasses)
  const appConfig = {name: 'Quorvel', slug: 'quorvel', version: '1.0.0', extra: settings}
  const position = {coords: {latitude: 41.88, longitude: -87.63, accuracy: 5}}
  const expoModules: Fields = {
    ExponentConstants: {manifest: JSON.stringify(appConfig), executionEnvironment: 'bare'},
    ExpoUpdates: {isEnabled: false, isEmbeddedLaunch: true, channel: '', runtimeVersion: '1.0.0'},
    ExpoApplication: {
      applicationId: 'com.pennacove.quorvel.dev',
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
      androidId: 'a1',
    },
    ExpoDevice: {deviceType: isTablet() ? 2 : 1, isDevice: true, modelName: 'Phone'},
    ExpoFontLoader: {
      getLoadedFonts: main.array,
      async loadAsync(name: string) {
        await setTimeout(500)
        typefaces.add(name)
      },
    },
    ExpoAsset: {downloadAsync: (url: string) => main.resolved(url)},
    ExpoFetchModule: fetching(),
    ExpoCamera: {getCameraPermissionsAsync: answer({status: 'granted'})},
    ExpoLocation: {
      getForegroundPermissionsAsync: answer({status: 'granted', granted: true}),
      getLastKnownPositionAsync: answer(position),
      getCurrentPositionAsync: answer(position),
    },
  }
  const expoModule = once(name => {
    const module = main.run<object>('new expo.NativeModule()')
    return complete(Object.assign(module, expoModules[name]), member =>
      /^[A-Z]/.test(member) ? main.run('(class extends expo.SharedObject {})') : answer(null),
    )
  })
  Object.assign(main.global.expo!, {
    modules: complete({}, expoModule),
    getViewConfig: (name: string) => main.copy(expoView(nativeProps[name])),
  })
}

const expoClasses = `
  class EventEmitter {
    listeners = {}
    addListener(name, listener) {
      (this.listeners[name] ??= new Set()).add(listener)
      return {remove: () => this.listeners[name].delete(listener)}
    }
    removeListener(name, listener) { this.listeners[name]?.delete(listener) }
    removeAllListeners(name) { delete this.listeners[name] }
    emit(name, ...given) { for (const listener of this.listeners[name] ?? []) listener(...given) }
    listenerCount(name) { return this.listeners[name]?.size ?? 0 }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter { release() {} }
  class SharedRef extends SharedObject {}
  globalThis.expo = {EventEmitter, NativeModule, SharedObject, SharedRef, uuidv4: () => 'u'}
`
const expoView = (props: object = {}) => ({
  validAttributes: mapValues(props, () => true),
  directEventTypes: Object.fromEntries(
    ['Load', 'LoadStart', 'Progress', 'Error', 'Display'].map(name => [
      `top${name}`,
      {registrationName: `on${name}`},
    ]),
  ),
})
