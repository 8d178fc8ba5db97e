import {Fragment} from 'react'
import {StyleSheet, View} from 'react-native'

import {InfoCard, InfoCardDivider, InfoCardLabelText} from '@/components/InfoCard/InfoCard'
import {FigureText} from '@/components/Text/FigureText'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import type {Trip} from '@/state/trips/trip'

import {useLatestReport} from '../tripOfSheet'
import {toTripCards} from './tripCards'

export function TripFigures({trip}: {trip: Trip}) {
  const {bottom} = useSafeAreaInsets()
  const cards = toTripCards(trip, useLatestReport().mph, usePreferredUnits())
  return (
    <View style={{paddingVertical: 5, marginBottom: bottom}}>
      {cards.map(({rows, title}) => (
        <InfoCard key={title} title={title}>
          {rows.map(({figure, label}, index) => (
            <Fragment key={label}>
              {index > 0 && <InfoCardDivider />}
              <View style={styles.row}>
                <InfoCardLabelText>{label}</InfoCardLabelText>
                <FigureText style={styles.figure}>{figure}</FigureText>
              </View>
            </Fragment>
          ))}
        </InfoCard>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    paddingVertical: 12,
  },
  figure: {fontSize: 12},
})
