import {DEFAULT_TOP_BAR_BACKGROUND_COLOR} from '@/navigation/options/defaultNavigationOptions'
import type {Theme} from '@/themes/themes'

/** The top bar of a care event tells its status. A link may name one that the application does not know. */
export function getTopBarBackgroundColor(status: string | undefined, theme: Theme): string {
  switch (status) {
    case 'completed':
      return theme['generic/green']
    case 'upcoming':
      return theme['generic/amber']
    case 'overdue':
      return theme['generic/red']
    default:
      return DEFAULT_TOP_BAR_BACKGROUND_COLOR
  }
}
