import {createPlainAction} from '../requests/actions'
import {changing} from '../requests/change'
import {path} from '../requests/path'
import {fetchVehicle} from '../vehicles/actions'
import type {ProvisioningStep} from '../vehicles/vehicleDocument'

interface Provisioning {
  vehicleId: string
  deviceProvisioningId: string
}

/** The answered step is the one to be shown, also when an older answer about the vehicle comes later. */
const changingStep = ({vehicleId}: Provisioning) => ({
  ...changing([{vehicleId}], {
    records: [`${vehicleId}/installation`],
    fetchAgain: () => [fetchVehicle({vehicleId})],
  }),
  // Whoever changes his mind is not kept waiting.
  requestTaskStrategy: 'takeLatest' as const,
})

const putting = ({deviceProvisioningId, step}: Provisioning & {step: ProvisioningStep}) => ({
  request: {
    url: path`/device-provisioning/${deviceProvisioningId}`,
    method: 'PUT',
    data: {step},
    readsAnswer: true,
  },
})

export const PUT_STEP = 'deviceProvisioning/PUT_STEP'
export const putStep = createPlainAction(PUT_STEP, putting, changingStep)

export const PUT_DONE_STEP = 'deviceProvisioning/PUT_DONE_STEP'
/** Ends the installation. */
export const putDoneStep = createPlainAction(
  PUT_DONE_STEP,
  (provisioning: Provisioning) => putting({...provisioning, step: 'DONE'}),
  changingStep,
)

export const PUT_HELP_STEP = 'deviceProvisioning/GET_HELP'
export const putHelpStep = createPlainAction(
  PUT_HELP_STEP,
  ({deviceProvisioningId}: Provisioning) => ({
    request: {
      url: path`/device-provisioning/${deviceProvisioningId}/help`,
      method: 'POST',
      readsAnswer: true,
    },
  }),
  changingStep,
)
