import type {PatchOperation} from '@/state/requests/patchOperation'

export interface NewVehicleDetails {
  nickName: string
  licensePlate: string
  /** In the user's unit. */
  odometer: number | ''
}

export const noDetails: NewVehicleDetails = {nickName: '', licensePlate: '', odometer: ''}

interface Reading {
  toMiles: (distance: number) => number
  /** When the odometer was read. */
  time: Date
}

/** The patch operations for the details that the service does not have yet. */
export function toPatch(
  {nickName, licensePlate, odometer}: NewVehicleDetails,
  known: NewVehicleDetails,
  {time, toMiles}: Reading,
): PatchOperation[] {
  const instructions: PatchOperation[] = []
  // A name of blanks would hide the vehicle's model.
  const name = nickName.trim() && nickName
  if (name !== known.nickName) instructions.push({op: 'add', path: '/nickName', value: name})
  if (licensePlate !== known.licensePlate) {
    instructions.push({op: 'add', path: '/licensePlate', value: {number: licensePlate}})
  }
  if (odometer && odometer !== known.odometer) {
    const manual = {value: toMiles(odometer), lastUpdated: time.toISOString()}
    instructions.push({op: 'add', path: '/stats', value: {odometer: {manual}}})
  }
  return instructions
}
