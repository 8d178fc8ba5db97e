import {showAlert} from '@/platform/dialogs/dialogs'
import {externalApps} from '@/platform/externalApps/externalApps'
import {facebook} from '@/platform/identityProviders/facebook'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'

const TITLE = 'Facebook Needs Your Permission'
const REASON =
  'Facebook only signs you in if you allow it to track you. The other ways to sign in do not need this.'

/** On iPhones, Facebook signs in only those who let it track them. Whoever refuses learns why nothing happens, and
 * later also where to allow it: iOS does not ask again. */
export async function mayFacebookTrack(): Promise<boolean> {
  const known = await nullIfItFails(facebook.readTrackingPermission)
  if (known === 'granted') return true
  if (known === 'denied') {
    showAlert(TITLE, `${REASON} You can allow it in Settings.`, [
      {text: 'Cancel', style: 'cancel'},
      {text: 'Settings', onPress: () => void externalApps.openSettings()},
    ])
    return false
  }
  const answer = await nullIfItFails(facebook.requestTrackingPermission)
  if (answer !== 'granted') showAlert(TITLE, REASON)
  return answer === 'granted'
}
