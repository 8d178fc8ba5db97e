import {buildConfig} from '../buildConfig/buildConfig'
import {showActionSheet, showAlert} from '../dialogs/dialogs'

export interface SimulatedIdentity {
  email: string
  firstName: string
  lastName: string
  /** What the provider vouches for the identity with. */
  token: string
}

const names = {facebook: 'Facebook', google: 'Google', apple: 'Apple'}

/** The providers sign users in to registered phone applications only. Here the simulated service stands in
 * for them: it offers identities with an account and without one. Null when the user backs out. */
export async function chooseIdentity(
  provider: keyof typeof names,
): Promise<SimulatedIdentity | null> {
  const title = `Continue with ${names[provider]}`
  const answer = await fetch(`${buildConfig.API_URL}/sim/identities/${provider}`)
  if (!answer.ok) {
    showAlert(title, 'This sign-in works on phones only.')
    return null
  }
  const identities: SimulatedIdentity[] = await answer.json()
  const options = [...identities.map(({email}) => email), 'Fail', 'Cancel']
  const cancelButtonIndex = options.length - 1
  return new Promise((resolve, reject) =>
    showActionSheet({title, options, cancelButtonIndex}, index => {
      if (index === identities.length) reject(new Error(`${names[provider]} did not answer`))
      else resolve(identities[index] ?? null)
    }),
  )
}
