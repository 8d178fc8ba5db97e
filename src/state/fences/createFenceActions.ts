import {optimistically} from '../optimisticChanges'
import {createPlainAction} from '../requests/actions'
import {path} from '../requests/path'
import type {Draft, Fence} from './fence'

interface FenceNames<Kept extends Fence> {
  slice: string
  /** As it stands in action types, such as "GEO_ZONE". */
  fence: string
  type: Kept['type']
}

/** The actions of a slice that keeps one type of fence. */
export function createFenceActions<Kept extends Fence>({slice, fence, type}: FenceNames<Kept>) {
  const types = {
    fetch: `${slice}/FETCH_${fence}S`,
    create: `${slice}/CREATE_${fence}`,
    update: `${slice}/UPDATE_${fence}`,
    remove: `${slice}/DELETE_${fence}`,
    set: `${slice}/SET_${fence}`,
    setDraft: `${slice}/SET_DRAFT_${fence}`,
  }
  const set = createPlainAction<Kept>(types.set)
  const update = createPlainAction(types.update, (changed: Kept) => ({
    request: {url: path`/fences/${changed._id}`, method: 'PUT', data: changed},
  }))

  return {
    types,
    set,
    update,
    setDraft: createPlainAction<Draft<Kept> | null>(types.setDraft),
    fetch: createPlainAction(
      types.fetch,
      ({vehicleId}: {vehicleId: string}) => ({
        request: {url: path`/vehicles/${vehicleId}/fences`, params: {type}},
      }),
      ({vehicleId}) => ({vehicleId}),
    ),
    create: createPlainAction(types.create, (vehicleId: string, draft: Draft<Kept>) => ({
      request: {url: path`/vehicles/${vehicleId}/fences`, method: 'POST', data: draft},
    })),
    remove: createPlainAction(
      types.remove,
      (fenceId: string, _vehicleId: string) => ({
        request: {url: path`/fences/${fenceId}`, method: 'DELETE'},
      }),
      (fenceId, vehicleId) => ({fenceId, vehicleId}),
    ),
    /** Switches a fence on or off, at once. */
    switchActive: (fence: Kept, isActive: boolean) => {
      const switched = {...fence, isActive}
      return optimistically(update(switched), {
        subject: fence._id,
        apply: [set(switched)],
        restore: [set(fence)],
      })
    },
  }
}

export type FenceActionTypes = ReturnType<typeof createFenceActions>['types']
