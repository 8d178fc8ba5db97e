import {DetailRow} from '@/components/Form/DetailRow'
import {EditedRecord} from '@/components/Form/EditedRecord'
import {FormPage} from '@/components/Form/FormPage'
import {TableView} from '@/components/TableView/TableView'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {fetchVehicle} from '@/state/vehicles/actions'
import {formatLead, readLead} from '@/state/vehicles/reminderLead'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import type {Renewal} from '@/state/vehicles/vehicle'

import {formatEnteredDate} from '../records/formatEnteredDate'
import {useEditingTopBar} from '../records/topBars'
import {RenewalForm} from './RenewalForm'

export const EditRenewalScreen: NavigationComponent = () => {
  const {vehicleId, renewalId} = useGlobalNavigationProps('EditRenewalScreen')
  const canEdit = useEditingTopBar('Renewal', vehicleId)
  const close = useClose('modal')
  return (
    <EditedRecord
      name="renewal"
      read={() => fetchVehicle({vehicleId})}
      select={state => getVehicleByVehicleId(state, {vehicleId})?.renewals[renewalId]}
      isSentWhole
      close={close}
    >
      {edited =>
        canEdit ? (
          <RenewalForm vehicleId={vehicleId} edited={edited} onDone={close} />
        ) : (
          <RenewalDetails renewal={edited.record} />
        )
      }
    </EditedRecord>
  )
}

const RenewalDetails = ({renewal}: {renewal: Renewal}) => (
  <FormPage>
    <TableView>
      <DetailRow label="Name" value={renewal.name} />
      <DetailRow label="Start Date" value={formatEnteredDate(renewal.setAt)} />
      <DetailRow label="Due Date" value={formatEnteredDate(renewal.eventAt)} />
      <DetailRow label="Reminder" value={formatLead(readLead(renewal))} />
    </TableView>
  </FormPage>
)
