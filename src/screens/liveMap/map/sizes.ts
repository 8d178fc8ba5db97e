import {MAP_AVATAR_SIZE} from '@/components/VehicleImage/mapAvatarSize'

// In points.
export const ACTIVE_MARKER_AVATAR_SIZE = MAP_AVATAR_SIZE
export const ACTIVE_MARKER_AVATAR_BORDER_WIDTH = 3
export const LARGEST_TRIP_MARKER_SIZE = 40
export const VEHICLES_MAP_BUTTON_PADDING = 16
export const VEHICLES_MAP_BUTTON_WIDTH = 45
