import {useDispatch} from 'react-redux'

import {useClose} from '@/navigation/commands/useClose'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {submitIgnored} from '@/state/reviews/actions'
import type {RootState} from '@/state/rootReducer'
import {isProductionApp} from '@/state/runtimeConfig/tiers'
import {useSelector} from '@/state/useSelector'
import {selectServicePage} from '@/state/webPageBrowsing/servicePage'

import {ServicePage} from './ServicePage'
import {servicePageOptions} from './servicePageOptions'

const DISMISS = 'jotFormScreenCancelButton'

/** A form on a web page of the service, which closes itself once it is sent. */
export const JotFormScreen: NavigationComponent = () => {
  const dispatch = useDispatch()
  const formPath = useGlobalNavigationProps('JotFormScreen', 'formPath')
  const address = useSelector((state: RootState) => selectServicePage(state, `/forms/${formPath}`))
  const close = useClose('modal')
  useTopBarButtonPress(DISMISS, () => dispatch(submitIgnored()))
  return <ServicePage address={address} isReadyAt={isGate} onDismiss={close} />
}
JotFormScreen.navigationOptions = servicePageOptions('Feedback', DISMISS)

/** The servers of test builds have a sign-in page of their own, which does not send the application's messages. */
const isGate = (address: string) => !isProductionApp() && address.includes('cloudflare')
