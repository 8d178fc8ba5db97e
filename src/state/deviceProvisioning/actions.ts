import {createPlainAction, type RequestConfig} from '../requests/actions'
import {path} from '../requests/path'
import type {ProvisioningDocument, ProvisioningStep} from '../vehicles/vehicleDocument'

interface Provisioning {
  vehicleId: string
  deviceProvisioningId: string
}

const putStepOf = (
  {deviceProvisioningId}: Provisioning,
  step: ProvisioningStep,
): {request: RequestConfig & {data: {step: ProvisioningStep}}} => ({
  request: {
    url: path`/device-provisioning/${deviceProvisioningId}`,
    method: 'PUT',
    data: {step},
    readsAnswer: true,
  },
})

const toMeta = ({vehicleId}: Provisioning) => ({vehicleId})

export const PUT_STEP = 'deviceProvisioning/PUT_STEP'
export const putStep = createPlainAction(
  PUT_STEP,
  ({step, ...provisioning}: Provisioning & {step: ProvisioningStep}) =>
    putStepOf(provisioning, step),
  toMeta,
)

export const PUT_DONE_STEP = 'deviceProvisioning/PUT_DONE_STEP'
/** Ends the installation. The vehicle goes on showing the step before until `setStep` is told the answer. */
export const putDoneStep = createPlainAction(
  PUT_DONE_STEP,
  (provisioning: Provisioning) => putStepOf(provisioning, 'DONE'),
  toMeta,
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
  toMeta,
)

export const SET_STEP = 'deviceProvisioning/SET_STEP'
export const setStep = createPlainAction(
  SET_STEP,
  ({
    vehicleId: _vehicleId,
    deviceProvisioningId: _deviceProvisioningId,
    ...provisioning
  }: Provisioning & ProvisioningDocument) => provisioning,
  toMeta,
)
