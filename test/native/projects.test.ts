import {existsSync, readFileSync, rmSync} from 'node:fs'
import {join} from 'node:path'

import {findMissingResources} from './findMissingResources'
import {copyProject, EXPO, type Files, makeProjects, runNode, type Settings} from './makeProjects'

const IOS = 'ios/Quorvel/'
const ANDROID = 'android/app/src/main/'
const PACKAGE = `${ANDROID}java/com/pennacove/quorvel/dev/`

/** What must stand in a file of the projects. */
type Line = readonly [file: string, text: RegExp]

const remoteNotifications: Line = [`${IOS}Info.plist`, /<string>remote-notification</]

/** Whatever a build is connected to. */
const always: readonly Line[] = [
  ['ios/Podfile', /^\$RNFirebaseDisableSPM = true$[^]*^target /m],
  [
    'ios/Podfile',
    /AnalyticsWithoutAdIdSupport = true[^]*^target [^]*post_install [^]*EXCLUDE_IDFA_CODE=1/m,
  ],
  ['ios/Podfile.properties.json', /"ios.useFrameworks": "static"/],
  [
    `${ANDROID}AndroidManifest.xml`,
    /android:allowBackup="false"[^>]* tools:replace="android:allowBackup,android:dataExtractionRules"/,
  ],
  [`${ANDROID}AndroidManifest.xml`, /android:dataExtractionRules="@xml\/data_extraction_rules"/],
  [
    `${ANDROID}res/xml/data_extraction_rules.xml`,
    /<cloud-backup>(\s+<exclude .+){9}\s+<\/cloud-backup>\s+<device-transfer>(\s+<exclude .+){9}\s+<\/device/,
  ],
  ...[
    ...['SYSTEM_ALERT_WINDOW', 'SCHEDULE_EXACT_ALARM', 'ACCESS_NOTIFICATION_POLICY'],
    ...['gms.permission.AD_ID', 'ADSERVICES_AD_ID', 'ATTRIBUTION', 'CUSTOM_AUDIENCE'],
  ].map(
    (name): Line => [
      `${ANDROID}AndroidManifest.xml`,
      new RegExp(`<uses-permission [^>]*${name}" tools:node="remove"`),
    ],
  ),
  [
    `${ANDROID}AndroidManifest.xml`,
    /<property [^>]*ALLOW_RESTRICTED_RESIZABILITY" android:value="true"/,
  ],
  [
    `${ANDROID}res/values/styles.xml`,
    /"AppTheme"[^]*enforceNavigationBarContrast"[^>]*>false<[^]*windowLightNavigationBar"[^>]*>false</,
  ],
  [
    `${PACKAGE}MainActivity.kt`,
    /fun onNewIntent[^]*setIntent\(intent\)[^]*intent = [^]*super.onCreate\(/,
  ],
  [`${PACKAGE}MainActivity.kt`, /fun onActivityResult[^]*currentTimeMillis\(\)} \$photo"/],
  ['android/build.gradle', /^apply plugin: "expo-root-project"[^]*finalizeDsl/m],
  ['android/app/build.gradle', /android.buildTypes.release.signingConfig = /],
  [
    `${ANDROID}AndroidManifest.xml`,
    /<activity android:name=".MainActivity"[^>]* \S+taskAffinity=""/,
  ],
  // Without a scene, an application built with Xcode 27 ends when it starts.
  [`${IOS}Info.plist`, /<string>\$\(PRODUCT_MODULE_NAME\).SceneDelegate</],
  [`${IOS}SceneDelegate.swift`, /^class SceneDelegate: ExpoAppSceneDelegate /m],
  [`${IOS}Info.plist`, /<key>ITSAppUsesNonExemptEncryption<\/key>\s*<false/],
  // Every build can record sound.
  [`${IOS}Info.plist`, /<key>NSMicrophoneUsageDescription</],
  // Only what the application asks for has a reason.
  [`${IOS}Info.plist`, /^(?![^]*NSLocationAlways)[^]*NSLocationWhenInUseUsageDescription/],
]

interface Service {
  settings?: Settings
  files?: Files
  lines: readonly Line[]
}

const services: Readonly<Record<string, Service>> = {
  'maps on Android': {
    settings: {EXPO_PUBLIC_GOOGLE_API_KEY_ANDROID: 'maps-key'},
    lines: [[`${ANDROID}AndroidManifest.xml`, /"com.google.android.geo.API_KEY" \S+="maps-key"/]],
  },
  'maps on iOS': {
    settings: {EXPO_PUBLIC_GOOGLE_API_KEY_IOS: 'maps-key'},
    lines: [
      ['ios/Podfile', /^ +pod 'react-native-maps\/Google'/m],
      [`${IOS}AppDelegate.swift`, /GMSServices.provideAPIKey\("maps-key"\)/],
    ],
  },
  'the crash reporter': {
    settings: {EXPO_PUBLIC_BUGSNAG_API_KEY: 'crash-key'},
    lines: [
      [`${ANDROID}AndroidManifest.xml`, /"com.bugsnag.android.API_KEY" \S+="crash-key"/],
      [
        `${PACKAGE}MainApplication.kt`,
        /super.onCreate\(\)[^]*Bugsnag.start\(this\)[^]*loadReactNative\(/,
      ],
      [`${IOS}Info.plist`, /<key>apiKey<\/key>\s*<string>crash-key</],
      [
        `${IOS}AppDelegate.swift`,
        /^import Bugsnag$[^]*Bugsnag.start\(\)[^]*ExpoReactNativeFactory\(/m,
      ],
    ],
  },
  'push messages': {
    // What they say of a build does not matter here, only that they lie there.
    files: {
      'google-services.json': '{"project_info": {}, "client": []}',
      'GoogleService-Info.plist': '<plist version="1.0"><dict></dict></plist>',
    },
    lines: [
      ['android/app/build.gradle', /^apply plugin: 'com.google.gms.google-services'/m],
      [
        `${IOS}AppDelegate.swift`,
        /^import FirebaseCore$[^]*FirebaseApp.configure\(\)[^]*ExpoReactNativeFactory\(/m,
      ],
      [`${IOS}Quorvel.entitlements`, /<key>aps-environment</],
      remoteNotifications,
    ],
  },
  'the messenger': {
    settings: {
      EXPO_PUBLIC_INTERCOM_APP_ID: 'messenger',
      INTERCOM_ANDROID_API_KEY: 'android-key',
      INTERCOM_IOS_API_KEY: 'ios-key',
    },
    lines: [
      [
        `${PACKAGE}MainApplication.kt`,
        /IntercomModule.initialize\(this, "android-key", "messenger"\)/,
      ],
      [
        `${PACKAGE}IntercomFirebaseMessagingService.kt`,
        /^import io.invertase.firebase.messaging.(\w+)$[^]* : \1\(\) \{/m,
      ],
      [`${IOS}AppDelegate.swift`, /IntercomModule.initialize\("ios-key", withAppId: "messenger"\)/],
      [`${IOS}AppDelegate.swift`, /IntercomModule.setDeviceToken\(deviceToken\)/],
      remoteNotifications,
    ],
  },
  'deep links': {
    settings: {EXPO_PUBLIC_BRANCH_KEY: 'link-key', BRANCH_DOMAIN: 'quorvel.app.link'},
    lines: [
      [`${ANDROID}AndroidManifest.xml`, /"io.branch.sdk.BranchKey" \S+="link-key"/],
      [`${ANDROID}AndroidManifest.xml`, /autoVerify="true"[^]*"https" \S+="quorvel.app.link"/],
      [`${IOS}Info.plist`, /<key>live<\/key>\s*<string>link-key</],
      [`${IOS}Quorvel.entitlements`, /<string>applinks:quorvel.app.link</],
      [`${IOS}Quorvel.entitlements`, /<string>applinks:quorvel-alternate.app.link</],
    ],
  },
  'sign-in with Google': {
    settings: {EXPO_PUBLIC_GOOGLE_CLIENT_ID: '1-a.apps.googleusercontent.com'},
    lines: [[`${IOS}Info.plist`, /<string>com.googleusercontent.apps.1-a</]],
  },
  'sign-in with Facebook': {
    settings: {EXPO_PUBLIC_FACEBOOK_APP_ID: '123', FACEBOOK_CLIENT_TOKEN: 'token'},
    lines: [
      [`${IOS}Info.plist`, /<string>fb123</],
      // Without a reason, iOS ends an application that asks whether it may track the user.
      [`${IOS}Info.plist`, /<key>NSUserTrackingUsageDescription</],
      ['ios/Podfile', /^  use_expo_modules!$/m],
      [`${ANDROID}AndroidManifest.xml`, /"com.facebook.sdk.ClientToken"/],
    ],
  },
  'signed updates': {
    settings: {UPDATES_URL: 'https://updates.example', UPDATES_CERTIFICATE: 'updates.pem'},
    files: {'updates.pem': 'the-certificate'},
    lines: [
      [`${ANDROID}AndroidManifest.xml`, /updates.CODE_SIGNING_CERTIFICATE" \S+="the-certificate"/],
      [`${ANDROID}AndroidManifest.xml`, /updates.ENABLED" \S+="true"/],
      [`${IOS}Supporting/Expo.plist`, /UpdatesCodeSigningCertificate<\/key>\s*<string>the-cert/],
      [`${IOS}Supporting/Expo.plist`, /UpdatesEnabled<\/key>\s*<true/],
    ],
  },
  'a version': {
    settings: {EXPO_PUBLIC_APP_VERSION: '2.1.0', EXPO_PUBLIC_BUILD_NUMBER: '34'},
    lines: [
      ['android/app/build.gradle', /versionCode 34\s+versionName "2.1.0"/],
      [`${IOS}Info.plist`, /<key>CFBundleShortVersionString<\/key>\s*<string>2.1.0</],
      [`${IOS}Info.plist`, /<key>CFBundleVersion<\/key>\s*<string>34</],
    ],
  },
}

const everyLine = new Set([...always, ...Object.values(services).flatMap(({lines}) => lines)])
const names = Object.keys(services)

const builds: [string, readonly string[]][] = [
  ['nothing', []],
  ...names.map((name): [string, string[]] => [name, [name]]),
  ['everything', names],
]

test.concurrent.each(builds)(
  'a build with %s has the lines for it, and no others',
  async (_, connected) => {
    const chosen = connected.map(name => services[name]!)
    const folder = await makeProjects(
      Object.assign({}, ...chosen.map(({settings}) => settings)),
      Object.assign({}, ...chosen.map(({files}) => files)),
    )
    const stands = ([file, text]: Line) => {
      const path = join(folder, file)
      return existsSync(path) && text.test(readFileSync(path, 'utf8'))
    }
    const expected = new Set([...always, ...chosen.flatMap(({lines}) => lines)])
    const found = [...everyLine].filter(stands)
    const missing = findMissingResources(join(folder, ANDROID))
    rmSync(folder, {recursive: true, force: true})
    expect(missing).toEqual([])
    expect(found).toEqual([...everyLine].filter(line => expected.has(line)))
  },
)

test('no command of this project reads the settings of the builds for phones', async () => {
  const folder = copyProject({EXPO_PUBLIC_API_URL: 'https://api.example.com'})
  const run =
    "import('./scripts/run-tool.mjs').then(({runTool}) => runTool('expo', ['config', '--json']))"
  const answers = await Promise.all([
    runNode(folder, [EXPO, 'config', '--json']),
    runNode(folder, ['--eval', `${run}.then(() => process.exit())`]),
  ])
  rmSync(folder, {recursive: true, force: true})
  expect(answers.map(answer => JSON.parse(answer).extra.API_URL)).toEqual([
    'https://api.example.com',
    undefined,
  ])
})

test.each([
  ['INTERCOM_APP_ID', {INTERCOM_IOS_API_KEY: 'ios-key'}, {INTERCOM_ANDROID_API_KEY: 'android-key'}],
  ['FACEBOOK_APP_ID', {}, {FACEBOOK_CLIENT_TOKEN: 'token'}],
])(
  'the application is not told of %s before its native half has all keys',
  (key, some, missing) => {
    const before = process.env
    const told = (settings: Settings) => {
      process.env = {...before, [`EXPO_PUBLIC_${key}`]: 'id', ...settings}
      jest.resetModules()
      return require('../../app.config').default.extra[key]
    }
    const answers = [told(some), told({...some, ...missing})]
    process.env = before
    expect(answers).toEqual([undefined, 'id'])
  },
)
