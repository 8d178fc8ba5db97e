import {useSelector} from 'react-redux'

import {DetailRow} from '@/components/Form/DetailRow'
import {FormPage} from '@/components/Form/FormPage'
import {TableView} from '@/components/TableView/TableView'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {readLead, tellLead} from '@/state/vehicles/reminderLead'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {tellDate} from '../records/tellDate'
import {useEditingTopBar} from '../records/topBars'
import {RenewalForm} from './RenewalForm'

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
  return (
    <FormPage>
      <TableView>
        <DetailRow label="Name" value={renewal?.name} />
        <DetailRow label="Start Date" value={tellDate(renewal?.setAt)} />
        <DetailRow label="Due Date" value={tellDate(renewal?.eventAt)} />
        <DetailRow label="Reminder" value={tellLead(readLead(renewal))} />
      </TableView>
    </FormPage>
  )
}
