import type {ViewProps} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {markViewed, removeSnoozedBanner} from '@/state/banners/actions'
import type {RootState} from '@/state/rootReducer'
import {useTheme} from '@/themes/useTheme'

import {bannerKind} from './bannerCards'

interface MessageBannerProps extends ViewProps {
  messageId: string
  /** Gives the card a button that closes it. A press of the card calls it too. */
  onDismiss?: () => void
}

/** A message that waits for the user, as a card which leads to what it is about. */
export function MessageBanner({messageId, onDismiss, style, ...props}: MessageBannerProps) {
  const theme = useTheme()
  const dispatch = useDispatch()
  const message = useSelector((state: RootState) => state.banners.data?.[messageId])
  const kind = message && bannerKind(message.content.data?.href)
  if (!kind) return null

  const follow = () => {
    onDismiss?.()
    dispatch(markViewed({messageIds: [messageId]}))
    dispatch(removeSnoozedBanner({messageId}))
    kind.open(theme)
  }
  return (
    <kind.Card
      {...props}
      message={message}
      onPress={follow}
      onDismiss={onDismiss}
      style={[{minHeight: 98}, style]}
    />
  )
}
