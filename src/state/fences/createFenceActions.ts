import {list, type Reader} from '../readers'
import {createPlainAction} from '../requests/actions'
import {changing} from '../requests/change'
import {findNewRecord} from '../requests/lostAnswer'
import {path} from '../requests/path'
import {withoutIds, writeBack} from '../writeBack'
import type {Draft, Fence} from './fence'

interface FenceNames<Kept extends Fence> {
  slice: 'curfews' | 'geoZones'
  /** The name in action types, such as "GEO_ZONE". */
  fence: string
  type: Kept['type']
  record: Reader<Kept>
}

/** Creates the actions of a slice that holds one type of fence. */
export function createFenceActions<Kept extends Fence>({
  slice,
  fence,
  type,
  record,
}: FenceNames<Kept>) {
  const types = {
    fetch: `${slice}/FETCH_${fence}S`,
    create: `${slice}/CREATE_${fence}`,
    update: `${slice}/UPDATE_${fence}`,
    remove: `${slice}/DELETE_${fence}`,
    setDraft: `${slice}/SET_DRAFT_${fence}`,
    editDraft: `${slice}/EDIT_DRAFT_${fence}`,
  }
  const fetch = createPlainAction(
    types.fetch,
    ({vehicleId}: {vehicleId: string}) => ({
      request: {url: path`/vehicles/${vehicleId}/fences`, params: {type}, answer: list(record)},
    }),
    ({vehicleId}) => ({vehicleId}),
  )
  const changingFence = <Changed>(changed: Changed, fenceId: string, vehicleId: string) =>
    changing([changed], {
      records: [`${vehicleId}/fences/${fenceId}`],
      fetchAgain: () => [fetch({vehicleId})],
    })

  const update = createPlainAction(
    types.update,
    (changed: Kept) => ({
      request: {
        url: path`/fences/${changed._id}`,
        method: 'PUT',
        data: writeBack(record, changed),
        answer: record,
      },
    }),
    changed => changingFence(changed, changed._id, changed.vehicleId),
  )

  return {
    types,
    fetch,
    update,
    /** What the editor changes. */
    toDraft(fence: Kept): Draft<Kept> {
      const {schedule, ...whole} = writeBack(record, fence)
      return record({...whole, schedule: withoutIds(schedule)}) ?? fence
    },
    setDraft: createPlainAction<Draft<Kept> | null>(types.setDraft),
    /** Changes these fields of the draft. Does nothing if the editor has closed. */
    editDraft: createPlainAction<Partial<Draft<Kept>>>(types.editDraft),
    /** The answer is empty: the new fence appears with the next fetch. */
    create: createPlainAction(
      types.create,
      (vehicleId: string, draft: Draft<Kept>) => ({
        request: {url: path`/vehicles/${vehicleId}/fences`, method: 'POST', data: draft},
      }),
      (vehicleId, draft) =>
        changing([draft], {
          records: [],
          fetchAgain: () => [fetch({vehicleId})],
          whenUnanswered: findNewRecord({
            sent: draft,
            read: () => fetch({vehicleId}),
            select: state => state[slice].data?.[vehicleId],
            update: _id => update({...draft, _id} as Draft<Kept> & Kept),
          }),
        }),
    ),
    remove: createPlainAction(
      types.remove,
      (fenceId: string, _vehicleId: string) => ({
        request: {url: path`/fences/${fenceId}`, method: 'DELETE'},
      }),
      (fenceId, vehicleId) => changingFence({fenceId, vehicleId}, fenceId, vehicleId),
    ),
    switchActive: (fence: Kept, isActive: boolean) => update({...fence, isActive}),
  }
}

export type FenceActions<Kept extends Fence> = ReturnType<typeof createFenceActions<Kept>>
