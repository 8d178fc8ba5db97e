import type {Service} from '../service/Service'
import {findUserByEmail, fullNameOf} from '../service/users'
import type {IdentityKind} from '../types'
import {forScript, html, page} from './page'

const PROVIDERS = {
  google: {name: 'Google', userType: 'googleUser'},
  facebook: {name: 'Facebook', userType: 'facebookUser'},
  apple: {name: 'Apple', userType: 'appleUser'},
} as const satisfies Record<string, {name: string; userType: IdentityKind}>
type Provider = keyof typeof PROVIDERS
export const isProvider = (name: string | undefined): name is Provider =>
  name !== undefined && name in PROVIDERS

type Person = {email: string; firstName: string; lastName: string}

/** What the provider's own library returns to the application after a sign-in. */
function describePerson({tokens}: Service, provider: Provider, person: Person) {
  const token = tokens.issue({provider, email: person.email})
  const {userType} = PROVIDERS[provider]
  if (provider === 'facebook') return {userType, accessToken: token, ...person}
  if (provider === 'google') return {userType, idToken: token, ...person}
  return {userType, idToken: token, authorizationCode: 'simulated', clientId: 'quorvel', ...person}
}

function newcomer({data}: Service): Person {
  for (let number = 1; ; number += 1) {
    const email = `robin${number}@quorvel.example`
    if (!findUserByEmail(data, email)) return {email, firstName: 'Robin', lastName: 'Park'}
  }
}

/** The dialog of a sign-in provider for browsers. It sends the user's choice to the window that opened it, and
 * closes. */
export function signInDialog(service: Service, provider: Provider, openerOrigin: string) {
  const {name, userType} = PROVIDERS[provider]
  const known = [...service.data.users.values()]
    .filter(user => !user.isDeleted && user.account[userType])
    .map(user => {
      const [firstName = '', ...rest] = fullNameOf(user).split(' ')
      return {email: user.email, firstName, lastName: rest.join(' ')}
    })
  const choices = [
    ...known.map(person => ({person, note: 'has a Quorvel account'})),
    {person: newcomer(service), note: 'has no Quorvel account yet'},
  ].map(({person, note}) => ({
    title: `${person.firstName} ${person.lastName}`,
    detail: `${person.email}, ${note}`,
    answer: {outcome: 'signedIn', userData: describePerson(service, provider, person)},
  }))
  const answers = [
    ...choices,
    {title: 'Cancel', detail: 'close without signing in', answer: {outcome: 'cancelled'}},
    {title: 'Fail', detail: `as when ${name} cannot be reached`, answer: {outcome: 'failed'}},
  ]
  return page(
    `Sign in with ${name}`,
    html`<p class="quiet">This simulated dialog stands in for ${name}.</p>
${answers.map(({title, detail}) => html`<button>${title}<br><small class="quiet">${detail}</small></button>`)}
<script>
const answers = ${forScript(answers.map(({answer}) => ({type: 'signInProvider', ...answer})))}
document.querySelectorAll('button').forEach((button, index) => {
  button.onclick = () => {
    window.opener?.postMessage(answers[index], ${forScript(openerOrigin)})
    window.close()
  }
})
</script>`,
  )
}
