import {omit} from 'es-toolkit'
import {useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'

import {useForm} from '@/components/Form/useForm'
import {PageSheetKeyboardAvoidingView} from '@/components/KeyboardAvoiding/PageSheetKeyboardAvoidingView'
import {RightAlignedIntegerInput} from '@/components/NumberInput/IntegerInput'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewCellDetailText} from '@/components/TableView/TableViewCellDetailText'
import {RightAlignedTextInput} from '@/components/TextInput/RightAlignedTextInput'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {patchVehicle, putVehicleOdometer} from '@/state/vehicles/actions'
import type {Vehicle} from '@/state/vehicles/vehicle'

import {useVehicleSave} from '../useVehicleSave'
import {DeviceCell} from './DeviceCell'
import {OdometerCell} from './OdometerCell'
import {readDetails, toInstructions, type VehicleDetails} from './vehicleDetails'

const NOT_PROVIDED = 'Not Provided'

interface Values extends VehicleDetails {
  /** In the unit in which the user reads it. */
  odometer: number | ''
}

/** What the service can find out by the VIN, and only then. */
const modelFields = [
  {field: 'make', label: 'Make'},
  {field: 'model', label: 'Model'},
  {field: 'year', label: 'Year'},
  {field: 'bodyType', label: 'Body Type'},
  {field: 'standardEngine', label: 'Engine'},
] as const

interface DetailsFormProps {
  vehicle: Vehicle
  onSaved: () => void
}

export function DetailsForm({onSaved, vehicle}: DetailsFormProps) {
  const {id: vehicleId, vin, vinDecodable} = vehicle
  const {bottom} = useSafeAreaInsets()
  const [units] = useState(usePreferredUnits())
  const save = useVehicleSave(vehicleId, {
    onSuccess: onSaved,
    onError(errors) {
      form.finishSubmitting()
      const message = 'Unable to update this vehicle, please try again.'
      for (const responseError of errors) showConditionalVehicleErrorAlert({responseError, message})
    },
  })
  const form = useForm<Values>({
    initialValues: {
      ...readDetails(vehicle),
      odometer:
        vehicle.odometer.value === undefined
          ? ''
          : units.toPreferredDistance(vehicle.odometer.value),
    },
    fields: {
      nickName: {trim: 'whenLeft'},
      licensePlate: {trim: 'always'},
      make: {trim: 'whenLeft'},
      model: {trim: 'whenLeft'},
      bodyType: {trim: 'whenLeft'},
      standardEngine: {trim: 'whenLeft'},
    },
    onSubmit({odometer, ...details}) {
      const instructions = toInstructions(omit(form.initialValues, ['odometer']), details)
      // An odometer always shows something: who has emptied the field tells nothing new.
      const isRead = odometer !== '' && odometer !== form.initialValues.odometer
      save(
        instructions.length > 0 ? patchVehicle({vehicleId, instructions}) : null,
        isRead
          ? putVehicleOdometer({vehicleId, value: units.fromPreferredDistance(odometer)})
          : null,
      )
    },
  })
  useTopBarButton({
    id: 'vehicleDetailsSaveButton',
    text: 'Save',
    state: form.submitState,
    onPress: form.submit,
  })

  return (
    <PageSheetKeyboardAvoidingView>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.page, {paddingBottom: bottom + 20}]}
      >
        <TableView>
          <TableViewCell>
            <LabelText>Nickname</LabelText>
            <RightAlignedTextInput
              {...form.input('nickName')}
              placeholder={NOT_PROVIDED}
              style={styles.input}
            />
          </TableViewCell>
          <TableViewCell>
            <LabelText>License Plate</LabelText>
            <RightAlignedTextInput
              {...form.input('licensePlate')}
              autoCapitalize="characters"
              placeholder={NOT_PROVIDED}
              style={styles.input}
            />
          </TableViewCell>
          <DeviceCell vehicleId={vehicleId} imei={vehicle.imei} />
          <OdometerCell
            {...form.input('odometer')}
            isRunning={vehicle.isRunning === true}
            needsUpdate={vehicle.odometer.needsUpdate === true}
          />
        </TableView>
        <TableView>
          <TableViewCell>
            <LabelText>VIN</LabelText>
            <TableViewCellDetailText numberOfLines={1}>
              {vin || NOT_PROVIDED}
            </TableViewCellDetailText>
          </TableViewCell>
          {modelFields.map(({field, label}) => (
            <TableViewCell key={field}>
              <LabelText>{label}</LabelText>
              {vinDecodable ? (
                <TableViewCellDetailText numberOfLines={1}>
                  {form.values[field] || NOT_PROVIDED}
                </TableViewCellDetailText>
              ) : field === 'year' ? (
                <RightAlignedIntegerInput
                  {...form.input(field)}
                  placeholder={NOT_PROVIDED}
                  style={styles.input}
                />
              ) : (
                <RightAlignedTextInput
                  {...form.input(field)}
                  placeholder={NOT_PROVIDED}
                  style={styles.input}
                />
              )}
            </TableViewCell>
          ))}
        </TableView>
      </ScrollView>
    </PageSheetKeyboardAvoidingView>
  )
}

const styles = StyleSheet.create({
  page: {gap: 20, paddingTop: 20},
  input: {flex: 1},
})
