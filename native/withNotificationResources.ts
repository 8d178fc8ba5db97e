import {copyFileSync, mkdirSync} from 'node:fs'
import {dirname, join} from 'node:path'
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidColors,
  withDangerousMod,
} from 'expo/config-plugins'

const files = {
  'raw/quorvel.wav': 'quorvel.wav',
  // 24 points wide, in the pixels of the sharpest screens.
  'drawable-xxxhdpi/notification_icon.png': 'notification-icon.png',
}

/** What Android's notifications name: the sound of their channel, and the icon with its colour, which the plugin of
 * the push messages only refers to. */
const withNotificationResources: ConfigPlugin<{color: string}> = (before, {color}) =>
  withDangerousMod(
    withAndroidColors(before, mod => {
      mod.modResults = AndroidConfig.Colors.assignColorValue(mod.modResults, {
        name: 'notification_icon_color',
        value: color,
      })
      return mod
    }),
    [
      'android',
      mod => {
        const {platformProjectRoot, projectRoot} = mod.modRequest
        for (const [resource, asset] of Object.entries(files)) {
          const path = join(platformProjectRoot, 'app/src/main/res', resource)
          mkdirSync(dirname(path), {recursive: true})
          copyFileSync(join(projectRoot, 'assets', asset), path)
        }
        return mod
      },
    ],
  )

export default withNotificationResources
