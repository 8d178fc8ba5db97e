import {
  AndroidConfig,
  CodeGenerator,
  type ConfigPlugin,
  withAndroidManifest,
  withAppDelegate,
  withInfoPlist,
  withMainApplication,
} from 'expo/config-plugins'

const {mergeContents} = CodeGenerator
const {addMetaDataItemToMainApplication, getMainApplicationOrThrow} = AndroidConfig.Manifest

/** Starts the crash reporter's native half. The application's code cannot: it is ended when it finds none running. */
const withCrashReporter: ConfigPlugin<string> = (config, key) =>
  withAndroidStart(withIosStart(config, key), key)

const withAndroidStart: ConfigPlugin<string> = (before, key) =>
  withMainApplication(
    withAndroidManifest(before, mod => {
      const application = getMainApplicationOrThrow(mod.modResults)
      addMetaDataItemToMainApplication(application, 'com.bugsnag.android.API_KEY', key)
      return mod
    }),
    mod => {
      mod.modResults.contents = mergeContents({
        tag: 'crash-reporter-start',
        src: mod.modResults.contents,
        newSrc: '    com.bugsnag.android.Bugsnag.start(this)',
        anchor: /super\.onCreate\(\)/,
        offset: 1,
        comment: '//',
      }).contents
      return mod
    },
  )

const withIosStart: ConfigPlugin<string> = (before, key) =>
  withAppDelegate(
    withInfoPlist(before, mod => {
      mod.modResults.bugsnag = {apiKey: key}
      return mod
    }),
    mod => {
      const withImport = mergeContents({
        tag: 'crash-reporter-import',
        src: mod.modResults.contents,
        newSrc: 'import Bugsnag',
        anchor: /import Expo/,
        offset: 1,
        comment: '//',
      }).contents
      mod.modResults.contents = mergeContents({
        tag: 'crash-reporter-start',
        src: withImport,
        newSrc: '    Bugsnag.start()',
        anchor: /let delegate = ReactNativeDelegate\(\)/,
        offset: 0,
        comment: '//',
      }).contents
      return mod
    },
  )

export default withCrashReporter
