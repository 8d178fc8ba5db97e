import type {ExpoConfig} from 'expo/config'

const PREFIX = 'EXPO_PUBLIC_'

/** What the application is told at build time: every environment value with the prefix, without it. */
const extra: Record<string, string> = {
  APP_ID: 'quorvel',
  APP_IDENTIFIER: 'com.pennacove.quorvel.dev',
}
for (const [name, value] of Object.entries(process.env)) {
  if (name.startsWith(PREFIX) && value) extra[name.slice(PREFIX.length)] = value
}

const config: ExpoConfig = {
  name: 'Quorvel',
  slug: 'quorvel',
  version: '1.0.0',
  scheme: 'quorvel',
  web: {bundler: 'metro', output: 'single'},
  extra,
}

export default config
