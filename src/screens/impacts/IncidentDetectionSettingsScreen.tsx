import {StyleSheet, View} from 'react-native'

import {Page} from '@/components/Layout/Page'
import {useLegalPage} from '@/components/LegalLinks/useLegalPage'
import {InlineLink} from '@/components/Link/InlineLink'
import {LearnMoreLink} from '@/components/Link/LearnMoreLink'
import {useDriveAlertSettings} from '@/components/NotificationRules/useDriveAlertSettings'
import {ServerData} from '@/components/ServerData/ServerData'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithDisclosureIndicator} from '@/components/TableView/TableViewCellWithDisclosureIndicator'
import {TableViewCellWithSwitch} from '@/components/TableView/TableViewCellWithSwitch'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {pluralizeByCount} from '@/platform/text/pluralizeByCount'
import type {DriveAlertSettings} from '@/state/driveAlerts/settings'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {useImpactSwitch} from './useImpactSwitch'

const LIMITS =
  'Crash Detection and Alert may be unavailable in certain instances, such as when the Quorvel Adapter is damaged or dislodged, or when cellular or other signals are unavailable or intermittent. If the Adapter experiences a loss of wireless service, then no data will be transmitted. Please refer to the'

/** Switches impact detection on or off for a vehicle, and opens the list of SMS recipients. */
export const IncidentDetectionSettingsScreen: NavigationComponent = () => {
  const vehicleId = useGlobalNavigationProps('IncidentDetectionSettingsScreen', 'vehicleId')
  const {settings, fetch} = useDriveAlertSettings({vehicleId})
  return (
    <Page contentContainerStyle={styles.page}>
      <Notice />
      <ServerData name="the settings" fetch={fetch} data={settings}>
        {known => <Controls settings={known} />}
      </ServerData>
      <View style={styles.article}>
        <LearnMoreLink url="/en/articles/3149296-accident-detection-notification">
          Learn more about Impact Detection
        </LearnMoreLink>
      </View>
    </Page>
  )
}
IncidentDetectionSettingsScreen.navigationOptions = {topBar: {title: {text: 'Impact Detection'}}}

function Notice() {
  const terms = (
    <InlineLink inApp url={useLegalPage('terms-of-service')} style={styles.link}>
      Terms of Service
    </InlineLink>
  )
  const privacy = (
    <InlineLink inApp url={useLegalPage('privacy-policy')} style={styles.link}>
      Privacy Policy
    </InlineLink>
  )
  return (
    <Text style={styles.notice}>
      {LIMITS} {terms} for more information.{'\n\n'}By enabling this feature, you agree to Quorvel’s{' '}
      {terms} and {privacy}.
    </Text>
  )
}

function Controls({settings}: {settings: DriveAlertSettings}) {
  const componentId = useHostComponentId()
  const {isOn, turn} = useImpactSwitch(settings)
  const {vehicleId, incidentDetection} = settings
  const count = Object.values(incidentDetection?.contacts ?? {}).filter(Boolean).length
  const openRecipients = () =>
    ThrottleNavigation.push(componentId, screen('IncidentDetectionContactsScreen', {vehicleId}))
  return (
    <>
      <TableView>
        <TableViewCellWithSwitch value={isOn} onValueChange={turn}>
          <LabelText>Impact Detection & Notification</LabelText>
        </TableViewCellWithSwitch>
      </TableView>
      {isOn && (
        <>
          <Text style={styles.question}>Who should receive Accident SMS Alerts?</Text>
          <TableView>
            <TableViewCellWithDisclosureIndicator onPress={openRecipients}>
              <View style={styles.recipients}>
                <LabelText>SMS Alerts</LabelText>
                <Text>
                  {count === 0
                    ? 'No recipients'
                    : `${count} ${pluralizeByCount(count)('recipient')}`}
                </Text>
              </View>
            </TableViewCellWithDisclosureIndicator>
          </TableView>
        </>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  page: {flexGrow: 1, paddingBottom: 20},
  notice: {marginVertical: 25, marginHorizontal: 15, lineHeight: 20},
  link: {textDecorationLine: 'underline'},
  question: {marginTop: 25, marginBottom: 10, paddingHorizontal: 15},
  recipients: {flexDirection: 'row', justifyContent: 'space-between', gap: 10},
  article: {flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', paddingTop: 20},
})
