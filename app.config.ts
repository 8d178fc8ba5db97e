import {copyFileSync, existsSync, mkdirSync} from 'node:fs'
import {join} from 'node:path'
import type {ExpoConfig} from 'expo/config'
import {AndroidConfig, withAndroidManifest, withDangerousMod} from 'expo/config-plugins'

const {env} = process
const PREFIX = 'EXPO_PUBLIC_'

/** What the application itself is told: every environment value with the prefix, without it. Everybody who
 * has the application can read it. What only its native projects need comes without prefix. */
const extra: Record<string, string> = {
  APP_ID: 'quorvel',
  APP_IDENTIFIER: 'com.pennacove.quorvel.dev',
  BUILD_NUMBER: '1',
}
for (const [name, value] of Object.entries(env)) {
  if (name.startsWith(PREFIX) && value) extra[name.slice(PREFIX.length)] = value
}

type Plugin = NonNullable<ExpoConfig['plugins']>[number]

/** The plugin, when the build has everything that it asks for. */
const given = (
  needed: readonly (string | boolean | undefined)[],
  plugin: () => Plugin,
): Plugin[] => (needed.every(Boolean) ? [plugin()] : [])

const androidServicesFile = './google-services.json'
const iosServicesFile = './GoogleService-Info.plist'
const hasFirebase = existsSync(androidServicesFile) && existsSync(iosServicesFile)

// Two plugins write it, and the last one wins.
const cameraPermission =
  "Quorvel uses the camera for vehicle photos and to read your device's barcode."

const config: ExpoConfig = {
  name: 'Quorvel',
  slug: 'quorvel',
  version: '1.0.0',
  scheme: 'quorvel',
  icon: './assets/icon.png',
  web: {bundler: 'metro', output: 'single', favicon: './assets/favicon.png'},
  ios: {
    bundleIdentifier: extra.APP_IDENTIFIER,
    buildNumber: extra.BUILD_NUMBER,
    supportsTablet: true,
    userInterfaceStyle: 'automatic',
    entitlements: {'com.apple.developer.applesignin': ['Default']},
    infoPlist: {
      NSFaceIDUsageDescription: 'Quorvel uses Face ID to sign you in.',
      ...(extra.BUGSNAG_API_KEY && {bugsnag: {apiKey: extra.BUGSNAG_API_KEY}}),
    },
    ...(hasFirebase && {googleServicesFile: iosServicesFile}),
  },
  android: {
    package: extra.APP_IDENTIFIER,
    versionCode: Number(extra.BUILD_NUMBER),
    adaptiveIcon: {foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#1f69f2'},
    ...(hasFirebase && {googleServicesFile: androidServicesFile}),
  },
  runtimeVersion: {policy: 'appVersion'},
  updates: env.UPDATES_URL ? {url: env.UPDATES_URL} : {enabled: false},
  plugins: [
    [
      'expo-splash-screen',
      {image: './assets/splash.png', imageWidth: 200, backgroundColor: '#1f69f2'},
    ],
    [
      'expo-camera',
      {
        cameraPermission,
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission:
          'Quorvel shows where you are on the map, beside your vehicles.',
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Quorvel lets you pick a photo of your vehicle.',
        cameraPermission,
        microphonePermission: false,
      },
    ],
    'react-native-map-link',
    // The libraries of Firebase cannot be linked in any other way.
    ['expo-build-properties', {ios: {useFrameworks: 'static'}}],
    ...given([hasFirebase], () => '@react-native-firebase/app'),
    ...given([hasFirebase], () => [
      '@react-native-firebase/messaging',
      {
        android: {
          notificationIcon: './assets/notification-icon.png',
          notificationColor: '#1f69f2',
        },
      },
    ]),
    ...given([extra.GOOGLE_CLIENT_ID], () => [
      '@react-native-google-signin/google-signin',
      {iosUrlScheme: extra.GOOGLE_CLIENT_ID?.split('.').reverse().join('.')},
    ]),
    ...given([extra.GOOGLE_API_KEY_ANDROID], () => [
      'react-native-maps',
      {androidGoogleMapsApiKey: extra.GOOGLE_API_KEY_ANDROID},
    ]),
    ...given([extra.FACEBOOK_APP_ID, env.FACEBOOK_CLIENT_TOKEN], () => [
      'react-native-fbsdk-next',
      {
        appID: extra.FACEBOOK_APP_ID,
        clientToken: env.FACEBOOK_CLIENT_TOKEN,
        displayName: 'Quorvel',
        scheme: `fb${extra.FACEBOOK_APP_ID}`,
      },
    ]),
    ...given(
      [extra.INTERCOM_APP_ID, env.INTERCOM_ANDROID_API_KEY, env.INTERCOM_IOS_API_KEY],
      () => [
        '@intercom/intercom-react-native',
        {
          appId: extra.INTERCOM_APP_ID,
          androidApiKey: env.INTERCOM_ANDROID_API_KEY,
          iosApiKey: env.INTERCOM_IOS_API_KEY,
        },
      ],
    ),
    ...given([extra.BRANCH_KEY, env.BRANCH_DOMAIN], () => [
      '@config-plugins/react-native-branch',
      {apiKey: extra.BRANCH_KEY, iosAppDomain: env.BRANCH_DOMAIN},
    ]),
  ],
  extra,
}

/** The sound that the notification channel names. */
function withNotificationSound(before: ExpoConfig): ExpoConfig {
  return withDangerousMod(before, [
    'android',
    mod => {
      const folder = join(mod.modRequest.platformProjectRoot, 'app/src/main/res/raw')
      mkdirSync(folder, {recursive: true})
      copyFileSync(
        join(mod.modRequest.projectRoot, 'assets/quorvel.wav'),
        join(folder, 'quorvel.wav'),
      )
      return mod
    },
  ])
}

/** iOS reads the crash reporter's key from the property list above. */
function withCrashReporterKey(before: ExpoConfig): ExpoConfig {
  const key = extra.BUGSNAG_API_KEY
  if (!key) return before
  return withAndroidManifest(before, mod => {
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults),
      'com.bugsnag.android.API_KEY',
      key,
    )
    return mod
  })
}

export default withCrashReporterKey(withNotificationSound(config))
