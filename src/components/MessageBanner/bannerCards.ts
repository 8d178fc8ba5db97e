import type {ComponentType} from 'react'
import type {ViewProps} from 'react-native'

import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {BannerMessage} from '@/state/banners/bannerMessage'
import {parseRoute, type Route} from '@/state/router/parseRoute'
import type {Theme} from '@/themes/themes'

import {ImpactDetectionBanner} from './ImpactDetectionBanner'
import {PaymentFailureBanner} from './PaymentFailureBanner'

export interface BannerCardProps extends ViewProps {
  message: BannerMessage
  onPress: () => void
  /** Gives the card a button that closes it. */
  onDismiss?: () => void
}

interface BannerKind {
  Card: ComponentType<BannerCardProps>
  open: (theme: Theme) => void
}

/** What a banner looks like and what it opens follow from its link. None but these two are shown. */
export function bannerKind(href: string | undefined): BannerKind | undefined {
  const route = href === undefined ? undefined : parseRoute(href)
  switch (route?.pattern) {
    case '/:vehicleId/drive/trip-incident':
      return {Card: ImpactDetectionBanner, open: theme => openImpact(route, theme)}
    case '/payment-failure':
      return {Card: PaymentFailureBanner, open: openAccountPage}
    default:
      return undefined
  }
}

function openImpact({props}: Route, theme: Theme) {
  const {vehicleId = '', eventId, time} = props
  ThrottleNavigation.showModal({
    stack: {
      children: [
        screen(
          'IncidentDetectionScreen',
          {vehicleId, eventId, time},
          withTopBar(theme['header/impact'], theme),
          // Several impacts can be open at a time.
          `IncidentDetectionScreen-${eventId}`,
        ),
      ],
    },
  })
}

const openAccountPage = (theme: Theme) =>
  ThrottleNavigation.showModal({
    stack: {
      children: [screen('MyQuorvelAccountScreen', {}, withTopBar(theme['generic/blue'], theme))],
    },
  })

const withTopBar = (color: string, theme: Theme) => ({
  topBar: {background: {color}},
  layout: {componentBackgroundColor: theme.vehiclesScreenBackgroundColor},
})
