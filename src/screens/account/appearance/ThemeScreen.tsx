import {isEqual} from 'es-toolkit'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {Page} from '@/components/Layout/Page'
import {Text} from '@/components/Text/Text'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {getDeviceKindName} from '@/platform/device/deviceKindName'
import {isAndroid} from '@/platform/device/operatingSystem'
import {showAlert} from '@/platform/dialogs/dialogs'
import {DEFAULT_PATH, reconstruct} from '@/state/router/actions'
import {setPreference, type ThemePreference} from '@/state/theme/actions'
import {selectThemePreference} from '@/state/theme/selectors'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {AppThemePreviewButton} from './AppThemePreviewButton'

const choices = [
  {label: 'Light', appearance: 'light', colorScheme: 'light'},
  {label: 'Dark', appearance: 'dark', colorScheme: 'dark'},
  {label: 'System', appearance: 'system', colorScheme: null},
] as const

/** Switches between the light and the dark theme, or follows the system. */
export const ThemeScreen: NavigationComponent = () => {
  const theme = useTheme()
  const preference = useSelector(selectThemePreference)
  const choose = useThemeChoice()
  return (
    <Page contentContainerStyle={styles.page}>
      <Text style={styles.text}>
        Choose if you prefer the appearance to be light, dark, or follow your {getDeviceKindName()}
        ʼs system settings.
      </Text>
      <View style={styles.choices}>
        {choices.map(({label, appearance, colorScheme}) => {
          const value: ThemePreference = {name: 'quorvel', colorScheme}
          return (
            <AppThemePreviewButton
              key={label}
              label={label}
              appearance={appearance}
              isSelected={isEqual(value, preference)}
              onPress={() => choose(value)}
            />
          )
        })}
      </View>
      {isAndroid() && (
        <Text style={[styles.text, {fontSize: 12, color: theme['text/body-2']}]}>
          For the best experience, we highly recommend matching this app to your{' '}
          {getDeviceKindName()}’s system settings.
        </Text>
      )}
    </Page>
  )
}
ThemeScreen.navigationOptions = {topBar: {title: {text: 'App Appearance'}}}

/** Android's system bars change their colours only when they are created again, together with all screens. */
function useThemeChoice() {
  const dispatch = useDispatch()
  const current = useSelector(selectThemePreference)
  return (value: ThemePreference) => {
    if (!isAndroid()) {
      dispatch(setPreference(value))
      return
    }
    if (isEqual(value, current)) return
    showAlert('Are you sure?', 'Applying a different theme reboots the app.', [
      {text: 'Cancel', style: 'cancel'},
      {
        text: 'Continue',
        onPress() {
          dispatch(setPreference(value))
          dispatch(reconstruct(DEFAULT_PATH))
        },
      },
    ])
  }
}

const styles = StyleSheet.create({
  // The previews need the full width of a small phone.
  page: {alignItems: 'center', paddingVertical: 20, gap: 25},
  text: {maxWidth: 440, paddingHorizontal: 20, lineHeight: 20, textAlign: 'center'},
  choices: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 500,
  },
})
