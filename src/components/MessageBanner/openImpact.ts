import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {ComponentInputs} from '@/state/globalNavigationProps/inputs'
import type {Theme} from '@/themes/themes'

/** Opens an impact over the current screens. */
export function openImpact(
  {vehicleId, eventId, time}: ComponentInputs['IncidentDetectionScreen'],
  theme: Theme,
) {
  const options = {
    topBar: {background: {color: theme['header/impact']}},
    layout: {componentBackgroundColor: theme.vehiclesScreenBackgroundColor},
  }
  // Several impacts can be open at the same time.
  const impact = screen('IncidentDetectionScreen', {vehicleId, eventId, time}, options, eventId)
  ThrottleNavigation.showModal({stack: {children: [impact]}})
}
