import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {Route} from '@/state/router/parseRoute'
import type {Theme} from '@/themes/themes'

/** Opens the impact that a notification or banner links to, over the current screens. */
export function openImpact({props}: Route, theme: Theme) {
  const {vehicleId = '', eventId, time} = props
  ThrottleNavigation.showModal({
    stack: {
      children: [
        screen(
          'IncidentDetectionScreen',
          {vehicleId, eventId, time},
          {
            topBar: {background: {color: theme['header/impact']}},
            layout: {componentBackgroundColor: theme.vehiclesScreenBackgroundColor},
          },
          // Several impacts can be open at the same time.
          eventId,
        ),
      ],
    },
  })
}
