import {about, type Stops} from '../Stop'

export const notifications = {
  AlertsScreen: about('commuter'),
  AlertsBottomCardSheetOverlay: {},
  ApiNoticeBannerOverlay: {},
  BannerOverlay: {},
} satisfies Partial<Stops>
