import {isEmptyObject} from 'es-toolkit'

import {DetailRow} from '@/components/Form/DetailRow'
import {EditedRecord} from '@/components/Form/EditedRecord'
import {FormPage} from '@/components/Form/FormPage'
import {formatPhoneNumber} from '@/components/PhoneNumberInput/phoneNumber'
import {usePhoneRegion} from '@/components/PhoneNumberInput/usePhoneRegion'
import {TableView} from '@/components/TableView/TableView'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {fetchVehicle} from '@/state/vehicles/actions'
import {formatLead, readLead} from '@/state/vehicles/reminderLead'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import type {VehicleInsurance} from '@/state/vehicles/vehicle'

import {formatEnteredDate} from '../records/formatEnteredDate'
import {useEditingTopBar} from '../records/topBars'
import {InsuranceForm} from './InsuranceForm'

export const EditInsuranceScreen: NavigationComponent = () => {
  const vehicleId = useGlobalNavigationProps('EditInsuranceScreen', 'vehicleId')
  const canEdit = useEditingTopBar('Insurance', vehicleId)
  const close = useClose('modal')
  return (
    <EditedRecord
      name="insurance card"
      read={() => fetchVehicle({vehicleId})}
      select={state => selectCard(state, vehicleId)}
      isSentWhole
      close={close}
    >
      {edited =>
        canEdit ? (
          <InsuranceForm vehicleId={vehicleId} edited={edited} onDone={close} />
        ) : (
          <InsuranceDetails card={edited.record} />
        )
      }
    </EditedRecord>
  )
}

function selectCard(state: RootState, vehicleId: string) {
  const {insurance = {}} = getVehicleByVehicleId(state, {vehicleId}) ?? {}
  return isEmptyObject(insurance) ? undefined : insurance
}

function InsuranceDetails({card}: {card: VehicleInsurance}) {
  const phoneRegion = usePhoneRegion()
  return (
    <FormPage>
      <TableView>
        <DetailRow label="Company" value={card.company} />
        <DetailRow label="Policy Number" value={card.policyNumber} />
        <DetailRow label="Agent Name" value={card.agentName} />
        <DetailRow
          label="Agent Contact"
          value={card.agentPhone && formatPhoneNumber(card.agentPhone, phoneRegion)}
        />
        <DetailRow label="Insured Name" value={card.insuredName} />
        <DetailRow label="Effective Date" value={formatEnteredDate(card.start)} />
        <DetailRow label="Expiration Date" value={formatEnteredDate(card.expiration)} />
        <DetailRow label="Reminder" value={formatLead(readLead(card.reminder))} />
      </TableView>
    </FormPage>
  )
}
