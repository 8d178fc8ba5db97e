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
import {useTripBottomSheetContext, useTripsBottomSheetContext} from '../trips/tripSheets'
import {useLockedAnimatedValueOnBottomSheetSnapPointsChanging} from './useLockedAnimatedValueOnBottomSheetSnapPointsChanging'

/** The sheet that what floats over the map goes along with. */
export interface LeadingSheet {
  isOfTrips: boolean
  /** The height of its top above the bottom of the screen. */
  position: number
  snapPoints: readonly number[]
  arePointsChanging: boolean
}

/** The name of the sheet on top; null before the first one is presented. */
export function useTopSheetName() {
  const {animatedStack} = useBottomSheetStack()
  const animatedName = useDerivedValue(() => {
    const names = animatedStack.get()
    return names[names.length - 1] ?? null
  })
  return useSharedState(animatedName)
}

/** Whether the cards are on top, a sheet of trips, or something else. */
export function useLeadingKind() {
  const topSheetName = useTopSheetName()
  const cards = useVehicleSwitcherCardsBottomSheetContext()
  const tripSheets: (string | null)[] = [
    useTripBottomSheetContext().name,
    useTripsBottomSheetContext().name,
  ]
  if (topSheetName === cards.name) return 'cards'
  return tripSheets.includes(topSheetName) ? 'trips' : 'other'
}

/** A sheet of trips while it is on top, else the cards, whatever lies over them. */
export function useLeadingSheet() {
  const trip = pickReadings(useTripBottomSheetContext())
  const trips = pickReadings(useTripsBottomSheetContext())
  const cards = pickReadings(useVehicleSwitcherCardsBottomSheetContext())
  return useDerivedValue((): LeadingSheet => {
    const sheetOfTrips = [trip, trips].find(({isLastInAnimatedStack}) =>
      isLastInAnimatedStack.get(),
    )
    const sheet = sheetOfTrips ?? cards
    return {
      isOfTrips: sheetOfTrips !== undefined,
      position: sheet.animatedSnapPosition.get(),
      snapPoints: sheet.snapPoints.get(),
      arePointsChanging: sheet.animatedAreSnapPointsChanging.get(),
    }
  })
}

/** A figure that follows the leading sheet. It holds still while that settles on new snap points. */
export function useFollowedSheet(toFigure: (sheet: LeadingSheet) => number) {
  const leadingSheet = useLeadingSheet()
  return useLockedAnimatedValueOnBottomSheetSnapPointsChanging(
    {animatedAreSnapPointsChanging: useDerivedValue(() => leadingSheet.get().arePointsChanging)},
    useDerivedValue(() => toFigure(leadingSheet.get())),
  )
}

/** A record that an animation reads cannot be changed any more, which sheets' records have to be. */
const pickReadings = (sheet: BottomSheet) =>
  pick(sheet, [
    'animatedAreSnapPointsChanging',
    'animatedSnapPosition',
    'isLastInAnimatedStack',
    'snapPoints',
  ])

/** Controls go up and down with a sheet as far as its second snap point. Above it the sheet covers them. */
export function heightOfRide({
  position,
  snapPoints,
}: Pick<LeadingSheet, 'position' | 'snapPoints'>) {
  'worklet'
  const [low = 0, middle = 0] = snapPoints
  return Math.max(low, Math.min(middle, position))
}

/** Between a sheet and the controls over it, in points. */
const marginOver = ({isOfTrips}: LeadingSheet) => {
  'worklet'
  return isOfTrips ? 15 : 16
}

const highestRide = ({snapPoints: [low = 0, middle = 0]}: Pick<LeadingSheet, 'snapPoints'>) => {
  'worklet'
  return Math.max(low, middle)
}

/** How high above the bottom of the screen the controls over the map begin. Where the sheets have a column of
 * their own, the controls stay in one place. */
export const useRideOnSheets = () => useHeightOver(heightOfRide)

/** The same when the sheet has lifted them as high as it does. */
export const useHighestRideOnSheets = () => useHeightOver(highestRide)

function useHeightOver(toRide: (sheet: LeadingSheet) => number) {
  const isOneColumn = useAvailableLayoutColumns() === 1
  const {bottom} = useSafeAreaInsets()
  const {cardBottomMargin} = useVehicleSwitcherCardsContext()
  const besideSheets = bottom + PAGINATION_DOTS_CONTAINER_HEIGHT + cardBottomMargin
  const leadingSheet = useLeadingSheet()
  return useDerivedValue(() => {
    const sheet = leadingSheet.get()
    return isOneColumn ? toRide(sheet) + marginOver(sheet) : besideSheets
  })
}
