import {useState} from 'react'
import {makeMutable, type SharedValue, useDerivedValue} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import {fitToScale} from '@/components/Slider/scale'
import {useKeptState} from '@/navigation/host/useKept'
import {fromWholeDistance, toWholeDistance} from '@/state/preferredUnits/formFigures'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import type {SpeedBand} from '@/state/speedBands/actions'

import {getNextColor} from './bandColors'
import {limitsBetween, MOST_BANDS, nextSpeed} from './bandPlaces'

interface Band {
  color: string
  /** In the user's units. It follows the finger; read it when needed. */
  speed: SharedValue<number>
  /** In miles per hour, as the form received it. */
  before?: number
}

/** The speed bands in the form, and the selected one. */
export function useBands(stored: readonly SpeedBand[], units: PreferredUnits) {
  const highest = toWholeDistance(120, units)
  const spacing = toWholeDistance(15, units)

  const begin = (): readonly Band[] =>
    stored.map(({color, speed}) => ({
      color,
      speed: makeMutable(units.toPreferredDistance(speed)),
      before: speed,
    }))
  const [begun, setBegun] = useState(stored)
  const [bands, setBands] = useKeptState('bands', begin)
  const [selectedIndex, select] = useState(bands.length - 1)
  const selected = bands[selectedIndex]

  const last = bands.at(-1)?.speed
  const hasRoom = useSharedState(
    useDerivedValue(() => last === undefined || last.get() <= highest - 1),
  )

  // The conversion functions do not exist on the rendering thread.
  const speeds = bands.map(({speed}, index) => {
    const atFirst = begun[index]
    return {speed, atFirst: atFirst && toWholeDistance(atFirst.speed, units)}
  })
  const isMoved = useSharedState(
    useDerivedValue(() => speeds.some(({atFirst, speed}) => Math.round(speed.get()) !== atFirst)),
  )
  const isRepainted = bands.some(({color}, index) => color !== begun[index]?.color)
  const isChanged = isMoved || isRepainted || bands.length !== begun.length
  // The service's answer replaces the phone's copy, unless the user has already changed that.
  if (begun !== stored) {
    setBegun(stored)
    if (!isChanged) {
      setBands(begin())
      select(stored.length - 1)
    }
  }

  return {
    isChanged,
    bands,
    highest,
    selected,
    select,
    canAdd: bands.length < MOST_BANDS && hasRoom,
    add() {
      const speed = nextSpeed(last?.get(), {highest, spacing})
      if (speed === null) return
      setBands([...bands, {color: getNextColor(bands), speed: makeMutable(speed)}])
      select(bands.length)
    },
    remove() {
      setBands(bands.filter(band => band !== selected))
      select(bands.length - 2)
    },
    step(by: 1 | -1) {
      const [previous, next] = [bands[selectedIndex - 1], bands[selectedIndex + 1]]
      const range = limitsBetween(previous?.speed.get(), next?.speed.get(), highest)
      selected?.speed.set(fitToScale(selected.speed.get() + by, {range}))
    },
    paint: (color: string) =>
      setBands(bands.map(band => (band === selected ? {...band, color} : band))),
    /** In the form in which they are stored. */
    read: (): SpeedBand[] =>
      bands.map(({before, color, speed}) => ({
        color,
        speed: fromWholeDistance(Math.round(speed.get()), before, units),
      })),
  }
}
