import {pick} from 'es-toolkit'
import {useDerivedValue} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useBottomSheetStack} from '@/components/Sheet/bottomSheetStack'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {PAGINATION_DOTS_CONTAINER_HEIGHT} from '../heights'
import {useTripDetailsSheet, useTripTimelineSheet} from '../trips/tripSheets'
import {useLockedAnimatedValueOnBottomSheetSnapPointsChanging} from './useLockedAnimatedValueOnBottomSheetSnapPointsChanging'

/** The sheet that the controls over the map follow. */
export interface LeadingSheet {
  isOfTrips: boolean
  /** The height of its top edge above the bottom of the screen. */
  position: number
  snapPoints: readonly number[]
  arePointsChanging: boolean
}

/** The name of the top sheet; null before the first one has opened. */
export function useTopSheetName() {
  const {animatedStack} = useBottomSheetStack()
  const animatedName = useDerivedValue(() => {
    const names = animatedStack.get()
    return names[names.length - 1] ?? null
  })
  return useSharedState(animatedName)
}

/** Whether the top sheet is that of the cards, a trips sheet or another one. */
export function useLeadingKind() {
  const topSheetName = useTopSheetName()
  const cards = useVehicleSwitcherCardsBottomSheetContext()
  const tripSheets: (string | null)[] = [useTripDetailsSheet().name, useTripTimelineSheet().name]
  if (topSheetName === cards.name) return 'cards'
  return tripSheets.includes(topSheetName) ? 'trips' : 'other'
}

/** The trips sheet while it is on top, otherwise the cards, even if something covers them. */
export function useLeadingSheet() {
  const trip = pickReadings(useTripDetailsSheet())
  const trips = pickReadings(useTripTimelineSheet())
  const cards = pickReadings(useVehicleSwitcherCardsBottomSheetContext())
  return useDerivedValue((): LeadingSheet => {
    const sheetOfTrips = [trip, trips].find(({isOnTop}) => isOnTop.get())
    const sheet = sheetOfTrips ?? cards
    return {
      isOfTrips: sheetOfTrips !== undefined,
      position: sheet.animatedSnapPosition.get(),
      snapPoints: sheet.snapPoints.get(),
      arePointsChanging: sheet.animatedAreSnapPointsChanging.get(),
    }
  })
}

/** A value that follows the leading sheet. It does not change while that sheet moves to new snap points. */
export function useFollowedSheet(toFigure: (sheet: LeadingSheet) => number) {
  const leadingSheet = useLeadingSheet()
  return useLockedAnimatedValueOnBottomSheetSnapPointsChanging(
    {animatedAreSnapPointsChanging: useDerivedValue(() => leadingSheet.get().arePointsChanging)},
    useDerivedValue(() => toFigure(leadingSheet.get())),
  )
}

/** A record used in an animation is frozen, but the records of sheets have to change. */
const pickReadings = (sheet: BottomSheet) =>
  pick(sheet, ['animatedAreSnapPointsChanging', 'animatedSnapPosition', 'isOnTop', 'snapPoints'])

/** Controls move up with a sheet to its second snap point. Above that, the sheet covers them. */
export function liftedHeight({
  position,
  snapPoints,
}: Pick<LeadingSheet, 'position' | 'snapPoints'>) {
  'worklet'
  const [low = 0, middle = 0] = snapPoints
  return Math.max(low, Math.min(middle, position))
}

/** The space between a sheet and the controls above it, in points. */
const marginOver = ({isOfTrips}: LeadingSheet) => {
  'worklet'
  return isOfTrips ? 15 : 16
}

const greatestLift = ({snapPoints: [low = 0, middle = 0]}: Pick<LeadingSheet, 'snapPoints'>) => {
  'worklet'
  return Math.max(low, middle)
}

/** The height of the controls over the map. They do not move where the sheets have a column of their own. */
export const useControlsHeight = () => useHeightOver(liftedHeight)

/** The greatest height of these controls. */
export const useGreatestControlsHeight = () => useHeightOver(greatestLift)

function useHeightOver(toHeight: (sheet: LeadingSheet) => number) {
  const isOneColumn = useAvailableLayoutColumns() === 1
  const {bottom} = useSafeAreaInsets()
  const {cardBottomMargin} = useVehicleSwitcherCardsContext()
  const besideSheets = bottom + PAGINATION_DOTS_CONTAINER_HEIGHT + cardBottomMargin
  const leadingSheet = useLeadingSheet()
  return useDerivedValue(() => {
    const sheet = leadingSheet.get()
    return isOneColumn ? toHeight(sheet) + marginOver(sheet) : besideSheets
  })
}
