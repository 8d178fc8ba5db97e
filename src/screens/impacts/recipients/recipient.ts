import {isEqual, omit, pick} from 'es-toolkit'

import type {Contact} from '@/state/contacts/actions'
import {isRecipient, switchRecipient} from '@/state/driveAlerts/settings'
import type {RootState} from '@/state/rootReducer'
import {selectUserAccount} from '@/state/user/selectors'

/** Of which vehicles' impacts the user wants somebody to be told, or not to be told. Of the others, their rules
 * say it: those may still be on their way when he is edited. */
export type VehicleChoices = Readonly<Partial<Record<string, boolean>>>

/** Somebody who is told of impacts, as a form has him. */
export interface Recipient {
  name: string
  phoneNumber: string
  /** Undefined unless somebody has said so. */
  isSelf: boolean | undefined
  vehicles: VehicleChoices
}

const nobody = {name: '', phoneNumber: '', isSelf: undefined}

/** One who is edited, or somebody new whom the user adds to those that are told of a vehicle. */
export type Whom = {contactId: string} | {vehicleId: string}

type Rules = RootState['driveAlerts']['data']

/** What the form begins with. The first recipient of an account is most likely the user. */
export function toRecipient(state: RootState, whom: Whom): Recipient {
  const {data: contacts} = state.contacts
  if ('contactId' in whom) return {...findContact(contacts, whom.contactId), vehicles: {}}
  const person = contacts?.length === 0 ? toOwnContact(state) : nobody
  return {...person, vehicles: {[findToldVehicle(state, whom.vehicleId)]: true}}
}

/** One without rules cannot tell anybody of anything: then the first one does. */
const findToldVehicle = ({driveAlerts: {data: rules}}: RootState, vehicleId: string) =>
  (rules && !(vehicleId in rules) && Object.keys(rules)[0]) || vehicleId

function findContact(contacts: readonly Contact[] | null, contactId: string) {
  const contact = contacts?.find(({_id}) => _id === contactId)
  return contact ? pick(contact, ['name', 'phoneNumber', 'isSelf']) : nobody
}

function toOwnContact(state: RootState) {
  const {fullName = '', phoneNumber = ''} = selectUserAccount(state) ?? {}
  return {name: fullName, phoneNumber, isSelf: true}
}

/** Whether he is told of the impacts of each vehicle that has rules. */
export const findVehicles = (
  rules: Rules,
  contactId: string | undefined,
  choices: VehicleChoices = {},
): VehicleChoices =>
  Object.fromEntries(
    Object.values(rules ?? {}).map(settings => {
      const isToldNow = contactId !== undefined && isRecipient(settings, contactId)
      return [settings.vehicleId, choices[settings.vehicleId] ?? isToldNow]
    }),
  )

/** What the rules of vehicles have to take for a contact to be told as the user has chosen. */
export const toRuleChanges = (rules: Rules, contactId: string, choices: VehicleChoices) =>
  Object.values(rules ?? {}).flatMap(settings => {
    const isTold = choices[settings.vehicleId]
    return isTold === undefined || isTold === isRecipient(settings, contactId)
      ? []
      : [{settings, instructions: switchRecipient(contactId, isTold)}]
  })

/** Whether more than the vehicles differ. */
export const isContactChanged = (before: Recipient, after: Recipient) =>
  !isEqual(omit(before, ['vehicles']), omit(after, ['vehicles']))
