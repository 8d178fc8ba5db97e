import {StyleSheet} from 'react-native'

import {Checkbox} from '@/components/Checkbox/Checkbox'
import {
  useBiometryName,
  useIsBiometricSensorAvailable,
} from '@/state/biometrics/useBiometricMetadata'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

interface BiometricSetupCheckboxProps {
  isChecked: boolean
  onChange: (isChecked: boolean) => void
}

/** Offers to set up the phone's sensor after the sign-in. Hidden when the phone is already enrolled for an
 * account, because it can only serve one. */
export function BiometricSetupCheckbox({isChecked, onChange}: BiometricSetupCheckboxProps) {
  const name = useBiometryName()
  const isAvailable = useIsBiometricSensorAvailable()
  const isEnrolled = useSelector((state: RootState) => Boolean(state.biometricAuthentication.data))
  if (!isAvailable || isEnrolled) return null
  return (
    <Checkbox
      label={`Set up ${name}`}
      isChecked={isChecked}
      onPress={() => onChange(!isChecked)}
      style={styles.checkbox}
    />
  )
}

const styles = StyleSheet.create({
  checkbox: {alignSelf: 'flex-end', marginTop: -10, paddingLeft: 20},
})
