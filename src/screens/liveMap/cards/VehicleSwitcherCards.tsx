import {useEffect, useImperativeHandle, useMemo, useRef} from 'react'
import {useSelector} from 'react-redux'

import type {PagerHandle} from '@/components/Pager/Pager'
import {publishCardVehicleIds} from '@/navigation/vehicleSwitcher/switcherCards'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

import {CardStrip} from './CardStrip'
import {useVehicleSwitcherCardsBottomSheetContext} from './cardsSheet'
import {SwitcherCard} from './SwitcherCard'
import {useVehicleSwitch} from './useVehicleSwitch'
import {useVehicleSwitcherCardsContext} from './VehicleSwitcherCardsContext'

/** One card for each vehicle. The one that the strip comes to rest on is selected. */
export function VehicleSwitcherCards() {
  const {animatedCurrentIndex, animatedPosition, getFlatListRef} = useVehicleSwitcherCardsContext()
  const sheet = useVehicleSwitcherCardsBottomSheetContext()
  const vehicleIds = useSelector(getSortedVehicleIdsList)
  const selectVehicleAt = useVehicleSwitch()

  const pager = useRef<PagerHandle>(null)
  useImperativeHandle(getFlatListRef(), () => ({
    scrollToIndex: (index, isAnimated) => pager.current?.scrollToIndex(index, isAnimated),
  }))
  useEffect(() => publishCardVehicleIds(vehicleIds), [vehicleIds])
  useEffect(() => () => publishCardVehicleIds(null), [])

  const cards = useMemo(
    () =>
      vehicleIds.map((vehicleId, index) => (
        <SwitcherCard key={vehicleId} vehicleId={vehicleId} index={index} />
      )),
    [vehicleIds],
  )
  return (
    <CardStrip
      ref={pager}
      sheet={sheet}
      animatedIndex={animatedCurrentIndex}
      animatedPosition={animatedPosition}
      onSettle={selectVehicleAt}
      accessibilityLabel="Vehicles"
    >
      {cards}
    </CardStrip>
  )
}
