import {isEqual} from 'es-toolkit'
import {useRef, useState} from 'react'
import {useSelector} from 'react-redux'

import {Button} from '@/components/Button/Button'
import {FormField} from '@/components/Form/FormField'
import {useForm} from '@/components/Form/useForm'
import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {IntegerInput} from '@/components/NumberInput/IntegerInput'
import {useTopBarTitle} from '@/components/TopBarButton/useTopBarTitle'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {now} from '@/platform/clock/clock'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {RootState} from '@/state/rootReducer'
import {PATCH_VEHICLE, patchVehicle, updateVehicleImage} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {nameByModel} from '@/state/vehicles/shapeVehicle'
import {fonts} from '@/themes/fontFamilies'

import {openEmblemBuilder} from '../../emblem/openEmblemBuilder'
import {DimmingLoadingView} from '../../photo/DimmingLoadingView'
import {useVehiclePhoto} from '../../photo/useVehiclePhoto'
import {useVehicleSave} from '../../useVehicleSave'
import {VehicleTextField} from '../../VehicleTextField'
import {AddVehiclePage} from '../AddVehiclePage'
import {PictureChoice} from './PictureChoice'
import {noDetails, toInstructions, type VehicleDetails} from './toInstructions'
import {useNextStep} from './useNextStep'

const SKIP = 'AddVehicleDetailsScreenSkipButton'

interface Entered {
  details: VehicleDetails
  photo: string | null
}

/** Gives a new vehicle its name and its looks, all of which can wait. */
export const AddVehicleDetailsScreen: NavigationComponent = () => {
  const vehicleId = useGlobalNavigationProps('AddVehicleDetailsScreen', 'vehicleId')
  const {fromPreferredDistance: toMiles} = usePreferredUnits()
  const [photo, setPhoto] = useState<string | null>(null)
  const [hasChosenPicture, setHasChosenPicture] = useState(false)
  const openNextStep = useNextStep(vehicleId, {hasChosenPicture})
  const model = useSelector((state: RootState) =>
    nameByModel(getVehicleByVehicleId(state, {vehicleId})?._document.model),
  )
  useTopBarTitle(model)
  useTopBarButtonPress(SKIP, () => openNextStep(ThrottleNavigation.push))

  const {takePhoto, choosePhoto, isPicking} = useVehiclePhoto(chosen => {
    setPhoto(chosen)
    setHasChosenPicture(true)
  })
  function customizeEmblem() {
    setHasChosenPicture(true)
    openEmblemBuilder(vehicleId, () => setPhoto(null))
  }

  // What the service has already is not sent again when the rest has failed.
  const sent = useRef<Entered>({details: noDetails, photo: null})
  const arrived = useRef<Entered>({details: noDetails, photo: null})
  const save = useVehicleSave(vehicleId, {
    onArrive({type}) {
      const part = type === PATCH_VEHICLE ? 'details' : 'photo'
      arrived.current = {...arrived.current, [part]: sent.current[part]}
    },
    onSuccess() {
      openNextStep(ForwardNavigation.push)
      form.finishSubmitting()
    },
    onError() {
      form.finishSubmitting()
      showAlert('Sorry', 'Unable to update vehicle information. Please try again.')
    },
  })
  const form = useForm({
    initialValues: noDetails,
    fields: {
      nickName: {next: 'licensePlate'},
      licensePlate: {next: 'odometer'},
      odometer: {submits: true},
    },
    onSubmit(details) {
      const {details: known, photo: knownPhoto} = arrived.current
      const reading = {toMiles, time: new Date(now())}
      sent.current = {details, photo}
      save(
        isEqual(details, known)
          ? null
          : patchVehicle({vehicleId, instructions: toInstructions(details, known, reading)}),
        photo === null || photo === knownPhoto
          ? null
          : updateVehicleImage({vehicleId, image: photo}),
      )
    },
  })
  useBusyOverlay(form.isSubmitting)

  return (
    <>
      <AddVehiclePage>
        <PictureChoice
          vehicleId={vehicleId}
          photo={photo}
          onCustomize={customizeEmblem}
          onTakePhoto={takePhoto}
          onChoosePhoto={() => void choosePhoto()}
        />
        <VehicleTextField {...form.input('nickName')} label="Nickname" />
        <VehicleTextField {...form.input('licensePlate')} label="License Plate" />
        <FormField label="Odometer Reading">
          <IntegerInput
            {...form.input('odometer')}
            accessibilityLabel="Odometer Reading"
            placeholder="Odometer Reading"
          />
        </FormField>
        <Button loading={form.isSubmitting} onPress={form.submit} style={{marginTop: 10}}>
          Next
        </Button>
      </AddVehiclePage>
      {isPicking && <DimmingLoadingView />}
    </>
  )
}
AddVehicleDetailsScreen.displayName = 'AddVehicleDetailsScreen'
AddVehicleDetailsScreen.navigationOptions = {
  topBar: {
    subtitle: {text: 'Add More Details About Your Vehicle'},
    backButton: {visible: false},
    rightButtons: [{id: SKIP, text: 'Skip', fontFamily: fonts.helveticaNowRegular}],
  },
}
