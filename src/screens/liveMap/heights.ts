import {StyleSheet} from 'react-native'

// In points. Sheets, cards and the controls over the map use these heights to leave room for each other.

export const COMMUNICATION_STATUS_BUTTON_HEIGHT = 55
export const COMMUNICATION_STATUS_BUTTON_BOTTOM_MARGIN = 10

/** Leaves only the vehicle's name and picture visible. */
export const COLLAPSED_CARD_HEIGHT = 170

export const PAGINATION_DOTS_CONTAINER_HEIGHT = 25
export const PAGINATION_DOTS_BORDER_WIDTH = StyleSheet.hairlineWidth

// Including the handle above them.
export const TRIP_TIMELINE_HEADER_HEIGHT = 73
export const TRIP_DETAILS_HEADER_HEIGHT = 93

export const COLLAPSED_FLOATING_CARD_HEIGHT = 75
export const EXPANDED_FLOATING_CARD_HEIGHT = 145
export const EXPANDED_ADDRESS_CONTAINER_HEIGHT =
  EXPANDED_FLOATING_CARD_HEIGHT - COLLAPSED_FLOATING_CARD_HEIGHT
export const FLOATING_CARD_BOTTOM_MARGIN = 10
