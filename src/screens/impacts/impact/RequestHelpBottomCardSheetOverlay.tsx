import {StyleSheet, View} from 'react-native'

import {trimCountry} from '@/components/Address/trimCountry'
import {BottomCardSheetOverlay} from '@/components/BottomCardSheetOverlay/BottomCardSheetOverlay'
import {Button} from '@/components/Button/Button'
import {ButtonText} from '@/components/Button/ButtonText'
import {Link} from '@/components/Link/Link'
import {Text} from '@/components/Text/Text'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {selectIncidentSummary} from '@/state/incidentDetection/selectors'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {findImpactPosition} from './samples'

const NAME = 'RequestHelpBottomCardSheetOverlay'

const THINGS_TO_REMEMBER = [
  'Check on your passengers.',
  'Check yourself for injuries.',
  'Get to safety.',
  'Call 911 if needed.',
  'Wait for help.',
  'Exchange information.',
  'Document the accident.',
]

/** What to do after a collision. Also works without any data of the service. */
export const RequestHelpBottomCardSheetOverlay: NavigationComponent = () => {
  const theme = useTheme()
  const {height} = useWindowDimensions()
  const event = useGlobalNavigationProps(NAME)
  const impact = useSelector((state: RootState) =>
    selectIncidentSummary(state, event),
  )?.impactSummary
  const place = impact && findImpactPosition(impact)
  return (
    <BottomCardSheetOverlay name="Help" height={height * 0.75}>
      <View style={styles.content}>
        {impact && (
          <>
            <Text role="heading" style={[styles.heading, styles.centred]}>
              Reported Location
            </Text>
            <Text selectable style={styles.centred}>
              {trimCountry(impact.address)}
            </Text>
            {place && (
              <Text selectable style={[styles.centred, {color: theme['text/body-2']}]}>
                {place.latitude.toFixed(4)}, {place.longitude.toFixed(4)}
              </Text>
            )}
          </>
        )}
        <Link
          as={Button}
          url="tel://911"
          style={[styles.call, {backgroundColor: theme['generic/red']}]}
        >
          <ButtonText style={{textTransform: 'uppercase'}}>Call 911</ButtonText>
        </Link>
        <Text role="heading" style={styles.heading}>
          Things to Remember
        </Text>
        <View style={styles.list}>
          {THINGS_TO_REMEMBER.map(thing => (
            <Text key={thing}>• {thing}</Text>
          ))}
        </View>
        <Text style={styles.calm}>Remember, stay calm!</Text>
      </View>
    </BottomCardSheetOverlay>
  )
}
RequestHelpBottomCardSheetOverlay.navigationOptions = BottomCardSheetOverlay.navigationOptions

const styles = StyleSheet.create({
  content: {padding: 20, paddingTop: 30},
  heading: {
    marginBottom: 10,
    fontFamily: fonts.helveticaNowBold,
    fontSize: 15,
    textTransform: 'uppercase',
  },
  centred: {marginBottom: 5, textAlign: 'center'},
  call: {alignSelf: 'center', marginTop: 15, marginBottom: 25, paddingHorizontal: 80},
  list: {gap: 2, marginBottom: 20, paddingLeft: 5},
  calm: {fontFamily: fonts.helveticaNowBold, fontSize: 15},
})
