import {useCallback} from 'react'
import {useDispatch} from 'react-redux'

import {ApiNoticeBannerCard} from '@/components/ApiNoticeBannerCard/ApiNoticeBannerCard'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {withTrackScreenViewOnMount} from '@/navigation/wrappers/withTrackScreenViewOnMount'
import {isIOS} from '@/platform/device/operatingSystem'
import {dismissApiNotice} from '@/state/apiNotices/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {SlidingCard} from './SlidingCard'
import {slidingCardOptions} from './slidingCardOptions'

/** Shows a notice about the service until the user closes it. */
const ApiNotice: NavigationComponent = () => {
  const dispatch = useDispatch()
  const {statusBarHeight, topBarHeight} = useNavigationConstants()
  const notice = useGlobalNavigationProps('ApiNoticeBannerOverlay', 'notice')
  const dismiss = useCallback(() => dispatch(dismissApiNotice(notice)), [dispatch, notice])
  const {subject, updates} = notice
  return (
    <SlidingCard
      announcement={[subject, updates?.at(-1)?.content].filter(Boolean).join('. ')}
      top={statusBarHeight + (isIOS() ? 0 : topBarHeight)}
      onClosed={dismiss}
    >
      {close => <ApiNoticeBannerCard notice={notice} onPress={close} style={{minHeight: 140}} />}
    </SlidingCard>
  )
}
ApiNotice.displayName = 'ApiNoticeBannerOverlay'
ApiNotice.navigationOptions = slidingCardOptions

export const ApiNoticeBannerOverlay = withTrackScreenViewOnMount(ApiNotice)
