import {type ConfigPlugin, withPodfile} from 'expo/config-plugins'

const LEFT_OUT = ['expo-tracking-transparency', 'react-native-fbsdk-next']

/** Only Facebook asks whether it may track the user, and the store wants a reason from whoever can ask that. What starts
 * Facebook together with the application is left out as well. */
const withoutFacebook: ConfigPlugin = before =>
  withPodfile(before, mod => {
    mod.modResults.contents = mod.modResults.contents.replace(
      /use_expo_modules!$/m,
      `use_expo_modules!(exclude: ['${LEFT_OUT.join("', '")}'])`,
    )
    return mod
  })

export default withoutFacebook
