import {isEqual, omit, pick} from 'es-toolkit'

import type {Contact} from '@/state/contacts/actions'
import {isRecipient, switchRecipient} from '@/state/driveAlerts/settings'
import type {RootState} from '@/state/rootReducer'
import {selectUserAccount} from '@/state/user/selectors'

/** The vehicles that the user has switched on or off for a recipient in the form. For all others the
 * notification rules decide, which may still be loading. */
export type VehicleChoices = Readonly<Partial<Record<string, boolean>>>

/** An SMS recipient in a form. */
export interface Recipient {
  name: string
  phoneNumber: string
  /** Undefined if it is unknown. */
  isSelf: boolean | undefined
  vehicles: VehicleChoices
}

const nobody = {name: '', phoneNumber: '', isSelf: undefined}

/** The edited recipient, or the vehicle for which a new one is added. */
export type RecipientTarget = {contactId: string} | {vehicleId: string}

type Rules = RootState['driveAlerts']['data']

/** The initial values of the form. The first recipient of an account is most likely the user himself. */
export function toRecipient(state: RootState, whom: RecipientTarget): Recipient {
  const {data: contacts} = state.contacts
  if ('contactId' in whom) return {...findContact(contacts, whom.contactId), vehicles: {}}
  const person = contacts?.length === 0 ? toOwnContact(state) : nobody
  return {...person, vehicles: {[findToldVehicle(state, whom.vehicleId)]: true}}
}

/** The vehicle for which a recipient is added. One without notification rules is replaced by the first vehicle that
 * has some. */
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

/** For each vehicle with notification rules, whether the recipient is informed about its impacts. */
export const toVehicleChoices = (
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

/** The changes of the vehicles' notification rules that match the choices in the form. */
export const toRuleChanges = (rules: Rules, contactId: string, choices: VehicleChoices) =>
  Object.values(rules ?? {}).flatMap(settings => {
    const isTold = choices[settings.vehicleId]
    return isTold === undefined || isTold === isRecipient(settings, contactId)
      ? []
      : [{settings, instructions: switchRecipient(contactId, isTold)}]
  })

/** Whether something other than the vehicles was changed. */
export const isContactChanged = (before: Recipient, after: Recipient) =>
  !isEqual(omit(before, ['vehicles']), omit(after, ['vehicles']))
