/*
 * Collects the optional details of a vehicle that has just been added and leads on to the next
 * step. The form holds the texts, the odometer reading and the chosen photo, while a separate flag
 * records whether the user has turned to a picture at all. Next submits the form, whereas Skip
 * goes straight to the next step without submitting. Both ways end in openNextStep, which takes
 * the push command to use.
 */
import {useState} from 'react'

import {Button} from '@/components/Button/Button'
import {FormField} from '@/components/Form/FormField'
import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {IntegerInput} from '@/components/NumberInput/IntegerInput'
import {useTopBarTitle} from '@/components/TopBarButton/useTopBarTitle'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {nameByModel} from '@/state/vehicles/shapeVehicle'
import {fonts} from '@/themes/fontFamilies'

import {openEmblemBuilder} from '../../emblem/openEmblemBuilder'
import {DimmingLoadingView} from '../../photo/DimmingLoadingView'
import {useVehiclePhoto} from '../../photo/useVehiclePhoto'
import {VehicleTextField} from '../../VehicleTextField'
import {AddVehiclePage} from '../AddVehiclePage'
import {PictureChoice} from './PictureChoice'
import {useNewVehicleForm} from './useNewVehicleForm'
import {useNextStep} from './useNextStep'

/**
 * Ties the button in the navigation options to its press handler in the component; both must use
 * this id or Skip does nothing.
 */
const SKIP = 'AddVehicleDetailsScreenSkipButton'

/** Asks for the name, picture and other details of a new vehicle, all of which are optional. */
export const AddVehicleDetailsScreen: NavigationComponent = () => {
  const vehicleId = useGlobalNavigationProps('AddVehicleDetailsScreen', 'vehicleId')
  // Set by a photo as well as by the emblem builder, and not reset on this screen. It is declared
  // before useNextStep, which receives it.
  const [hasChosenPicture, setHasChosenPicture] = useState(false)
  const openNextStep = useNextStep(vehicleId, {hasChosenPicture})
  const {form, units} = useNewVehicleForm(vehicleId, () => openNextStep(ForwardNavigation.push))
  useBusyOverlay(form.isSubmitting)
  // The vehicle may not be in the store, in which case nameByModel gets undefined.
  const model = useSelector((state: RootState) =>
    nameByModel(getVehicleByVehicleId(state, {vehicleId})?._document.model),
  )
  useTopBarTitle(model)
  // Bypasses the form, so whatever has been typed is not submitted.
  useTopBarButtonPress(SKIP, () => openNextStep(ThrottleNavigation.push))

  // The callback gets the selected image. The form keeps it for submitting, and PictureChoice
  // shows it from there in place of the emblem.
  const {takePhoto, choosePhoto, isPicking} = useVehiclePhoto(vehicleId, chosen => {
    form.setValue('photo', chosen)
    setHasChosenPicture(true)
  })
  // Opening the builder already counts as choosing a picture, whatever the user does in it. The
  // photo is cleared in the callback given to the builder, because a photo in the form would keep
  // covering the emblem.
  function customizeEmblem() {
    setHasChosenPicture(true)
    openEmblemBuilder(vehicleId, () => form.setValue('photo', null))
  }

  return (
    <>
      <AddVehiclePage>
        <PictureChoice
          vehicleId={vehicleId}
          photo={form.values.photo}
          onCustomize={customizeEmblem}
          onTakePhoto={takePhoto}
          onChoosePhoto={() => void choosePhoto()}
        />
        <VehicleTextField {...form.input('nickName')} label="Nickname" />
        <VehicleTextField {...form.input('licensePlate')} label="License Plate" />
        <FormField label={`Odometer Reading (${units.toPreferredUnit('miles')})`}>
          <IntegerInput
            {...form.input('odometer')}
            accessibilityLabel="Odometer Reading"
            placeholder="Odometer Reading"
          />
        </FormField>
        <Button onPress={form.submit} style={{marginTop: 10}}>
          Next
        </Button>
      </AddVehiclePage>
      {isPicking && <DimmingLoadingView />}
    </>
  )
}
// The top bar has no back button, so Skip is the only button there, next to Next at the end of the
// form.
AddVehicleDetailsScreen.navigationOptions = {
  topBar: {
    subtitle: {text: 'Add More Details About Your Vehicle'},
    backButton: {visible: false},
    rightButtons: [{id: SKIP, text: 'Skip', fontFamily: fonts.helveticaNowRegular}],
  },
}
