import {buildConfig} from '../buildConfig/buildConfig'

type Provider = 'facebook' | 'google' | 'apple'

export interface SimulatedIdentity {
  email: string
  firstName: string
  lastName: string
  /** Proves the identity to the service. */
  accessToken?: string
  idToken?: string
  authorizationCode?: string
}

type Answer =
  {outcome: 'signedIn'; userData: SimulatedIdentity} | {outcome: 'cancelled'} | {outcome: 'failed'}

/** How often to check whether the user has closed the window: no event reports it. */
const CLOSED_CHECK_INTERVAL = 300

/** The providers accept registered phone applications only. In a browser, a window of the simulated service
 * lets the user choose an identity instead. Null when the user cancels. */
export async function chooseIdentity(provider: Provider): Promise<SimulatedIdentity | null> {
  const address = new URL('/sign-in-provider', buildConfig.API_URL)
  address.searchParams.set('provider', provider)
  address.searchParams.set('origin', window.location.origin)
  const dialog = window.open(address, 'sign-in-provider', 'popup,width=400,height=600')
  if (!dialog) throw new Error('The browser did not open the sign-in window')

  const answer = await answerOf(dialog, address.origin)
  if (answer.outcome === 'failed') throw new Error(`The sign-in with ${provider} failed`)
  return answer.outcome === 'signedIn' ? answer.userData : null
}

const answerOf = (dialog: Window, origin: string) =>
  new Promise<Answer>(resolve => {
    const finish = (answer: Answer) => {
      clearInterval(watching)
      window.removeEventListener('message', receive)
      resolve(answer)
    }
    const receive = (message: MessageEvent) => {
      if (message.source === dialog && message.origin === origin) finish(message.data)
    }
    window.addEventListener('message', receive)
    const watching = setInterval(() => {
      // The window answers before it closes, but the answer may still be on its way.
      if (dialog.closed) setTimeout(finish, CLOSED_CHECK_INTERVAL, {outcome: 'cancelled'})
    }, CLOSED_CHECK_INTERVAL)
  })
