import {type ConfigPlugin, withPodfile} from 'expo/config-plugins'

const LEFT_OUT = ['expo-tracking-transparency', 'react-native-fbsdk-next']

/** Only Facebook wants to know whether it may track the user: the store asks for a reason where an application can put
 * that question. And its library would start with the application, which it does not know. */
const withoutFacebook: ConfigPlugin = before =>
  withPodfile(before, mod => {
    mod.modResults.contents = mod.modResults.contents.replace(
      /use_expo_modules!$/m,
      `use_expo_modules!(exclude: ['${LEFT_OUT.join("', '")}'])`,
    )
    return mod
  })

export default withoutFacebook
