import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {useAnimatedCheckedValue} from '@/components/AnimatedCheckedValue/AnimatedCheckedValueProvider'
import {withAnimatedCheckedValue} from '@/components/AnimatedCheckedValue/withAnimatedCheckedValue'
import {Page} from '@/components/Layout/Page'
import {RadioButton} from '@/components/RadioButton/RadioButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {biometrics} from '@/platform/biometrics/biometrics'
import {Logger} from '@/platform/logger/Logger'
import {deletePublicKey, resetBma} from '@/state/biometricAuthentication/actions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {BiometricIntroduction} from '../biometrics/BiometricIntroduction'
import {useBiometricEnrolment} from '../biometrics/useBiometricEnrolment'
import {useBiometricTopBarTitle} from '../biometrics/useBiometricTopBarTitle'

/** Switches the sign-in with the phone's sensor on or off for the account. */
const BiometricSettings: NavigationComponent = () => {
  const dispatch = useDispatch()
  const [, setIsEnabled] = useAnimatedCheckedValue()
  const isEnrolled = useSelector(
    ({biometricAuthentication, user}: RootState) =>
      biometricAuthentication.data !== null && biometricAuthentication.data === user.data?.email,
  )
  const {enrol} = useBiometricEnrolment({onFailure: () => setIsEnabled(isEnrolled)})
  useBiometricTopBarTitle()
  useEffect(() => setIsEnabled(isEnrolled), [isEnrolled, setIsEnabled])

  async function disable() {
    await biometrics.deleteKeys()
    // Also reset when the service cannot be reached: the phone's key is gone, so the sign-in would fail.
    dispatch(resetBma())
    dispatch(deletePublicKey())
  }

  return (
    <Page contentContainerStyle={styles.column}>
      <BiometricIntroduction />
      <View style={styles.choices}>
        <RadioButton label="Enable" value={true} onPress={enrol} />
        <RadioButton
          label="Disable"
          value={false}
          onPress={() => void disable().catch(Logger.error)}
        />
      </View>
    </Page>
  )
}
// It is wrapped before the registry could name it.
BiometricSettings.displayName = 'BiometricAuthenticationScreen'

export const BiometricAuthenticationScreen = withAnimatedCheckedValue(BiometricSettings)

const styles = StyleSheet.create({
  column: {paddingHorizontal: 15, paddingBottom: 30},
  choices: {flexDirection: 'row', justifyContent: 'center', gap: 30},
})
