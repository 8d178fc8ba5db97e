import {StyleSheet, View} from 'react-native'
import {useStore} from 'react-redux'

import {Button} from '@/components/Button/Button'
import {Page} from '@/components/Layout/Page'
import {logOutButton, useLogOutButton} from '@/components/TopBarButton/logOutButton'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {useClose} from '@/navigation/commands/useClose'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import type {RootState} from '@/state/rootReducer'
import {selectVehicles} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'

import {BiometricIntroduction} from './biometrics/BiometricIntroduction'
import {useBiometricEnrolment} from './biometrics/useBiometricEnrolment'
import {useBiometricTopBarTitle} from './biometrics/useBiometricTopBarTitle'

/** After a sign-in, offers to use the phone's sensor from now on. */
export const BiometricAuthenticationOnboardScreen: NavigationComponent = () => {
  const theme = useTheme()
  const store = useStore<RootState>()
  const componentId = useHostComponentId()
  const close = useClose('modal')
  useBiometricTopBarTitle()
  useLogOutButton()

  function finish() {
    const hasVehicles = Object.keys(selectVehicles(store.getState()) ?? {}).length > 0
    if (hasVehicles) close()
    else {
      const screens = [screen('AuthenticationScreen'), screen('NoVehiclesScreen')]
      void ForwardNavigation.setStackRoot(componentId, screens)
    }
  }
  const {isLoading, enrol} = useBiometricEnrolment({onSuccess: finish})

  return (
    <Page contentContainerStyle={styles.column}>
      <BiometricIntroduction />
      <View style={styles.buttons}>
        <Button loading={isLoading} onPress={enrol}>
          Enable
        </Button>
        <Button
          onPress={finish}
          style={{
            backgroundColor: 'transparent',
            borderWidth: 1,
            borderColor: theme['button/secondary'],
            color: theme['button/secondary-text'],
          }}
        >
          Not Now
        </Button>
      </View>
    </Page>
  )
}
BiometricAuthenticationOnboardScreen.navigationOptions = {topBar: {leftButtons: [logOutButton]}}

const styles = StyleSheet.create({
  column: {flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: 15, paddingBottom: 20},
  buttons: {alignSelf: 'center', width: '100%', maxWidth: 300, gap: 15},
})
