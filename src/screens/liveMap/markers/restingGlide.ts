import {isIOS} from '@/platform/device/operatingSystem'

/** How long the marker of a vehicle that is not the active one takes to a new place. Android's map would move it
 * in jerks. */
export const RESTING_GLIDE = isIOS() ? 250 : 0
