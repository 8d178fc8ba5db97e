import type {ViewProps} from 'react-native'
import {useDispatch} from 'react-redux'

import {markViewed, removeSnoozedBanner} from '@/state/banners/actions'
import {bannerRoute} from '@/state/banners/bannerRoute'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {bannerKinds} from './bannerCards'

interface MessageBannerProps extends ViewProps {
  messageId: string
  /** Adds a button that closes the card. */
  onDismiss?: () => void
}

/** The card of a banner message, which opens what the message is about. */
export function MessageBanner({messageId, onDismiss, style, ...props}: MessageBannerProps) {
  const theme = useTheme()
  const dispatch = useDispatch()
  const message = useSelector((state: RootState) => state.banners.data?.[messageId])
  const route = message && bannerRoute(message)
  if (!route) return null

  const {Card, open} = bannerKinds[route.pattern]
  const follow = () => {
    dispatch(markViewed({messageIds: [messageId]}))
    dispatch(removeSnoozedBanner({messageId}))
    open(route, theme)
  }
  return (
    <Card
      {...props}
      message={message}
      onPress={follow}
      onDismiss={onDismiss}
      style={[{minHeight: 98}, style]}
    />
  )
}
