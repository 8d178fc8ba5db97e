import {AndroidConfig, type ConfigPlugin, withAndroidStyles} from 'expo/config-plugins'

const {assignStylesValue, getAppThemeGroup} = AndroidConfig.Styles

const values = [
  {name: 'android:enforceNavigationBarContrast', targetApi: '29'},
  {name: 'android:windowLightNavigationBar', targetApi: '27'},
]

/** The application paints the bar with Android's three buttons dark. In the light mode, Android would lay light grey
 * over it, and make the buttons dark. */
const withDarkNavigationBar: ConfigPlugin = before =>
  withAndroidStyles(before, mod => {
    for (const value of values) {
      mod.modResults = assignStylesValue(mod.modResults, {
        ...value,
        add: true,
        value: 'false',
        parent: getAppThemeGroup(),
      })
    }
    return mod
  })

export default withDarkNavigationBar
