import {
  COMMUNICATION_STATUS_BUTTON_BOTTOM_MARGIN,
  COMMUNICATION_STATUS_BUTTON_HEIGHT,
  PAGINATION_DOTS_BORDER_WIDTH,
  PAGINATION_DOTS_CONTAINER_HEIGHT,
} from '../heights'

/** Measures of the strip of cards that hold for every window, in points. */
const rows = {
  cardInfoRowHeight: 60,
  cardInfoRowMarginTop: 16,
  cardInfoRowMarginBottom: 16,
  cardStatsRowHeight: 70,
  cardStatsRowMarginBottom: 16,
  cardLinksRowHeight: 60,
}
const CARD_HEIGHT =
  rows.cardInfoRowHeight +
  rows.cardInfoRowMarginTop +
  rows.cardInfoRowMarginBottom +
  rows.cardStatsRowHeight +
  rows.cardStatsRowMarginBottom +
  rows.cardLinksRowHeight

const COLUMN_WIDTH = 352
const INSET = 16
/** In a low window the card reaches up to the top bar, and has to leave free its menu and the button below that. */
const LOW_WINDOW = {height: 420, inset: 76}
/** On each side of a card, for the next ones to be seen beside it. */
const MARGIN = 4

interface Surroundings {
  windowWidth: number
  windowHeight: number
  bottomInset: number
  columns: 1 | 2
  vehicleCount: number
}

export type CardGeometry = ReturnType<typeof cardGeometry>

export function cardGeometry({
  windowWidth,
  windowHeight,
  bottomInset,
  columns,
  vehicleCount,
}: Surroundings) {
  const isOneColumn = columns === 1
  const inset = !isOneColumn && windowHeight < LOW_WINDOW.height ? LOW_WINDOW.inset : INSET
  const snapInterval = isOneColumn ? windowWidth - 2 * INSET : COLUMN_WIDTH
  const cardHorizontalMargin = isOneColumn ? MARGIN : 0
  const cardWidth = snapInterval - 2 * cardHorizontalMargin

  const paginationDotsVisible = vehicleCount > 1
  // Phones without an inset leave the last row at the very edge of the screen.
  const isAtEdge = bottomInset <= 0
  const cardBottomMargin = isAtEdge || paginationDotsVisible ? 10 : 0
  const paginationDotsRowHeight = paginationDotsVisible
    ? PAGINATION_DOTS_CONTAINER_HEIGHT + (isAtEdge ? 10 : 0)
    : 0

  return {
    ...rows,
    /** From the edge of the window to the strip. */
    inset,
    /** What the cards take from the left of the map, where they stand beside it. */
    columnWidth: isOneColumn ? 0 : inset + cardWidth,
    /** From one card to the next. */
    snapInterval,
    cardHorizontalMargin,
    cardWidth,
    cardBottomMargin,
    paginationDotsVisible,
    paginationDotsRowHeight,
    bottomSheetHeight:
      CARD_HEIGHT +
      cardBottomMargin +
      paginationDotsRowHeight +
      bottomInset +
      COMMUNICATION_STATUS_BUTTON_HEIGHT +
      COMMUNICATION_STATUS_BUTTON_BOTTOM_MARGIN +
      2 * PAGINATION_DOTS_BORDER_WIDTH,
  }
}

/** The card nearest to the middle of the strip, -1 when there are none. */
export const nearestCard = (position: number, snapInterval: number, vehicleCount: number) => {
  'worklet'
  return Math.min(Math.round(position / snapInterval), vehicleCount - 1)
}
