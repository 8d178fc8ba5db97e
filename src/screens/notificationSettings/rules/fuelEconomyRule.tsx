import {type SharedValue, useDerivedValue} from 'react-native-reanimated'

import {ArcSlider} from '@/components/ArcSlider/ArcSlider'
import {Handle} from '@/components/ArcSlider/Handle'
import {Readout} from '@/components/ArcSlider/Readout'
import {Track} from '@/components/ArcSlider/Track'
import {useArcSliderWidth} from '@/components/ArcSlider/useArcSliderWidth'
import type {NotificationRule} from '@/components/NotificationRules/createNotificationRuleScreen'
import {fitToScale, type Range} from '@/components/Slider/scale'
import {replaceFields} from '@/state/driveAlerts/settings'
import {FUEL_ECONOMY_ALERT_SETTINGS_MAX} from '@/state/preferredUnits/conversions'
import {readFigure} from '@/state/preferredUnits/formFigures'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {round} from '@/state/preferredUnits/round'

import {RuleSwitch} from './RuleSwitch'

const STORED_RANGE: Range = [0, FUEL_ECONOMY_ALERT_SETTINGS_MAX.mpg]
/** The least distance between two handles after one was dropped on the other. */
const ROOM = 10

const show = (mpg: number, {toPreferredFuelEconomy}: PreferredUnits) =>
  round(0, toPreferredFuelEconomy(fitToScale(mpg, {range: STORED_RANGE})))

/** High values in miles per gallon are low values in litres per 100 kilometres. */
function shownRange(units: PreferredUnits): Range {
  const [one, other] = [show(STORED_RANGE[0], units), show(STORED_RANGE[1], units)]
  return one < other ? [one, other] : [other, one]
}

/** Where a handle moves that was dropped on the other one: away from it, to its own side if there is room. */
export function separateHandles(other: number, side: 'below' | 'above', range: Range) {
  const [end, away] = side === 'below' ? [range[0], -ROOM] : [range[1], ROOM]
  return fitToScale(other + (other === end ? -away : away), {range})
}

/** An notification rule for trips whose fuel economy is outside a range. Either handle may set the lower limit. */
export const fuelEconomyRule: NotificationRule<{enabled: boolean}, 'first' | 'second'> = {
  read({fuelEconomy}, units) {
    if (!fuelEconomy) return undefined
    const {enabled, valueMin = 0, valueMax = 0} = fuelEconomy
    return {
      choices: {enabled},
      amounts: {
        first: show(valueMin, units),
        second: show(valueMax, units),
      },
    }
  },
  write({choices: {enabled}, amounts: {first, second}}, units, {fuelEconomy}) {
    const {valueMin = 0, valueMax = 0} = fuelEconomy ?? {}
    const read = (shown: number, before: number) =>
      readFigure(shown, {
        before,
        show: mpg => show(mpg, units),
        store: units.fromPreferredFuelEconomy,
      })
    const [one, other] = [read(first, valueMin), read(second, valueMax)]
    return replaceFields('fuelEconomy', {
      enabled,
      valueMin: Math.min(one, other),
      valueMax: Math.max(one, other),
    })
  },
  Controls({amounts: {first, second}, form, title, units}) {
    const range = shownRange(units)
    const unit = units.toPreferredUnit('MPG')
    const lower = useDerivedValue(() => Math.min(first.get(), second.get()))
    const upper = useDerivedValue(() => Math.max(first.get(), second.get()))
    const figure = useDerivedValue(() => `${lower.get()}–${upper.get()}`)
    const part = (
      released: SharedValue<number>,
      other: SharedValue<number>,
      side: 'below' | 'above',
    ) => {
      if (released.get() === other.get()) released.set(separateHandles(other.get(), side, range))
    }
    const handle = {valueRange: range, step: 1, unit}
    return (
      <>
        <ArcSlider width={useArcSliderWidth()} style={{alignSelf: 'center'}}>
          <Track
            startValue={lower}
            startValueRange={range}
            endValue={upper}
            endValueRange={range}
          />
          <Handle
            {...handle}
            label="First limit"
            animatedValue={first}
            onEnd={() => part(first, second, 'below')}
          />
          <Handle
            {...handle}
            label="Second limit"
            animatedValue={second}
            onEnd={() => part(second, first, 'above')}
          />
          <Readout figure={figure} caption={unit} />
        </ArcSlider>
        <RuleSwitch form={form} title={title} />
      </>
    )
  },
}
