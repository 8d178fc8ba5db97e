import type {PatchOperation} from '@/state/requests/patchOperation'

export interface VehicleDetails {
  nickName: string
  licensePlate: string
  /** In the user's unit. */
  odometer: number | ''
}

export const noDetails: VehicleDetails = {nickName: '', licensePlate: '', odometer: ''}

interface Reading {
  toMiles: (distance: number) => number
  /** When the odometer was read. */
  time: Date
}

/** Tells the service of the details that it does not have yet. */
export function toInstructions(
  {nickName, licensePlate, odometer}: VehicleDetails,
  known: VehicleDetails,
  {time, toMiles}: Reading,
): PatchOperation[] {
  const instructions: PatchOperation[] = []
  // The vehicle would be called by blanks, and not by its model.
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
