import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {Page} from '@/components/Layout/Page'
import {LabelText} from '@/components/TableView/LabelText'
import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {deviceInformation} from '@/platform/device/deviceInformation'
import {showAlert} from '@/platform/dialogs/dialogs'
import {Logger} from '@/platform/logger/Logger'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

function sendReport() {
  Logger.error(new Error('Debugging information sent.'))
  showAlert('Debugging information sent', 'Thank you for helping us make Quorvel better!')
}

/** Shows technical details that the support team may ask for. */
export const AdvancedSupportScreen: NavigationComponent = () => {
  const {applicationIdentifier, buildNumber, version} = deviceInformation
  const update = useSelector(({codePush}: RootState) => codePush.updateMetadata)
  return (
    <Page contentContainerStyle={styles.page}>
      <Text style={styles.explanation}>
        Only use this screen when directed by Quorvel's client experience team. Otherwise, please
        choose Bugs & Suggestions from the Help Center menu.
      </Text>
      <View style={styles.values}>
        <Value label="App Identifier">{applicationIdentifier}</Value>
        <Value label="Binary Version">{`${version}+${buildNumber}`}</Value>
        <Value label="Over-the-Air Update">
          {update ? `${update.description} (${update.label})` : 'Not Installed'}
        </Value>
      </View>
      <Button onPress={sendReport}>Send Debugging Information</Button>
    </Page>
  )
}
AdvancedSupportScreen.navigationOptions = {
  topBar: {title: {text: 'Advanced Support'}, leftButtons: [cancelButton('closeButton', 'Close')]},
}

function Value({label, children}: {label: string; children: string}) {
  const theme = useTheme()
  return (
    <View style={{gap: 5}}>
      <LabelText style={{color: theme['text/label']}}>{label}</LabelText>
      <Text selectable>{children}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  page: {flexGrow: 1, marginHorizontal: 20, paddingVertical: 30, gap: 30},
  explanation: {alignSelf: 'center', maxWidth: 300, lineHeight: 20, textAlign: 'center'},
  values: {flexGrow: 1, gap: 20},
})
