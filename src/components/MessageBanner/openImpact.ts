import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {Route} from '@/state/router/parseRoute'
import type {Theme} from '@/themes/themes'

/** Opens the impact that a link of a notification or banner leads to, over whatever is shown. */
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
          // Several impacts can be open at a time.
          `IncidentDetectionScreen-${eventId}`,
        ),
      ],
    },
  })
}
