import {isIOS} from '@/platform/device/operatingSystem'

/** The lowest zooms at which weather alerts are fetched, shown, opened by a press and labelled with their ids. */
export const WEATHER_ZOOM_LOD = {
  SHOW_ALERTS: 6.75,
  SHOW_ALERTS_AND_ID: isIOS() ? 6.75 : 8,
}
