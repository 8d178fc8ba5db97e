import {isIOS} from '@/platform/device/operatingSystem'

/** In milliseconds: how long the marker of a vehicle that is not active takes to move. Android's map would move
 * it in jerks. */
export const RESTING_GLIDE = isIOS() ? 250 : 0
