import {hashPassword} from '../service/passwords'
import {namedId} from '../service/random'
import type {Service} from '../service/Service'
import {createUser} from '../service/users'
import type {Account, Identity, IdentityKind} from '../types'

type Person = {
  kind: IdentityKind
  identity: Identity
  /** The passwords are shown at the start, because the accounts are there to be tried. */
  password?: string
  account: Partial<Account>
  about: string
}

export const seededTags = {business: namedId('tag business'), school: namedId('tag school')}

const tagsFrom = (createdDate: string): Account['tripLegTags'] => ({
  [seededTags.business]: {name: 'Business', color: '#1f69f2', createdDate},
  [seededTags.school]: {name: 'School run', color: '#f28c28', createdDate},
  [namedId('tag without name')]: {color: '#8e24aa', createdDate},
  [namedId('deleted tag')]: {name: 'Old', color: '#9e9e9e', createdDate, _deleted: true},
})

export const PEOPLE = {
  morgan: {
    kind: 'localUser',
    identity: {firstName: 'Morgan', lastName: 'Reyes', email: 'morgan@quorvel.example'},
    password: 'drive-safely',
    account: {
      locale: 'en-US',
      phoneNumber: '+13125550142',
      preferredUnits: 'imperial',
      preferredFuelEconomyUnits: 'mpg',
    },
    about: 'imperial units, vehicles of every kind',
  },
  lena: {
    kind: 'googleUser',
    identity: {name: 'Lena Vogt', email: 'lena@quorvel.example'},
    account: {locale: 'de-DE', preferredUnits: 'metric', preferredFuelEconomyUnits: 'l100km'},
    about: 'signs in with Google only, metric units, no tags, shares vehicles with Morgan',
  },
  noor: {
    kind: 'localUser',
    identity: {firstName: 'Noor', lastName: 'Haddad', email: 'noor@quorvel.example'},
    password: 'first-vehicle',
    account: {locale: 'en-US'},
    about: 'no vehicles and no contacts',
  },
  sam: {
    kind: 'localUser',
    identity: {firstName: 'Sam', lastName: 'Okafor', email: 'sam@quorvel.example'},
    password: 'only-one-car',
    account: {locale: 'en-CA', preferredUnits: 'metric', preferredFuelEconomyUnits: 'kml'},
    about: 'a single vehicle',
  },
  frida: {
    kind: 'facebookUser',
    identity: {name: 'Frida Lund', email: 'frida@quorvel.example'},
    account: {locale: 'en-US'},
    about: 'signs in with Facebook only, no vehicles',
  },
  ari: {
    kind: 'appleUser',
    identity: {firstName: 'Ari', lastName: 'Cohen', email: 'ari@quorvel.example'},
    account: {locale: 'en-US'},
    about: 'signs in with Apple only, no vehicles',
  },
} satisfies Record<string, Person>
export type PersonName = keyof typeof PEOPLE

export const personId = (name: PersonName) => namedId(`person ${name}`)

export function seedPeople({data, clock}: Service) {
  const since = new Date(clock.now() - 200 * 86_400_000).toISOString()
  for (const [name, person] of Object.entries<Person>(PEOPLE)) {
    createUser(data, {
      _id: namedId(`person ${name}`),
      kind: person.kind,
      identity: {...person.identity},
      ...(person.password && {passwordHash: hashPassword(person.password)}),
      account: {...person.account, ...(name === 'morgan' && {tripLegTags: tagsFrom(since)})},
    })
  }
}
