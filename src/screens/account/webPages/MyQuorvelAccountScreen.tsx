import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {selectServicePage} from '@/state/webPageBrowsing/servicePage'

import {ServicePage} from './ServicePage'
import {servicePageOptions} from './servicePageOptions'

/** The page on which the user repeats a failed payment. */
export const MyQuorvelAccountScreen: NavigationComponent = () => {
  const close = useClose('modal')
  const address = useSelector((state: RootState) =>
    selectServicePage(state, '/account', 'payment-failure'),
  )
  return <ServicePage address={address} isReadyAt={() => true} onDismiss={close} />
}
MyQuorvelAccountScreen.navigationOptions = servicePageOptions(
  'My Quorvel Account',
  'myQuorvelAccountScreenCancelButton',
)
