import {existsSync} from 'node:fs'
import type {ExpoConfig} from 'expo/config'

const {env} = process
const PREFIX = 'EXPO_PUBLIC_'

/** What the application itself is told: every environment value with the prefix, without it. Everybody who
 * has the application can read it. What only its native projects need comes without prefix. */
const extra: Record<string, string> = {
  APP_ID: 'quorvel',
  APP_IDENTIFIER: 'com.pennacove.quorvel.dev',
  APP_VERSION: '1.0.0',
  BUILD_NUMBER: '1',
}
for (const [name, value] of Object.entries(env)) {
  if (name.startsWith(PREFIX) && value) extra[name.slice(PREFIX.length)] = value
}

// The application calls a service whose key it knows, and only all keys together set up the native half of these.
if (!env.INTERCOM_ANDROID_API_KEY || !env.INTERCOM_IOS_API_KEY) delete extra.INTERCOM_APP_ID
if (!env.FACEBOOK_CLIENT_TOKEN) delete extra.FACEBOOK_APP_ID

type Plugin = NonNullable<ExpoConfig['plugins']>[number]

/** The plugin, when the build has everything that it asks for. */
const given = (
  needed: readonly (string | boolean | undefined)[],
  plugin: () => Plugin,
): Plugin[] => (needed.every(Boolean) ? [plugin()] : [])

const androidServicesFile = './google-services.json'
const iosServicesFile = './GoogleService-Info.plist'
const hasFirebase = existsSync(androidServicesFile) && existsSync(iosServicesFile)

/** Where the deep-link service has its links. Each of its own domains has a twin, for links on its pages. */
const linkDomains =
  extra.BRANCH_KEY && env.BRANCH_DOMAIN
    ? [
        ...new Set([
          env.BRANCH_DOMAIN,
          env.BRANCH_DOMAIN.replace(/^([^.]+)(\.(?:test-)?app\.link)$/, '$1-alternate$2'),
        ]),
      ]
    : []

// Two plugins write these, and the last one wins.
const cameraReasons = {
  cameraPermission: "Quorvel uses the camera for vehicle photos and to read your device's barcode.",
  // Also without a messenger: the store wants a reason from whoever has the call in the application.
  microphonePermission: 'Quorvel lets you record a message for our support team.',
}

const NOTIFICATION_COLOR = '#1f69f2'

const config: ExpoConfig = {
  name: 'Quorvel',
  slug: 'quorvel',
  version: extra.APP_VERSION,
  scheme: 'quorvel',
  icon: './assets/icon.png',
  web: {bundler: 'metro', output: 'single', favicon: './assets/favicon.png'},
  ios: {
    bundleIdentifier: extra.APP_IDENTIFIER,
    buildNumber: extra.BUILD_NUMBER,
    supportsTablet: true,
    userInterfaceStyle: 'automatic',
    // It encrypts what it sends as every browser does, which the store need not be told more about.
    config: {usesNonExemptEncryption: false},
    entitlements: {
      'com.apple.developer.applesignin': ['Default'],
      // Xcode puts "production" in its place when it signs for the store.
      ...(hasFirebase && {'aps-environment': 'development'}),
    },
    infoPlist: {
      NSFaceIDUsageDescription: 'Quorvel uses Face ID to sign you in.',
      ...(hasFirebase && {UIBackgroundModes: ['remote-notification']}),
    },
    ...(linkDomains.length > 0 && {
      associatedDomains: linkDomains.map(domain => `applinks:${domain}`),
    }),
    ...(hasFirebase && {googleServicesFile: iosServicesFile}),
  },
  android: {
    package: extra.APP_IDENTIFIER,
    versionCode: Number(extra.BUILD_NUMBER),
    blockedPermissions: [
      'android.permission.RECORD_AUDIO',
      // To draw over other applications.
      'android.permission.SYSTEM_ALERT_WINDOW',
      // For exact alarms and "Do Not Disturb", which nothing here needs.
      'android.permission.SCHEDULE_EXACT_ALARM',
      'android.permission.ACCESS_NOTIFICATION_POLICY',
      // For advertising, which the libraries of Facebook and Firebase ask for.
      'com.google.android.gms.permission.AD_ID',
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
      'android.permission.ACCESS_ADSERVICES_CUSTOM_AUDIENCE',
    ],
    adaptiveIcon: {foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#1f69f2'},
    ...(linkDomains.length > 0 && {
      intentFilters: [
        {
          action: 'VIEW',
          autoVerify: true,
          category: ['BROWSABLE', 'DEFAULT'],
          data: linkDomains.map(host => ({scheme: 'https', host})),
        },
      ],
    }),
    ...(hasFirebase && {googleServicesFile: androidServicesFile}),
  },
  // A browser loads what two parts of the application share with the first of them, not before the first screen.
  experiments: {chunking: {mode: 'granular'}},
  runtimeVersion: {policy: 'appVersion'},
  // Whoever has the address of the updates could otherwise put any code into the application.
  updates:
    env.UPDATES_URL && env.UPDATES_CERTIFICATE
      ? {
          url: env.UPDATES_URL,
          codeSigningCertificate: env.UPDATES_CERTIFICATE,
          codeSigningMetadata: {keyid: 'main', alg: 'rsa-v1_5-sha256'},
        }
      : {enabled: false},
  plugins: [
    [
      'expo-splash-screen',
      {image: './assets/splash.png', imageWidth: 200, backgroundColor: '#1f69f2'},
    ],
    ['expo-camera', {...cameraReasons, recordAudioAndroid: false}],
    [
      'expo-location',
      {
        locationWhenInUsePermission:
          'Quorvel shows where you are on the map, beside your vehicles.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        // Nothing asks for it, but the store wants a reason from whoever has the call in the application.
        motionUsagePermission: 'Quorvel does not need to know how you move.',
        locationFullAccuracyPermission: false,
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Quorvel lets you pick a photo of your vehicle.',
        ...cameraReasons,
      },
    ],
    'react-native-map-link',
    [
      'expo-build-properties',
      {
        // The libraries of Firebase cannot be linked in any other way.
        ios: {useFrameworks: 'static'},
        // No release build has shown yet that nothing is left out which a package looks up by name.
        android: {enableMinifyInReleaseBuilds: false},
      },
    ],
    './native/withLinkedFirebase',
    './native/withoutAdvertisingId',
    ...given([hasFirebase], () => '@react-native-firebase/app'),
    ...given([hasFirebase], () => './native/withStartedFirebase'),
    ...given([hasFirebase], () => [
      '@react-native-firebase/messaging',
      {
        android: {
          notificationIcon: './assets/notification-icon.png',
          notificationColor: NOTIFICATION_COLOR,
        },
      },
    ]),
    ...given([extra.GOOGLE_CLIENT_ID], () => [
      '@react-native-google-signin/google-signin',
      {iosUrlScheme: extra.GOOGLE_CLIENT_ID?.split('.').reverse().join('.')},
    ]),
    [
      'react-native-maps',
      {
        androidGoogleMapsApiKey: extra.GOOGLE_API_KEY_ANDROID,
        iosGoogleMapsApiKey: extra.GOOGLE_API_KEY_IOS,
      },
    ],
    ...given([extra.FACEBOOK_APP_ID], () => [
      'react-native-fbsdk-next',
      {
        appID: extra.FACEBOOK_APP_ID,
        clientToken: env.FACEBOOK_CLIENT_TOKEN,
        displayName: 'Quorvel',
        scheme: `fb${extra.FACEBOOK_APP_ID}`,
        iosUserTrackingPermission:
          'Facebook only signs you in if you allow it. The other ways to sign in do not need it.',
      },
    ]),
    ...given([!extra.FACEBOOK_APP_ID], () => './native/withoutFacebook'),
    ...given([extra.INTERCOM_APP_ID], () => [
      '@intercom/intercom-react-native',
      {
        appId: extra.INTERCOM_APP_ID,
        androidApiKey: env.INTERCOM_ANDROID_API_KEY,
        iosApiKey: env.INTERCOM_IOS_API_KEY,
      },
    ]),
    ...given([extra.INTERCOM_APP_ID], () => './native/withMessengerPush'),
    ...given([extra.BRANCH_KEY], () => [
      '@config-plugins/react-native-branch',
      {
        apiKey: extra.BRANCH_KEY,
        iosAppDomain: env.BRANCH_DOMAIN,
        iosUniversalLinkDomains: linkDomains,
      },
    ]),
    ...given([extra.BUGSNAG_API_KEY], () => ['./native/withCrashReporter', extra.BUGSNAG_API_KEY]),
    // It would carry the session out of the phone, and where the cars have been.
    './native/withoutBackup',
    './native/withOwnTask',
    './native/withReleaseKey',
    './native/withUprightTablets',
    './native/withDarkNavigationBar',
    './native/withNewIntents',
    './native/withPickedPhoto',
    './native/withNewestSdk',
    ['./native/withNotificationResources', {color: NOTIFICATION_COLOR}],
  ],
  extra,
}

export default config
