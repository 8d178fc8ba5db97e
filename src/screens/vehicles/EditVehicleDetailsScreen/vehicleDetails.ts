/*
 * Reads a vehicle into flat, editable details and works out the patch operations between two
 * versions of them. Both versions are first turned into nested documents without empty entries,
 * and these are then compared key by key. An emptied field is therefore a missing key, which is
 * what makes it a removal.
 */
import {isEqual, isPlainObject, union} from 'es-toolkit'

import type {PatchOperation} from '@/state/requests/patchOperation'
import type {Vehicle} from '@/state/vehicles/vehicle'

/** The details that the user can edit. Missing ones are empty texts. */
export interface VehicleDetails {
  nickName: string
  licensePlate: string
  make: string
  model: string
  year: number | ''
  bodyType: string
  standardEngine: string
}

export const readDetails = (vehicle: Vehicle): VehicleDetails => ({
  nickName: vehicle.nickName ?? '',
  licensePlate: vehicle.licensePlate.number ?? '',
  make: vehicle.make ?? '',
  model: vehicle.model ?? '',
  year: vehicle.year ?? '',
  bodyType: vehicle.bodyType ?? '',
  standardEngine: vehicle.standardEngine ?? '',
})

/** The patch operations for the changed details. */
export const toPatch = (before: VehicleDetails, after: VehicleDetails) =>
  compare(toDocument(before), toDocument(after))

type Entries = Record<string, unknown>

/** In the service's form, without empty texts and empty records. */
const toDocument = ({licensePlate, make, model, year, ...details}: VehicleDetails) =>
  withoutEmpty({
    ...details,
    licensePlate: withoutEmpty({number: licensePlate}),
    model: withoutEmpty({make, name: model, year}),
  })

/**
 * Drops only empty texts and empty records; a number such as 0 stays. Inner records are cleaned
 * first, so clearing make, model and year leaves an empty model record, which the outer call then
 * drops.
 */
const withoutEmpty = (entries: Entries): Entries =>
  Object.fromEntries(
    Object.entries(entries).filter(([, value]) => value !== '' && !isEqual(value, {})),
  )

const isRecord = (value: unknown): value is Entries => isPlainObject(value)

/**
 * Descends only where both sides are records. A year going from 1999 to 2001 gives a replace at
 * /model/year, whereas a model record missing before is added whole at /model, since its parent
 * path does not exist yet.
 */
const compare = (before: Entries, after: Entries, parent = ''): PatchOperation[] =>
  union(Object.keys(before), Object.keys(after)).flatMap((key): PatchOperation[] => {
    const path = `${parent}/${key}`
    const [old, value] = [before[key], after[key]]
    if (isEqual(old, value)) return []
    if (isRecord(old) && isRecord(value)) return compare(old, value, path)
    if (value === undefined) return [{op: 'remove', path}]
    return [{op: old === undefined ? 'add' : 'replace', path, value}]
  })
