import {StyleSheet} from 'react-native'

import {Button} from '@/components/Button/Button'
import {TextButton} from '@/components/Button/TextButton'
import {useRequestForm} from '@/components/Form/useRequestForm'
import {LearnMoreLink} from '@/components/Link/LearnMoreLink'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {showAlert} from '@/platform/dialogs/dialogs'
import type {ErrorEntry} from '@/state/requests/createSlice'
import {createVehicle} from '@/state/vehicles/actions'
import {nameByModel} from '@/state/vehicles/shapeVehicle'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {VIN_LENGTH} from './normalizeVin'
import {useVinDecoding} from './useVinDecoding'
import {VinInput} from './VinInput'
import {VinMessage} from './VinMessage'

interface AddVehicleFormProps {
  /** Called with the id of the new vehicle, or with the VIN if the user has to enter the model. */
  onSubmitSuccess: (result: {id: string} | {vin: string}) => void
  onSubmitError: (error: ErrorEntry) => void
}

/** Creates a vehicle by its VIN. */
export function AddVehicleForm({onSubmitError, onSubmitSuccess}: AddVehicleFormProps) {
  const theme = useTheme()
  const form = useRequestForm({
    initialValues: {vin: ''},
    toRequest({vin}) {
      const {bodyType, model, standardEngine} = match!
      return createVehicle({bodyType, model, standardEngine, vin})
    },
    onSuccess: ({data}) => onSubmitSuccess({id: data._id}),
    onError: onSubmitError,
  })
  const {vin} = form.values
  const {match, isRegistered, isDecoding, decodeAnew} = useVinDecoding(vin)
  const isBusy = isDecoding || form.isSubmitting
  const canSubmit = vin.length === VIN_LENGTH && !isRegistered

  function submit() {
    if (match) form.submit()
    else {
      showAlert(
        `Please verify ${vin}`,
        'Before continuing, make certain the VIN has been entered properly.',
        [
          {text: 'Cancel', style: 'cancel'},
          {text: 'Continue', onPress: () => onSubmitSuccess({vin})},
        ],
      )
    }
  }

  return (
    <>
      <Text role="heading" style={styles.title}>
        Enter your VIN
      </Text>
      <Text style={styles.copy}>
        We will use this information to synchronize device data with your vehicle.
      </Text>
      <VinMessage color={theme['generic/red']}>
        {isRegistered && 'Vehicle already registered'}
      </VinMessage>
      <VinMessage color={theme['generic/green']}>
        {match && `Match Found: ${nameByModel(match.model)}`}
      </VinMessage>
      <VinInput
        value={vin}
        onChange={next => {
          form.setValue('vin', next)
          decodeAnew(next)
        }}
        editable={!form.isSubmitting}
        onSubmitEditing={() => canSubmit && !isBusy && submit()}
      />
      <TextButton onPress={openVinHelp} style={styles.locate}>
        Locate your VIN
      </TextButton>
      <Button disabled={!canSubmit} loading={isBusy} onPress={submit}>
        Next
      </Button>
      <LearnMoreLink url="/en/articles/4403413" style={styles.learnMore}>
        How your VIN is used
      </LearnMoreLink>
    </>
  )
}

const openVinHelp = () =>
  ThrottleNavigation.showModal({
    stack: {id: 'HowToFindYourVINStack', children: [screen('HowToFindYourVINScreen')]},
  })

const styles = StyleSheet.create({
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 22, textAlign: 'center'},
  copy: {marginTop: 10, marginBottom: 20, lineHeight: 20, textAlign: 'center'},
  locate: {alignSelf: 'flex-end', marginVertical: 15},
  learnMore: {marginTop: 20},
})
