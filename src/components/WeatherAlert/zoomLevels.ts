import {isIOS} from '@/platform/device/operatingSystem'

/** The least zooms of a map at which weather alerts are fetched, kept and open on a press, and at which their
 * ids stand on them. */
export const WEATHER_ZOOM_LOD = {
  SHOW_ALERTS: 6.75,
  SHOW_ALERTS_AND_ID: isIOS() ? 6.75 : 8,
}
