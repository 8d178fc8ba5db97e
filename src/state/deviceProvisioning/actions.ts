import {createPlainAction} from '../requests/actions'
import {changing} from '../requests/change'
import {lostAnswerCheck} from '../requests/lostAnswer'
import {path} from '../requests/path'
import {fetchVehicle} from '../vehicles/actions'
import {ProvisioningDocument, type ProvisioningStep} from '../vehicles/vehicleDocument'
import {findVehicle} from '../vehicles/vehicleTable'

interface Provisioning {
  vehicleId: string
  deviceProvisioningId: string
}

/** The answer holds the step to show, even if an older answer about the vehicle arrives later. */
const changingStep = ({vehicleId}: Provisioning, step?: ProvisioningStep) => ({
  ...changing([{vehicleId}], {
    records: [`${vehicleId}/installation`],
    fetchAgain: () => [fetchVehicle({vehicleId})],
    // The service may have moved on by itself: sending an old step again would go back to it.
    whenUnanswered: lostAnswerCheck({
      read: () => fetchVehicle({vehicleId}),
      find({before, now}) {
        const provisioning = findVehicle(now.vehicles.data, vehicleId)?.deviceProvisioning
        const former = findVehicle(before.vehicles.data, vehicleId)?.deviceProvisioning
        const isMade = provisioning?.step === step || provisioning?.step !== former?.step
        return provisioning && isMade ? provisioning : null
      },
      toAnswer: data => ({data}),
    }),
  }),
  // A new choice replaces the one before without waiting for its answer.
  requestTaskStrategy: 'takeLatest' as const,
})

const putting = ({deviceProvisioningId, step}: Provisioning & {step: ProvisioningStep}) => ({
  request: {
    url: path`/device-provisioning/${deviceProvisioningId}`,
    method: 'PUT',
    data: {step},
    answer: ProvisioningDocument,
  },
})

export const PUT_STEP = 'deviceProvisioning/PUT_STEP'
export const putStep = createPlainAction(PUT_STEP, putting, provisioning =>
  changingStep(provisioning, provisioning.step),
)

export const PUT_DONE_STEP = 'deviceProvisioning/PUT_DONE_STEP'
/** Ends the installation. */
export const putDoneStep = createPlainAction(
  PUT_DONE_STEP,
  (provisioning: Provisioning) => putting({...provisioning, step: 'DONE'}),
  provisioning => changingStep(provisioning, 'DONE'),
)

export const PUT_HELP_STEP = 'deviceProvisioning/GET_HELP'
export const putHelpStep = createPlainAction(
  PUT_HELP_STEP,
  ({deviceProvisioningId}: Provisioning) => ({
    request: {
      url: path`/device-provisioning/${deviceProvisioningId}/help`,
      method: 'POST',
      answer: ProvisioningDocument,
    },
  }),
  provisioning => changingStep(provisioning),
)
