import {isEqual, pick} from 'es-toolkit'

import type {Contact} from '@/state/contacts/actions'
import {isRecipient, switchRecipient} from '@/state/driveAlerts/settings'
import type {RootState} from '@/state/rootReducer'
import {selectUserAccount} from '@/state/user/selectors'

/** Somebody who is told of impacts, as a form has him. */
export interface Recipient {
  name: string
  phoneNumber: string
  /** Undefined unless somebody has said so. */
  isSelf: boolean | undefined
  /** The vehicles whose impacts he is told of, sorted. */
  vehicleIds: readonly string[]
}

const nobody = {name: '', phoneNumber: '', isSelf: undefined}

type Rules = RootState['driveAlerts']['data']

/** What the form begins with. The first recipient of an account is most likely the user. */
export function toRecipient(state: RootState, contactId: string | undefined): Recipient {
  const contacts = state.contacts.data ?? []
  return {
    ...(contacts.length > 0 ? findContact(contacts, contactId) : toOwnContact(state)),
    vehicleIds: findVehicles(state.driveAlerts.data, contactId),
  }
}

function findContact(contacts: readonly Contact[], contactId: string | undefined) {
  const contact = contacts.find(({_id}) => _id === contactId)
  return contact ? pick(contact, ['name', 'phoneNumber', 'isSelf']) : nobody
}

function toOwnContact(state: RootState) {
  const {fullName = '', phoneNumber = ''} = selectUserAccount(state) ?? {}
  return {name: fullName, phoneNumber, isSelf: true}
}

/** Somebody new gets the first vehicle. */
function findVehicles(rules: Rules, contactId: string | undefined) {
  const all = Object.values(rules ?? {})
  const chosen = contactId ? all.filter(each => isRecipient(each, contactId)) : all.slice(0, 1)
  return chosen.map(({vehicleId}) => vehicleId).sort()
}

/** What the rules of vehicles have to take when the recipient is told of others than before. */
export const toRuleChanges = (
  rules: Rules,
  contactId: string,
  {before, after}: Record<'before' | 'after', readonly string[]>,
) =>
  Object.values(rules ?? {})
    .filter(({vehicleId}) => before.includes(vehicleId) !== after.includes(vehicleId))
    .map(settings => ({
      settings,
      instructions: switchRecipient(contactId, after.includes(settings.vehicleId)),
    }))

/** Whether more than the vehicles differ. */
export const isContactChanged = (before: Recipient, after: Recipient) =>
  !isEqual({...before, vehicleIds: []}, {...after, vehicleIds: []})
