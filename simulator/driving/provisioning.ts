import type {Vehicle} from '../service/data'
import type {Service} from '../service/Service'
import type {ProvisioningStep} from '../types'

const MINUTE = 60_000
/** How long the service listens for the device before the next step, and which that is. */
const WAITING: Partial<Record<ProvisioningStep, {delay: number; next: ProvisioningStep}>> = {
  WAITING15: {delay: 15 * MINUTE, next: 'WAITING24'},
  WAITING24: {delay: 24 * 60 * MINUTE, next: 'HELP'},
}

export function setProvisioningStep(service: Service, vehicle: Vehicle, step: ProvisioningStep) {
  const provisioning = vehicle.deviceProvisioning
  if (!provisioning) return
  provisioning.history.push({step: provisioning.step, leftAt: service.clock.now()})
  provisioning.step = step
  // The user has reported that he is driving.
  if (step === 'WAITING15' && !service.drives.isDriving(vehicle._id)) service.drives.start(vehicle)
  const waiting = WAITING[step]
  if (!waiting) return
  const {length} = provisioning.history
  service.clock.after(waiting.delay, () => {
    const isUnchanged =
      provisioning.history.length === length && vehicle.deviceProvisioning === provisioning
    if (isUnchanged) moveProvisioning(service, vehicle, waiting.next)
  })
}

/** A step that the service takes by itself, and so has to announce. */
export function moveProvisioning(service: Service, vehicle: Vehicle, step: ProvisioningStep) {
  setProvisioningStep(service, vehicle, step)
  service.realtime.toVehicle(vehicle._id, 'update', {
    deviceProvisioning: vehicle.deviceProvisioning,
  })
}

/** The steps in which the device is installed, and the service waits for its first reports. */
const AWAITING_DEVICE: readonly (ProvisioningStep | undefined)[] = [
  'DRIVE',
  'DRIVE_PENDING',
  'WAITING15',
  'WAITING24',
  'HELP',
]

/** The service has heard from the device. */
export function finishProvisioning(service: Service, vehicle: Vehicle) {
  if (AWAITING_DEVICE.includes(vehicle.deviceProvisioning?.step)) {
    moveProvisioning(service, vehicle, 'SUCCESS')
  }
}
