import {StyleSheet, View} from 'react-native'

import {EditedRecord} from '@/components/Form/EditedRecord'
import {Page} from '@/components/Layout/Page'
import {LearnMoreLink} from '@/components/Link/LearnMoreLink'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useClose} from '@/navigation/commands/useClose'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {fetchSpeedBands} from '@/state/speedBands/actions'

import {SpeedBandsForm} from './SpeedBandsForm'

/** Sets the colours in which a vehicle's trips are drawn by speed. */
export function SpeedBandsScreen() {
  const vehicleId = useGlobalNavigationProps('SpeedBandsScreen', 'vehicleId')
  const close = useClose('modal')
  return (
    <EditedRecord
      name="speed bands"
      goneText="These speed bands no longer exist."
      read={() => fetchSpeedBands({vehicleId})}
      select={({speedBands}) => speedBands.data?.[vehicleId]}
      isSentWhole
      close={close}
    >
      {edited => (
        <Page contentContainerStyle={styles.page}>
          <SpeedBandsForm vehicleId={vehicleId} edited={edited} close={close} />
          <View style={styles.article}>
            <LearnMoreLink url="/en/articles/1243460-what-are-speed-bands">
              Learn more about Speed Band alerts
            </LearnMoreLink>
          </View>
        </Page>
      )}
    </EditedRecord>
  )
}
SpeedBandsScreen.navigationOptions = {
  topBar: {title: {text: 'Speed Bands'}, leftButtons: [cancelButton('speedBandsCancelButton')]},
}

const styles = StyleSheet.create({
  page: {flexGrow: 1, alignItems: 'center', paddingTop: 20, paddingBottom: 15},
  article: {flexGrow: 1, justifyContent: 'flex-end', paddingTop: 20},
})
