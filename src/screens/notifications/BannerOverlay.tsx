import {useCallback} from 'react'
import {useStore} from 'react-redux'

import {MessageBanner} from '@/components/MessageBanner/MessageBanner'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {addSnoozedBanner} from '@/state/banners/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {SlidingCard} from './SlidingCard'
import {slidingCardOptions} from './slidingCardOptions'

/** Shows a banner until the user opens it, or closes it until the next day. */
export const BannerOverlay: NavigationComponent = () => {
  const {dispatch, getState} = useStore<RootState>()
  const {screenTopOffset} = useNavigationConstants()
  const messageId = useGlobalNavigationProps('BannerOverlay', 'messageId')
  const content = useSelector(({banners}: RootState) => banners.data?.[messageId]?.content)
  const snooze = useCallback(() => {
    // If the user pressed the card while it was closing, the banner is done and need not be snoozed.
    if (messageId in getState().banners.filtered) dispatch(addSnoozedBanner({messageId}))
  }, [dispatch, getState, messageId])
  if (!content) return null
  return (
    <SlidingCard
      isSwipeable
      announcement={`${content.title}. ${content.payload}`}
      top={screenTopOffset + 10}
      onClosed={snooze}
    >
      {close => <MessageBanner messageId={messageId} onDismiss={close} />}
    </SlidingCard>
  )
}
BannerOverlay.navigationOptions = slidingCardOptions
