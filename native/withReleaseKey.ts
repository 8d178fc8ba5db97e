import {type ConfigPlugin, withAppBuildGradle} from 'expo/config-plugins'

const setting = `
def folder = rootDir.parentFile
def settings = new groovy.json.JsonSlurper().parseText(
    ["node", "--env-file-if-exists=.env.local", "--print", "JSON.stringify(process.env)"].execute(null, folder).text
)
if (settings.ANDROID_KEYSTORE) {
    android.signingConfigs {
        release {
            storeFile folder.toPath().resolve(settings.ANDROID_KEYSTORE).toFile()
            storePassword settings.ANDROID_KEYSTORE_PASSWORD
            keyAlias settings.ANDROID_KEY_ALIAS
            keyPassword settings.ANDROID_KEYSTORE_PASSWORD
        }
    }
    android.buildTypes.release.signingConfig = android.signingConfigs.release
}
`

/** Has a release signed with the key that the settings name. They are read during the build, so that the password is not
 * copied into the project. */
const withReleaseKey: ConfigPlugin = before =>
  withAppBuildGradle(before, mod => {
    const {contents} = mod.modResults
    if (!contents.includes(setting)) mod.modResults.contents = contents + setting
    return mod
  })

export default withReleaseKey
