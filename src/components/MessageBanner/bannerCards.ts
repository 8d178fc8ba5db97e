import type {ComponentType} from 'react'
import type {ViewProps} from 'react-native'

import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {BannerMessage} from '@/state/banners/bannerMessage'
import type {BannerRoute} from '@/state/banners/bannerRoute'
import type {Theme} from '@/themes/themes'

import {ImpactDetectionBanner} from './ImpactDetectionBanner'
import {openImpact} from './openImpact'
import {PaymentFailureBanner} from './PaymentFailureBanner'

export interface BannerCardProps extends ViewProps {
  message: BannerMessage
  onPress: () => void
  /** Adds a button that closes the card. */
  onDismiss?: () => void
}

interface BannerKind {
  Card: ComponentType<BannerCardProps>
  open: (route: BannerRoute, theme: Theme) => void
}

/** The look and the action of a banner, by the address that it links to. */
export const bannerKinds: Record<BannerRoute['pattern'], BannerKind> = {
  '/:vehicleId/drive/trip-incident': {
    Card: ImpactDetectionBanner,
    open: ({props: {vehicleId = '', ...props}}, theme) => openImpact({vehicleId, ...props}, theme),
  },
  '/payment-failure': {Card: PaymentFailureBanner, open: openAccountPage},
}

function openAccountPage(_route: BannerRoute, theme: Theme) {
  ThrottleNavigation.showModal({
    stack: {
      children: [
        screen(
          'MyQuorvelAccountScreen',
          {},
          {
            topBar: {background: {color: theme['generic/blue']}},
            layout: {componentBackgroundColor: theme.vehiclesScreenBackgroundColor},
          },
        ),
      ],
    },
  })
}
