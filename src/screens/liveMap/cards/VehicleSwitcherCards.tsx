import {useEffect, useMemo} from 'react'

import {ScreenReaderAnnouncement} from '@/components/Text/ScreenReaderAnnouncement'
import {publishCardVehicleIds} from '@/navigation/vehicleSwitcher/switcherCards'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getSortedVehicleIdsList, getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {useMapVehicleId} from '../selection'
import {CardStrip} from './CardStrip'
import {useVehicleSwitcherCardsBottomSheetContext} from './cardsSheet'
import {SwitcherCard} from './SwitcherCard'
import {useOnVehicleSwitch} from './useOnVehicleSwitch'
import {useVehicleSwitcherCardsContext} from './VehicleSwitcherCardsContext'

/** One card for each vehicle. The card at which the strip stops becomes the selected one. */
export function VehicleSwitcherCards() {
  const {animatedCurrentIndex, animatedPosition, strip} = useVehicleSwitcherCardsContext()
  const sheet = useVehicleSwitcherCardsBottomSheetContext()
  const vehicleIds = useSelector(getSortedVehicleIdsList)
  const onVehicleSwitch = useOnVehicleSwitch()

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
    <>
      <ShownVehicle />
      <CardStrip
        ref={strip}
        sheet={sheet}
        animatedIndex={animatedCurrentIndex}
        animatedPosition={animatedPosition}
        onSettle={onVehicleSwitch}
        accessibilityLabel="Vehicles"
      >
        {cards}
      </CardStrip>
    </>
  )
}

/** Announces a change of the vehicle to screen readers. */
function ShownVehicle() {
  const vehicleId = useMapVehicleId()
  const name = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.displayName,
  )
  return <ScreenReaderAnnouncement>{name}</ScreenReaderAnnouncement>
}
