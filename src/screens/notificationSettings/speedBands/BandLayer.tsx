import {type SharedValue, useDerivedValue} from 'react-native-reanimated'

import {Handle} from '@/components/ArcSlider/Handle'
import {Track} from '@/components/ArcSlider/Track'

import {limitsBetween} from './bandPlaces'

interface BandLayerProps {
  label: string
  unit: string
  color: string
  speed: SharedValue<number>
  /** The speeds at which the neighbouring bands begin. */
  previous?: SharedValue<number>
  next?: SharedValue<number>
  highest: number
  onSelect: () => void
}

/** Colours the arc from the start of a band to the next one. */
export function BandLayer({
  color,
  highest,
  label,
  next,
  onSelect,
  previous,
  speed,
  unit,
}: BandLayerProps) {
  const range = [0, highest] as const
  const limits = useDerivedValue(() => limitsBetween(previous?.get(), next?.get(), highest))
  return (
    <>
      <Track
        startValue={speed}
        startValueRange={range}
        endValue={next}
        endValueRange={range}
        fillColor={color}
      />
      <Handle
        label={label}
        unit={unit}
        animatedValue={speed}
        valueRange={range}
        limits={limits}
        step={1}
        borderColor={color}
        onTouchesDown={onSelect}
      />
    </>
  )
}
