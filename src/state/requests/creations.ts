import {keyBy, mapValues, omit} from 'es-toolkit'

import {getAuthorizedUserId} from '../authorization/selectors'
import {
  CREATE_CARE_EVENT,
  type createCareEvent,
  fetchCareEvents,
  updateCareEvent,
} from '../careEvents/actions'
import {ADD_CONTACT, type addContact, fetchContacts, updateContact} from '../contacts/actions'
import {curfewActions} from '../curfews/actions'
import type {FenceActions} from '../fences/createFenceActions'
import type {Draft, Fence} from '../fences/fence'
import {geoZoneActions} from '../geoZones/actions'
import type {RootState} from '../rootReducer'
import type {TripTag} from '../user/account'
import {CREATE_TAG, type createTag, fetchAccount, updateTag} from '../user/actions'
import {
  cancelInvite,
  fetchSharedUsers,
  SHARE_VEHICLE,
  type shareVehicle,
  updateShareRole,
} from '../vehicleSharing/actions'
import type {PendingInvitation, SharedUser} from '../vehicleSharing/reducer'
import type {Action} from './actions'
import type {ChangedBy} from './change'

export type Records = Readonly<Record<string, object>>

/** How a new record is found where the answer to its creation was lost, and changed to what is sent now. */
export interface Creation {
  /** What the record has that was made of it. */
  sent: object
  /** Reads all records of its kind. */
  read: () => Action
  /** They, by id, once they are known. */
  select: (state: RootState) => Records | null | undefined
  /** What cannot be changed makes way: it is removed, and created anew. */
  update: (id: string, state: RootState) => Action
  /** What the service would have answered, where that is not the record itself. */
  toAnswer?: {toAnswer(record: object): unknown}['toAnswer']
}

const ofFence =
  <Kept extends Fence>(
    slice: 'curfews' | 'geoZones',
    {fetch, update}: Pick<FenceActions<Kept>, 'fetch' | 'update'>,
  ) =>
  (draft: Draft<Kept>): Creation => ({
    sent: draft,
    read: () => fetch(draft),
    select: state => state[slice].data?.[draft.vehicleId],
    update: _id => update({...draft, _id} as Draft<Kept> & Kept),
  })

/** By the type of the request, for what it creates. */
export const creations: Readonly<Record<string, (made: never) => Creation>> = {
  [curfewActions.types.create]: ofFence('curfews', curfewActions),
  [geoZoneActions.types.create]: ofFence('geoZones', geoZoneActions),
  [ADD_CONTACT]: (contact: ChangedBy<typeof addContact>) => ({
    sent: contact,
    read: fetchContacts,
    select: ({contacts: {data}}) => data && keyBy(data, ({_id}) => _id),
    update: (id, state) => updateContact(id, {userId: getAuthorizedUserId(state)!, ...contact}),
  }),
  [CREATE_CARE_EVENT]: ({vehicleId, values}: ChangedBy<typeof createCareEvent>) => ({
    // The service finds out by itself whether it is due.
    sent: omit(values, ['status']),
    read: () => fetchCareEvents({vehicleId}),
    select: ({careEvents}) => careEvents.data,
    update: careEventId => updateCareEvent({vehicleId, careEventId, values}),
  }),
  [CREATE_TAG]: (tag: ChangedBy<typeof createTag>) => ({
    sent: tag,
    read: fetchAccount,
    select: ({user}) => user.data?.tripLegTags,
    update: id => updateTag({id, ...tag}),
    toAnswer: (made: TripTag) => ({[made.id]: made}),
  }),
  [SHARE_VEHICLE]: ({vehicleId, email, role}: ChangedBy<typeof shareVehicle>) => ({
    sent: {email},
    read: () => fetchSharedUsers(vehicleId),
    select({vehicleSharing: {data}}) {
      const {users, pendingInvitations} = data?.[vehicleId] ?? {}
      const toPerson = ({invitationEmailTo}: PendingInvitation) => ({email: invitationEmailTo})
      return users && {...users, ...mapValues(pendingInvitations ?? {}, toPerson)}
    },
    update: (id, {vehicleSharing: {data}}) =>
      data?.[vehicleId]?.users[id]
        ? updateShareRole(vehicleId, id, role)
        : cancelInvite(vehicleId, id),
    toAnswer: ({_id}: SharedUser) => ({userId: _id}),
  }),
}
