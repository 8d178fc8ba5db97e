import {type ConfigPlugin, withProjectBuildGradle} from 'expo/config-plugins'

const setting = `
subprojects { project ->
  project.plugins.withId('com.android.library') {
    project.androidComponents.finalizeDsl { library ->
      if (library.compileSdk != null && library.compileSdk < rootProject.ext.compileSdkVersion) {
        library.compileSdk = rootProject.ext.compileSdkVersion
      }
    }
  }
}
`

/** Some packages name an older SDK than the libraries that they are compiled with demand, which ends the build. */
const withNewestSdk: ConfigPlugin = before =>
  withProjectBuildGradle(before, mod => {
    const {contents} = mod.modResults
    if (!contents.includes(setting)) mod.modResults.contents = contents + setting
    return mod
  })

export default withNewestSdk
