import {StyleSheet} from 'react-native'

import {DetailRow} from '@/components/Form/DetailRow'
import type {Edited} from '@/components/Form/EditedRecord'
import {FormPage} from '@/components/Form/FormPage'
import {IntegerRow} from '@/components/Form/IntegerRow'
import {TextRow} from '@/components/Form/TextRow'
import {TableView} from '@/components/TableView/TableView'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import type {Vehicle} from '@/state/vehicles/vehicle'

import {DeviceCell} from './DeviceCell'
import {OdometerCell} from './OdometerCell'
import {useEditVehicleForm} from './useEditVehicleForm'

const NOT_PROVIDED = 'Not Provided'

/** Fields that the service fills in by the VIN. They can only be edited if it could not. */
const modelFields = [
  {field: 'make', label: 'Make'},
  {field: 'model', label: 'Model'},
  {field: 'year', label: 'Year'},
  {field: 'bodyType', label: 'Body Type'},
  {field: 'standardEngine', label: 'Engine'},
] as const

interface DetailsFormProps {
  /** Changes while the form is open, for example when a trip starts or ends. */
  vehicle: Vehicle
  edited: Edited<Vehicle>
  onSaved: () => void
}

export function DetailsForm({edited, onSaved, vehicle}: DetailsFormProps) {
  const {id: vehicleId, vin, vinDecodable} = vehicle
  const {form, units} = useEditVehicleForm(edited, onSaved)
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
          unit={units.toPreferredUnit('miles')}
          isRunning={vehicle.isRunning === true}
          needsUpdate={vehicle.odometer.needsUpdate === true}
        />
      </TableView>
      <TableView style={styles.model}>
        <DetailRow label="VIN" value={vin} />
        {modelFields.map(({field, label}) =>
          vinDecodable ? (
            <DetailRow key={field} label={label} value={form.values[field]} />
          ) : field === 'year' ? (
            <IntegerRow
              key={field}
              {...form.input(field)}
              label={label}
              placeholder={NOT_PROVIDED}
            />
          ) : (
            <TextRow key={field} {...form.input(field)} label={label} placeholder={NOT_PROVIDED} />
          ),
        )}
      </TableView>
    </FormPage>
  )
}

const styles = StyleSheet.create({model: {marginTop: 20}})
