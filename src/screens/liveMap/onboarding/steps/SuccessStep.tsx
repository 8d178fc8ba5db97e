import {StyleSheet} from 'react-native'

import {Button} from '@/components/Button/Button'
import {ActivationGradient} from '@/components/Gradient/ActivationGradient'
import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {WorkingDevice} from './pictures'
import {PictureBox, Step, Title} from './Step'

interface SuccessStepProps {
  isBusy: boolean
  onDone: () => void
}

export function SuccessStep({isBusy, onDone}: SuccessStepProps) {
  const theme = useTheme()
  return (
    <Step
      background={
        <ActivationGradient
          colors={[
            theme['surface/activation/top-success'],
            theme['surface/activation/bottom-success'],
          ]}
        />
      }
      callToAction={
        <Button loading={isBusy} onPress={onDone}>
          Done
        </Button>
      }
    >
      <PictureBox>
        <WorkingDevice />
      </PictureBox>
      <Title>Good News!</Title>
      <Text style={styles.subtitle}>
        {'We have begun receiving\ncommunication from the device!'}
      </Text>
      <Text style={styles.text}>
        Calibration will automatically improve during the next 24-48 hours. The more you drive, the
        smarter Quorvel gets!
      </Text>
      <Text style={styles.promise}>You’re going to love Quorvel!</Text>
    </Step>
  )
}

const styles = StyleSheet.create({
  promise: {
    marginTop: 'auto',
    fontFamily: fonts.helveticaNowBold,
    fontSize: 18,
    textAlign: 'center',
  },
  subtitle: {fontFamily: fonts.helveticaNowBold, fontSize: 16, lineHeight: 22, textAlign: 'center'},
  text: {lineHeight: 20, textAlign: 'center'},
})
