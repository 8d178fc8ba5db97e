import {StyleSheet, View} from 'react-native'
import {useDerivedValue} from 'react-native-reanimated'

import {ArcSlider} from '@/components/ArcSlider/ArcSlider'
import {animateStep} from '@/components/ArcSlider/animateStep'
import {Handle} from '@/components/ArcSlider/Handle'
import {Readout} from '@/components/ArcSlider/Readout'
import {Track} from '@/components/ArcSlider/Track'
import {useArcSliderWidth} from '@/components/ArcSlider/useArcSliderWidth'
import type {NotificationRule} from '@/components/NotificationRules/createNotificationRuleScreen'
import {Text} from '@/components/Text/Text'
import {replaceRule} from '@/state/driveAlerts/settings'
import {fromWholeDistance, toWholeDistance} from '@/state/preferredUnits/formFigures'
import {useTheme} from '@/themes/useTheme'

import {RuleSwitch} from './RuleSwitch'
import {SpeedLimitLabels} from './SpeedLimitLabels'

const HIGHEST = 40
/** The speed limit lies at a quarter of the arc. */
const MIDDLE = [0.25, 0.75] as const

/** An notification rule for trips on which the driver exceeded the speed limit by some amount. */
export const speedLimitsRule: NotificationRule<{enabled: boolean}, 'threshold'> = {
  read({speedLimits = {enabled: false, threshold: 0}}, units) {
    const {enabled, threshold} = speedLimits
    return {choices: {enabled}, amounts: {threshold: toWholeDistance(threshold, units)}}
  },
  write: ({choices: {enabled}, amounts}, units, {speedLimits: before}) =>
    replaceRule('speedLimits', {
      enabled,
      threshold: fromWholeDistance(amounts.threshold, before?.threshold, units),
    }),
  Controls({amounts: {threshold}, form, title, units}) {
    const theme = useTheme()
    const width = useArcSliderWidth()
    const range = [0, toWholeDistance(HIGHEST, units)] as const
    const unit = units.toPreferredUnit('MPH')
    const figure = useDerivedValue(() => String(Math.round(threshold.get())))
    return (
      <>
        <ArcSlider width={width} trackColor={theme['generic/green']} style={styles.slider}>
          <Track startValue={0.25} endValue={0.75} fillColor={theme['arc/default']} />
          <Track
            startValue={threshold}
            startValueRange={range}
            startMovementRange={MIDDLE}
            fillColor={theme['generic/red']}
          />
          <SpeedLimitLabels />
          <Handle
            label="Above the speed limit"
            unit={unit}
            animatedValue={threshold}
            valueRange={range}
            movementRange={MIDDLE}
            step={1}
            borderColor={theme['generic/red']}
          />
          <Readout
            figure={figure}
            caption={unit}
            onStep={by => animateStep(threshold, by, range)}
            style={{bottom: undefined, top: width / 3}}
          />
        </ArcSlider>
        <View style={styles.notes}>
          <Text style={[styles.note, styles.small]}>
            Speed Limit information may not be accurate or available for all roads and trips
            traveled.
          </Text>
          <Text style={[styles.note, styles.small]}>
            While efforts are made to provide reliable information, Quorvel is limited to the
            information available to our system.
          </Text>
        </View>
        <View style={styles.notes}>
          <RuleSwitch form={form} title={title} />
          <Text style={styles.note}>End-of-Trip alert when speed exceeded the set threshold.</Text>
        </View>
      </>
    )
  },
}

const styles = StyleSheet.create({
  slider: {alignSelf: 'center'},
  notes: {gap: 10, marginHorizontal: 30},
  note: {textAlign: 'center'},
  small: {fontSize: 12},
})
