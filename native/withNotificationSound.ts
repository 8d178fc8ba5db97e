import {copyFileSync, mkdirSync} from 'node:fs'
import {join} from 'node:path'
import {type ConfigPlugin, withDangerousMod} from 'expo/config-plugins'

/** The sound that Android's notification channel names. */
const withNotificationSound: ConfigPlugin = before =>
  withDangerousMod(before, [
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

export default withNotificationSound
