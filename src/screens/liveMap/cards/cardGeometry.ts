import {sum} from 'es-toolkit'

import {heightAt, type TextHeight} from '@/platform/text/textHeight'

import {
  COMMUNICATION_STATUS_BUTTON_BOTTOM_MARGIN,
  COMMUNICATION_STATUS_BUTTON_HEIGHT,
  PAGINATION_DOTS_BORDER_WIDTH,
  PAGINATION_DOTS_CONTAINER_HEIGHT,
} from '../heights'

/** The heights of the card's rows, in points. */
const rows = {
  cardInfoRowHeight: 60,
  cardInfoRowMarginTop: 16,
  cardInfoRowMarginBottom: 16,
  cardStatsRowMarginBottom: 16,
  cardLinksRowHeight: 60,
}
/** Instead of the parts' states, it may explain why there are none. */
const STATS_ROW: TextHeight = {lines: 53, room: 17}

const COLUMN_WIDTH = 352
const INSET = 16
/** In a low window, the card reaches up to the top bar, and has to leave room for the menu and the button below
 * it. */
const LOW_WINDOW = {height: 420, inset: 76}
/** On each side of a card, so that the neighbouring cards are visible. */
const MARGIN = 4

interface Surroundings {
  windowWidth: number
  windowHeight: number
  bottomInset: number
  columns: 1 | 2
  vehicleCount: number
  textScale: number
}

export type CardGeometry = ReturnType<typeof cardGeometry>

export function cardGeometry({
  windowWidth,
  windowHeight,
  bottomInset,
  columns,
  vehicleCount,
  textScale,
}: Surroundings) {
  const isOneColumn = columns === 1
  const inset = !isOneColumn && windowHeight < LOW_WINDOW.height ? LOW_WINDOW.inset : INSET
  const snapInterval = isOneColumn ? windowWidth - 2 * INSET : COLUMN_WIDTH
  const cardHorizontalMargin = isOneColumn ? MARGIN : 0
  const cardWidth = snapInterval - 2 * cardHorizontalMargin

  const paginationDotsVisible = vehicleCount > 1
  // On phones without an inset, the last row would touch the edge of the screen.
  const isAtEdge = bottomInset <= 0
  const cardBottomMargin = isAtEdge || paginationDotsVisible ? 10 : 0
  const paginationDotsRowHeight = paginationDotsVisible
    ? PAGINATION_DOTS_CONTAINER_HEIGHT + (isAtEdge ? 10 : 0)
    : 0

  const cardStatsRowHeight = heightAt(textScale, STATS_ROW)
  return {
    ...rows,
    cardStatsRowHeight,
    /** From the edge of the window to the strip. */
    inset,
    /** The width that the cards take from the map if they are beside it. */
    columnWidth: isOneColumn ? 0 : inset + cardWidth,
    /** From one card to the next. */
    snapInterval,
    cardHorizontalMargin,
    cardWidth,
    cardBottomMargin,
    paginationDotsVisible,
    paginationDotsRowHeight,
    bottomSheetHeight:
      sum(Object.values(rows)) +
      cardStatsRowHeight +
      cardBottomMargin +
      paginationDotsRowHeight +
      bottomInset +
      COMMUNICATION_STATUS_BUTTON_HEIGHT +
      COMMUNICATION_STATUS_BUTTON_BOTTOM_MARGIN +
      2 * PAGINATION_DOTS_BORDER_WIDTH,
  }
}

/** The card nearest to the middle of the strip; -1 without cards. */
export const nearestCard = (position: number, snapInterval: number, vehicleCount: number) => {
  'worklet'
  return Math.min(Math.round(position / snapInterval), vehicleCount - 1)
}
