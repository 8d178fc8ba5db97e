import {omit} from 'es-toolkit'
import {useRef, useState} from 'react'
import {StyleSheet} from 'react-native'

import {FieldRow} from '@/components/Form/FieldRow'
import {FormPage} from '@/components/Form/FormPage'
import {TextRow} from '@/components/Form/TextRow'
import {useForm} from '@/components/Form/useForm'
import {RightAlignedIntegerInput} from '@/components/NumberInput/IntegerInput'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellDetailText} from '@/components/TableView/TableViewCellDetailText'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {toWholeDistance} from '@/state/preferredUnits/formFigures'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {RequestErrorPayload} from '@/state/requests/actions'
import {whenRefused} from '@/state/requests/change'
import {PATCH_VEHICLE, patchVehicle, putVehicleOdometer} from '@/state/vehicles/actions'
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
  const [units] = useState(usePreferredUnits())
  const sent = useRef<Values>(undefined)
  const save = useVehicleSave(vehicleId, {
    onArrive({type}) {
      const {odometer, ...details} = sent.current!
      form.keep(type === PATCH_VEHICLE ? details : {odometer})
    },
    onSuccess: onSaved,
    onError: () => form.finishSubmitting(),
  })
  const form = useForm<Values>({
    initialValues: {
      ...readDetails(vehicle),
      odometer:
        vehicle.odometer.value === undefined ? '' : toWholeDistance(vehicle.odometer.value, units),
    },
    fields: {
      nickName: {trim: 'whenLeft'},
      licensePlate: {trim: 'whenLeft'},
      make: {trim: 'whenLeft'},
      model: {trim: 'whenLeft'},
      bodyType: {trim: 'whenLeft'},
      standardEngine: {trim: 'whenLeft'},
    },
    onSubmit(values) {
      sent.current = values
      const {odometer, ...details} = values
      const instructions = toInstructions(omit(form.initialValues, ['odometer']), details)
      // An odometer always shows something: who has emptied the field tells nothing new.
      const isRead = odometer !== '' && odometer !== form.initialValues.odometer
      save(
        instructions.length > 0
          ? whenRefused(patchVehicle({vehicleId, instructions}), tellFailure)
          : null,
        isRead
          ? whenRefused(
              putVehicleOdometer({vehicleId, value: units.fromPreferredDistance(odometer)}),
              tellFailure,
            )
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
    <FormPage>
      <TableView>
        <TextRow {...form.input('nickName')} label="Nickname" placeholder={NOT_PROVIDED} />
        <TextRow
          {...form.input('licensePlate')}
          label="License Plate"
          autoCapitalize="characters"
          placeholder={NOT_PROVIDED}
        />
        <DeviceCell vehicleId={vehicleId} imei={vehicle.imei} />
        <OdometerCell
          {...form.input('odometer')}
          isRunning={vehicle.isRunning === true}
          needsUpdate={vehicle.odometer.needsUpdate === true}
        />
      </TableView>
      <TableView style={styles.model}>
        <KnownRow label="VIN" value={vin} />
        {modelFields.map(({field, label}) =>
          vinDecodable ? (
            <KnownRow key={field} label={label} value={form.values[field]} />
          ) : field === 'year' ? (
            <FieldRow key={field} label={label}>
              <RightAlignedIntegerInput
                {...form.input(field)}
                placeholder={NOT_PROVIDED}
                style={styles.input}
              />
            </FieldRow>
          ) : (
            <TextRow key={field} {...form.input(field)} label={label} placeholder={NOT_PROVIDED} />
          ),
        )}
      </TableView>
    </FormPage>
  )
}

/** The user may have closed the form meanwhile. */
const tellFailure = (_: unknown, responseError: RequestErrorPayload) =>
  showConditionalVehicleErrorAlert({
    responseError,
    message: 'Unable to update this vehicle, please try again.',
  })

/** What the service has found out by itself. */
const KnownRow = ({label, value}: {label: string; value: string | number | undefined}) => (
  <FieldRow label={label}>
    <TableViewCellDetailText numberOfLines={1}>{value || NOT_PROVIDED}</TableViewCellDetailText>
  </FieldRow>
)

const styles = StyleSheet.create({model: {marginTop: 20}, input: {flex: 1}})
