import {isNil, omit, omitBy} from 'es-toolkit'

import {now} from '@/platform/clock/clock'

import {
  type OAuthProvider,
  type OAuthUser,
  SignInAnswer,
  tryPassword,
  tryProvider,
  withoutSession,
} from '../authentication/actions'
import {checkBySignIn} from '../authentication/checkBySignIn'
import {table} from '../readers'
import {createPlainAction} from '../requests/actions'
import {type ChangeMeta, changing} from '../requests/change'
import {findNewRecord, lostAnswerCheck} from '../requests/lostAnswer'
import type {PatchOperation} from '../requests/patchOperation'
import {path} from '../requests/path'
import {
  AccountDocument,
  type PreferredFuelEconomyUnits,
  type TripTag,
  TripTagDocument,
  type UnitSystem,
} from './account'

const ACCOUNT_URL = '/useraccounts'

export const FETCH_ACCOUNT = 'user/FETCH_ACCOUNT'
export const fetchAccount = createPlainAction(FETCH_ACCOUNT, () => ({
  request: {url: ACCOUNT_URL, answer: AccountDocument},
}))

const changingAccount = <Changed>(changed: Changed, part: string) =>
  changing([changed], {records: [`account/${part}`], fetchAgain: () => [fetchAccount()]})

interface NewAccount {
  firstName: string
  lastName: string
  email: string
  password: string
  phoneNumber?: string
  locale?: string
  /** The invitation to a shared vehicle that the user is accepting. */
  invitationShortId?: string
}

/** If the answer is lost, a successful sign-in shows that the account was created. Whoever registers with the
 * password of an account that exists is signed in, too. */
const creatingAccount = (signIn: ReturnType<typeof tryPassword | typeof tryProvider>) => ({
  ...withoutSession(),
  ...changing([], {
    records: [],
    whenUnanswered: lostAnswerCheck({
      read: () => signIn,
      find: ({reading}) => reading ?? null,
      toAnswer: answer => omit(answer, ['action']),
      isRefusedTwice: true,
    }),
  }),
})

export const CREATE_ACCOUNT = 'user/CREATE_ACCOUNT'
export const createAccount = createPlainAction(
  CREATE_ACCOUNT,
  ({firstName, lastName, email, password, phoneNumber, locale, invitationShortId}: NewAccount) => ({
    request: {
      url: ACCOUNT_URL,
      method: 'POST',
      data: {
        localUser: {firstName, lastName, email, password},
        ...omitBy({phoneNumber, locale, invitationShortId}, value => !value),
      },
      answer: SignInAnswer,
    },
  }),
  ({email, password}) => creatingAccount(tryPassword({email, password})),
)

export const CREATE_ACCOUNT_VIA_OAUTH = 'user/CREATE_ACCOUNT_VIA_OAUTH'
export const createAccountViaOAuth = createPlainAction(
  CREATE_ACCOUNT_VIA_OAUTH,
  (oauthProvider: OAuthProvider, userData: OAuthUser) => ({
    request: {
      url: '/authentications/oauth-user/federated-auth-passed',
      method: 'POST',
      headers: {createUser: 'true'},
      data: {oauthProvider, userData},
      answer: SignInAnswer,
    },
  }),
  (oauthProvider, userData) => creatingAccount(tryProvider(oauthProvider, userData)),
)

export const DELETE_ACCOUNT = 'user/DELETE_ACCOUNT'
export const deleteAccount = createPlainAction(
  DELETE_ACCOUNT,
  () => ({request: {url: `${ACCOUNT_URL}/delete-account`, method: 'DELETE'}}),
  () => changing([], {records: ['account']}),
)

export const UPDATE_PHONE_NUMBER = 'user/UPDATE_PHONE_NUMBER'
/** An empty number removes the stored one. */
export const updatePhoneNumber = createPlainAction(
  UPDATE_PHONE_NUMBER,
  ({phoneNumber}: {phoneNumber: string}) => ({
    request: patchAccount(
      phoneNumber ? [add('/phoneNumber', phoneNumber)] : [{op: 'remove', path: '/phoneNumber'}],
    ),
  }),
  ({phoneNumber}) => changingAccount({phoneNumber}, 'phone number'),
)

export const CHANGE_PASSWORD = 'user/CHANGE_PASSWORD'
interface PasswordChange {
  currentPassword: string
  newPassword: string
}
export const changePassword = createPlainAction(
  CHANGE_PASSWORD,
  ({currentPassword, newPassword}: PasswordChange) => ({
    request: {
      url: `${ACCOUNT_URL}/changepassword`,
      method: 'POST',
      data: {oldPassword: currentPassword, newPassword},
    },
  }),
  ({newPassword}): ChangeMeta =>
    changing([], {
      records: [],
      whenUnanswered: {
        ...checkBySignIn(newPassword, ({user}) => user.data?.email),
        // An earlier attempt whose answer was lost has already changed the password.
        update: (currentPassword: string) => changePassword({currentPassword, newPassword}),
      },
    }),
)

interface UnitPreferences {
  preferredUnits?: UnitSystem
  preferredFuelEconomyUnits?: PreferredFuelEconomyUnits
}

export const CHANGE_PREFERRED_UNITS = 'user/CHANGE_PREFERRED_UNITS'
/** Changes the units that are given and keeps the others. */
export const changePreferredUnits = createPlainAction(
  CHANGE_PREFERRED_UNITS,
  ({preferredUnits, preferredFuelEconomyUnits}: UnitPreferences) => ({
    request: patchAccount(addGiven({preferredUnits, preferredFuelEconomyUnits})),
  }),
  ({preferredUnits, preferredFuelEconomyUnits}) =>
    changingAccount(omitBy({preferredUnits, preferredFuelEconomyUnits}, isNil), 'units'),
)

const tagsById = table(TripTagDocument)

export const CREATE_TAG = 'user/CREATE_TAG'
export const createTag = createPlainAction(
  CREATE_TAG,
  ({name, color}: Pick<TripTag, 'color' | 'name'>) => ({
    request: {
      url: `${ACCOUNT_URL}/tags/`,
      method: 'POST',
      data: {name, color, createdDate: new Date(now()).toISOString()},
      answer: tagsById,
    },
  }),
  tag =>
    changing([tag], {
      records: [],
      fetchAgain: () => [fetchAccount()],
      whenUnanswered: findNewRecord({
        sent: tag,
        read: fetchAccount,
        select: ({user}) => user.data?.tripLegTags,
        update: id => updateTag({id, ...tag}),
        toBody: (made: TripTag) => ({[made.id]: made}),
      }),
    }),
)

const tagUrl = (id: string) => path`/useraccounts/tags/${id}`

export const DELETE_TAG = 'user/DELETE_TAG'
export const deleteTag = createPlainAction(
  DELETE_TAG,
  ({id}: Pick<TripTag, 'id'>) => ({
    request: {url: tagUrl(id), method: 'DELETE'},
  }),
  ({id}) => changingAccount({id}, `tags/${id}`),
)

export const UPDATE_TAG = 'user/UPDATE_TAG'
export const updateTag = createPlainAction(
  UPDATE_TAG,
  ({id, name, color}: Pick<TripTag, 'id'> & Partial<Pick<TripTag, 'color' | 'name'>>) => ({
    request: {
      url: tagUrl(id),
      method: 'PATCH',
      data: addGiven({name, color}),
      answer: TripTagDocument,
    },
  }),
  ({id, name, color}) => changingAccount({id, ...omitBy({name, color}, isNil)}, `tags/${id}`),
)

const patchAccount = (data: PatchOperation[]) => ({url: ACCOUNT_URL, method: 'PATCH', data})

const add = (path: string, value: unknown): PatchOperation => ({op: 'add', path, value})

const addGiven = (values: Record<string, unknown>) =>
  Object.entries(omitBy(values, isNil)).map(([name, value]) => add(`/${name}`, value))
