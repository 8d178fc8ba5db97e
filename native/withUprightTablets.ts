import {AndroidConfig, type ConfigPlugin, withAndroidManifest} from 'expo/config-plugins'

const {getMainApplicationOrThrow} = AndroidConfig.Manifest

/** Android 16 turns the application on large screens, also while a screen asks to stay upright. Applications for its
 * successor can no longer prevent that. */
const withUprightTablets: ConfigPlugin = before =>
  withAndroidManifest(before, mod => {
    const property = {
      'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
      'android:value': 'true',
    }
    Object.assign(getMainApplicationOrThrow(mod.modResults), {property: [{$: property}]})
    return mod
  })

export default withUprightTablets
