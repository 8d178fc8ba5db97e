import {AndroidConfig, type ConfigPlugin, withAndroidManifest} from 'expo/config-plugins'

const {ensureToolsAvailable, getMainApplicationOrThrow} = AndroidConfig.Manifest

/** Android cannot build the application when a library of it asks for backups and the application for none, unless it
 * is told whose word counts. */
const withoutBackup: ConfigPlugin = before =>
  withAndroidManifest({...before, android: {...before.android, allowBackup: false}}, mod => {
    mod.modResults = ensureToolsAvailable(mod.modResults)
    const {$: attributes} = getMainApplicationOrThrow(mod.modResults)
    attributes['tools:replace'] = 'android:allowBackup'
    return mod
  })

export default withoutBackup
