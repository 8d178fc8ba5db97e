import {Fragment} from 'react'
import {StyleSheet, View} from 'react-native'

import {
  InfoCard,
  InfoCardDivider,
  InfoCardLabelText,
  InfoCardValueText,
} from '@/components/InfoCard/InfoCard'
import {Page} from '@/components/Layout/Page'
import {FigureText} from '@/components/Text/FigureText'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {STATS_AVERAGE_TYPES} from '@/state/tripLegStats/actions'
import type {TripLegStats} from '@/state/tripLegStats/reducer'
import {selectTripLegStatsFilters} from '@/state/tripLegStats/selectors'
import {useSelector} from '@/state/useSelector'

import {type StatsCardRow, toStatsCards} from './toStatsCards'

interface StatsCardsProps {
  stats: TripLegStats
  /** The number of days in the selected range. */
  days: number
}

/** The totals and averages. */
export function StatsCards({days, stats}: StatsCardsProps) {
  const units = usePreferredUnits()
  const {averageByIndex} = useSelector(selectTripLegStatsFilters)
  const by = Object.values(STATS_AVERAGE_TYPES)[averageByIndex] ?? STATS_AVERAGE_TYPES.trip
  return (
    <Page contentContainerStyle={{paddingBottom: 5}}>
      {toStatsCards(stats, {by, days}, units).map(({hasTotals, rows, title}) => (
        <InfoCard key={title} title={title}>
          <View style={styles.row}>
            <View style={styles.label} />
            <InfoCardLabelText style={styles.figure}>{hasTotals && 'Total'}</InfoCardLabelText>
            <InfoCardLabelText style={styles.figure}>Avg ({by})</InfoCardLabelText>
          </View>
          {rows.map((row, index) => (
            <Fragment key={row.label}>
              {index > 0 && <InfoCardDivider />}
              <Row {...row} />
            </Fragment>
          ))}
        </InfoCard>
      ))}
    </Page>
  )
}

const Row = (row: StatsCardRow) =>
  'figure' in row ? (
    <View style={[styles.row, styles.centred]}>
      <InfoCardLabelText>{row.label}</InfoCardLabelText>
      <FigureText style={styles.text}>{row.figure}</FigureText>
    </View>
  ) : (
    <View style={styles.row}>
      <InfoCardLabelText style={styles.label}>{row.label}</InfoCardLabelText>
      {[row.total, row.average].map((figure, index) => (
        <View key={index} style={styles.figure}>
          <InfoCardValueText>{figure?.value}</InfoCardValueText>
          <InfoCardLabelText>{figure?.unit}</InfoCardLabelText>
        </View>
      ))}
    </View>
  )

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', paddingVertical: 10},
  centred: {justifyContent: 'center', gap: 15},
  label: {flex: 1.25},
  figure: {flex: 0.75},
  text: {fontSize: 12},
})
