import {useSelector} from 'react-redux'

import {FormPage} from '@/components/Form/FormPage'
import {TableView} from '@/components/TableView/TableView'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {formatDate} from '@/platform/dates/dates'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {tellLead} from '@/state/vehicles/reminderLead'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {DetailRow} from '../form/DetailRow'
import {useEditingTopBar} from '../records/topBars'
import {RenewalForm} from './RenewalForm'
import {toRenewalValues} from './renewalValues'

export const EditRenewalScreen: NavigationComponent = () => {
  const ids = useGlobalNavigationProps('EditRenewalScreen')
  const {isAdmin, close} = useEditingTopBar('Renewal', ids.vehicleId)
  return isAdmin ? <RenewalForm {...ids} onDone={close} /> : <RenewalDetails {...ids} />
}
EditRenewalScreen.displayName = 'EditRenewalScreen'

function RenewalDetails({vehicleId, renewalId}: {vehicleId: string; renewalId: string}) {
  const renewal = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.renewals[renewalId],
  )
  const {name, startDate, dueDate, lead} = toRenewalValues(renewal)
  return (
    <FormPage>
      <TableView>
        <DetailRow label="Name" value={name} />
        <DetailRow label="Start Date" value={formatDate(startDate, 'date')} />
        <DetailRow label="Due Date" value={formatDate(dueDate, 'date')} />
        <DetailRow label="Reminder" value={tellLead(lead)} />
      </TableView>
    </FormPage>
  )
}
