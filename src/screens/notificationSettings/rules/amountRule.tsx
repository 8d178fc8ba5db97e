import {useDerivedValue} from 'react-native-reanimated'

import {ArcSlider} from '@/components/ArcSlider/ArcSlider'
import {animateStep} from '@/components/ArcSlider/animateStep'
import {Handle} from '@/components/ArcSlider/Handle'
import {Readout} from '@/components/ArcSlider/Readout'
import {Track} from '@/components/ArcSlider/Track'
import {useArcSliderWidth} from '@/components/ArcSlider/useArcSliderWidth'
import type {NotificationRule} from '@/components/NotificationRules/createNotificationRuleScreen'
import type {Range} from '@/components/Slider/scale'
import {replaceFields, replaceRule} from '@/state/driveAlerts/settings'
import {readFigure} from '@/state/preferredUnits/formFigures'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {round} from '@/state/preferredUnits/round'

import {RuleSwitch} from './RuleSwitch'

interface AmountRule {
  rule: 'fuelLevel' | 'milesDriven' | 'idleEvent' | 'idleTime' | 'maxSpeed'
  /** In the stored unit, like the caption. */
  range: Range
  caption: string
  /** Shown after the number. */
  sign?: string
  /** Whether it is converted to the user's units like a distance or speed. */
  isDistance?: boolean
}

/** An notification rule with a threshold. */
export function amountRule({
  rule,
  range: [lowest, highest],
  caption,
  sign = '',
  isDistance = false,
}: AmountRule): NotificationRule<{enabled: boolean}, 'value'> {
  const show = (value: number, {toPreferredDistance}: PreferredUnits) =>
    round(0, isDistance ? toPreferredDistance(value) : value)
  return {
    read({[rule]: stored}, units) {
      if (!stored) return undefined
      const {enabled, value} = stored
      return {choices: {enabled}, amounts: {value: show(value, units)}}
    },
    write({choices: {enabled}, amounts}, units, {[rule]: before}) {
      const value = readFigure(amounts.value, {
        before: before?.value,
        show: stored => show(stored, units),
        store: isDistance ? units.fromPreferredDistance : shown => shown,
      })
      return rule === 'maxSpeed'
        ? replaceRule(rule, {enabled, value})
        : replaceFields(rule, {enabled, value})
    },
    Controls({amounts: {value}, form, title, units}) {
      const range = [show(lowest, units), show(highest, units)] as const
      const unit = units.toPreferredUnit(caption)
      const figure = useDerivedValue(() => `${Math.round(value.get())}${sign}`)
      return (
        <>
          <ArcSlider width={useArcSliderWidth()} style={{alignSelf: 'center'}}>
            <Track endValue={value} endValueRange={range} />
            <Handle
              label={title}
              unit={sign || unit}
              animatedValue={value}
              valueRange={range}
              step={1}
            />
            <Readout figure={figure} caption={unit} onStep={by => animateStep(value, by, range)} />
          </ArcSlider>
          <RuleSwitch form={form} title={title} />
        </>
      )
    },
  }
}
