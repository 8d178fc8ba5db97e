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
import {InsuranceForm} from './InsuranceForm'
import {toInsuranceValues} from './insuranceValues'

export const EditInsuranceScreen: NavigationComponent = () => {
  const vehicleId = useGlobalNavigationProps('EditInsuranceScreen', 'vehicleId')
  const {isAdmin, close} = useEditingTopBar('Insurance', vehicleId)
  return isAdmin ? (
    <InsuranceForm vehicleId={vehicleId} onDone={close} />
  ) : (
    <InsuranceDetails vehicleId={vehicleId} />
  )
}
EditInsuranceScreen.displayName = 'EditInsuranceScreen'

function InsuranceDetails({vehicleId}: {vehicleId: string}) {
  const insurance = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.insurance,
  )
  const card = toInsuranceValues(insurance)
  return (
    <FormPage>
      <TableView>
        <DetailRow label="Company" value={card.company} />
        <DetailRow label="Policy Number" value={card.policyNumber} />
        <DetailRow label="Agent Name" value={card.agentName} />
        <DetailRow label="Agent Contact" value={card.agentContact} />
        <DetailRow label="Insured Name" value={card.insuredName} />
        <DetailRow label="Effective Date" value={formatDate(card.effectiveDate, 'date')} />
        <DetailRow label="Expiration Date" value={formatDate(card.expirationDate, 'date')} />
        <DetailRow label="Reminder" value={tellLead(card.lead)} />
      </TableView>
    </FormPage>
  )
}
