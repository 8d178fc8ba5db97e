import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {useBiometryName} from '@/state/biometrics/useBiometricMetadata'

import {BiometryIcon} from './BiometryIcon'

/** Explains the sign-in with the phone's sensor. */
export function BiometricIntroduction() {
  const name = useBiometryName()
  return (
    <View style={styles.introduction}>
      <BiometryIcon size="picture" />
      <Text role="heading" style={styles.title}>
        Sign in with {name}
      </Text>
      <Text style={styles.text}>
        Enabling {name} will give you faster access to your information.{'\n\n'}We don't recommend
        using this feature if you share your device.
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  introduction: {alignItems: 'center', paddingVertical: 40},
  title: {marginTop: 40, marginBottom: 15, fontSize: 22, textAlign: 'center'},
  text: {maxWidth: 320, lineHeight: 20, textAlign: 'center'},
})
