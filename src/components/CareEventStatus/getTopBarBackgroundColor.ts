import {DEFAULT_TOP_BAR_BACKGROUND_COLOR} from '@/navigation/options/defaultNavigationOptions'
import type {Theme} from '@/themes/themes'

import {getStatusColor} from './getStatusColor'

/** The top bar of a care event has the colour of its status. */
export const getTopBarBackgroundColor = (status: string | undefined, theme: Theme): string =>
  getStatusColor(status, theme) ?? DEFAULT_TOP_BAR_BACKGROUND_COLOR
