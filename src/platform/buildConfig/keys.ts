/** The settings of a build. Each is read from the environment variable `EXPO_PUBLIC_` + key. */
export const serviceKeys = [
  'API_URL',
  'APP_ID',
  'APP_IDENTIFIER',
  'APP_VERSION',
  'BUILD_NUMBER',
  'QUORVEL_WEB_URL',
  'MY_QUORVEL_URL',
  'SORRY_APP_URL',
  'BASE_MAP_URL',
  'PLACE_SEARCH_URL',
  'ROADSIDE_ASSISTANCE_TEL',
  'APPLE_SIGNIN_SERVICE_ID',
  'APPLE_SIGNIN_REDIRECT_URI',
  'GOOGLE_CLIENT_ID',
  'GOOGLE_WEB_CLIENT_ID',
  'GOOGLE_API_KEY_IOS',
  'GOOGLE_API_KEY_ANDROID',
  'GOOGLE_API_KEY_WEB_SERVICES',
  'APP_STORE_URL',
  'APP_STORE_ID',
  'PLAY_STORE_URL',
  'APP_CENTER_URL',
  'APP_CENTER_OWNER_NAME',
  'APP_CENTER_APP_NAME_IOS',
  'APP_CENTER_APP_NAME_ANDROID',
] as const

/** Keys of the services that a build may be connected to. Without its key a service stays off. */
export const vendorKeys = [
  'BUGSNAG_API_KEY',
  'BRANCH_KEY',
  'INTERCOM_APP_ID',
  'FACEBOOK_APP_ID',
] as const
