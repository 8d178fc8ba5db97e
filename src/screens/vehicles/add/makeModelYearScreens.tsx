import {number, object, string} from 'yup'

import {Button} from '@/components/Button/Button'
import {FormField} from '@/components/Form/FormField'
import {useRequestForm} from '@/components/Form/useRequestForm'
import {IntegerInput} from '@/components/NumberInput/IntegerInput'
import {Text} from '@/components/Text/Text'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {createVehicle} from '@/state/vehicles/actions'

import {VehicleTextField} from '../VehicleTextField'
import {AddVehiclePage} from './AddVehiclePage'
import {useNewVehicleOpener} from './useNewVehicleOpener'

const schema = object({
  make: string().trim().required('Required'),
  model: string().trim().required('Required'),
  // The message for an empty field.
  year: number().typeError('Required').required('Required'),
})

interface MakeModelYear {
  make: string
  model: string
  year: number | ''
}

const initialValues: MakeModelYear = {make: '', model: '', year: ''}

/** The form for a vehicle whose VIN gives no model. */
function MakeModelYearForm() {
  const vin = useGlobalNavigationProps('AddVehicleMakeModelYearScreen', 'vin')
  const handOver = useNewVehicleOpener()
  const form = useRequestForm({
    initialValues,
    schema,
    fields: {
      make: {next: 'model', trim: 'whenLeft', checkedWhenLeft: true},
      model: {next: 'year', trim: 'whenLeft', checkedWhenLeft: true},
      year: {submits: true, checkedWhenLeft: true},
    },
    toRequest: ({make, model, year}) =>
      createVehicle({model: {make, name: model, year: Number(year)}, vin, vinNotDecodable: true}),
    onSuccess: ({data}) => handOver(data._id),
    onError: () => showAlert('Sorry', 'Unable to create vehicle. Please try again.'),
  })

  return (
    <>
      <Text style={{marginBottom: 20, lineHeight: 20, textAlign: 'center'}}>
        Enter the make, model, and year of your vehicle.
      </Text>
      <VehicleTextField {...form.input('make')} label="Make" error={form.shownErrorOf('make')} />
      <VehicleTextField {...form.input('model')} label="Model" error={form.shownErrorOf('model')} />
      <FormField label="Year" error={form.shownErrorOf('year')}>
        <IntegerInput {...form.input('year')} accessibilityLabel="Year" placeholder="Year" />
      </FormField>
      <Button loading={form.isSubmitting} onPress={form.submit} style={{marginTop: 10}}>
        Next
      </Button>
    </>
  )
}

/** The same screen for the first vehicle and for further ones. */
function createMakeModelYearScreen(): NavigationComponent {
  const MakeModelYearScreen: NavigationComponent = () => (
    <AddVehiclePage>
      <MakeModelYearForm />
    </AddVehiclePage>
  )
  MakeModelYearScreen.navigationOptions = {topBar: {title: {text: 'Add Vehicle'}}}
  return MakeModelYearScreen
}

export const NoVehicleMakeModelYearScreen = createMakeModelYearScreen()
export const AddVehicleMakeModelYearScreen = createMakeModelYearScreen()
