import {StyleSheet, View} from 'react-native'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {Button} from '@/components/Button/Button'
import {TextButton} from '@/components/Button/TextButton'
import {sign} from '@/platform/accessibility/sign'
import type {ProvisioningStep} from '@/state/vehicles/vehicleDocument'
import {useTheme} from '@/themes/useTheme'

import type {Instruction} from './instructions'
import {PictureBox, Step, Title} from './Step'

interface InstructionStepProps {
  instruction: Instruction
  isBusy: boolean
  moveTo: (step: ProvisioningStep) => void
}

export function InstructionStep({instruction, isBusy, moveTo}: InstructionStepProps) {
  const theme = useTheme()
  const {
    back,
    background,
    button,
    information,
    isDrive,
    isImpatient,
    later,
    next,
    part,
    picture,
    title,
  } = instruction
  return (
    <Step
      background={background}
      onBack={back && (() => moveTo(back))}
      callToAction={
        <>
          <Button
            aria-label={button}
            aria-busy={isBusy}
            loading={isBusy && !isImpatient}
            onPress={() => moveTo(next)}
            style={isDrive && {backgroundColor: theme['generic/green']}}
          >
            {isBusy ? <ActivityIndicator aria-hidden color={theme['generic/white']} /> : button}
          </Button>
          {later && <TextButton onPress={() => moveTo(later)}>I'll drive later</TextButton>}
        </>
      }
    >
      <PictureBox>{picture}</PictureBox>
      {part && <Progress part={part} />}
      <Title>{title}</Title>
      {information}
    </Step>
  )
}

function Progress({part}: {part: number}) {
  const theme = useTheme()
  return (
    <View {...sign(`Part ${part} of 3`)} style={styles.bars}>
      {[1, 2, 3].map(each => (
        <View
          key={each}
          style={[
            styles.bar,
            {backgroundColor: theme[each === part ? 'text/interactive' : 'border/primary']},
          ]}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  bars: {flexDirection: 'row', justifyContent: 'center', gap: 10},
  bar: {width: 64, height: 5, borderRadius: 2.5},
})
