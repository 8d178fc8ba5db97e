import {AndroidConfig, type ConfigPlugin, withAndroidManifest} from 'expo/config-plugins'

const {getMainActivityOrThrow} = AndroidConfig.Manifest

/** Up to Android 10, any application can put its pages into the task of another one, where they pass for that one's own,
 * unless this has no name. */
const withOwnTask: ConfigPlugin = before =>
  withAndroidManifest(before, mod => {
    getMainActivityOrThrow(mod.modResults).$['android:taskAffinity'] = ''
    return mod
  })

export default withOwnTask
