import {StyleSheet} from 'react-native'

import {askToLogOut} from '@/components/Account/askToLogOut'
import {Page} from '@/components/Layout/Page'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {logOutButton} from '@/components/TopBarButton/logOutButton'
import {useClose} from '@/navigation/commands/useClose'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'

import {AccountCard} from './AccountCard'
import {ClosedBannerCards} from './ClosedBannerCards'
import {DeviceSection} from './DeviceSection'
import {MoreSection} from './MoreSection'
import {SettingsSection} from './SettingsSection'
import {SupportSection} from './SupportSection'

/** The application's menu: the account, support, settings and information about Quorvel. */
export const HelpCenterScreen: NavigationComponent = () => {
  const close = useClose('modal')
  useTopBarButtonPress(logOutButton.id, () => askToLogOut('Are you sure?', close))
  return (
    <Page contentContainerStyle={styles.page}>
      <ClosedBannerCards />
      <AccountCard />
      <SupportSection />
      <DeviceSection />
      <SettingsSection />
      <MoreSection />
    </Page>
  )
}
HelpCenterScreen.navigationOptions = {
  name: 'Help Center',
  topBar: {leftButtons: [cancelButton('closeButton', 'Close')], rightButtons: [logOutButton]},
}

const styles = StyleSheet.create({
  page: {paddingTop: 20, paddingBottom: 40},
})
