import {StyleSheet} from 'react-native'

import {useFetchAccountOnScreenFocused} from '@/components/Account/useFetchAccountOnScreenFocused'
import {Button} from '@/components/Button/Button'
import {Page} from '@/components/Layout/Page'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewCellDetailText} from '@/components/TableView/TableViewCellDetailText'
import {TableViewCellWithDisclosureIndicator} from '@/components/TableView/TableViewCellWithDisclosureIndicator'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useBiometryName} from '@/state/biometrics/useBiometricMetadata'
import type {UserAccount} from '@/state/user/account'
import {useTheme} from '@/themes/useTheme'

import {AccountData} from '../AccountData'
import {PhoneNumberRow} from './PhoneNumberRow'

/** The user's profile and his ways to sign in. */
export const AccountScreen: NavigationComponent = () => (
  <AccountData>{account => <Profile {...account} />}</AccountData>
)
AccountScreen.navigationOptions = {topBar: {title: {text: 'My Profile'}}}

function Profile({email, hasLocalUser, phoneNumber = ''}: UserAccount) {
  const theme = useTheme()
  const red = theme['generic/red']
  useFetchAccountOnScreenFocused('your profile')
  return (
    <Page keyboardShouldPersistTaps="handled" contentContainerStyle={{paddingVertical: 20}}>
      <TableViewHeading>Profile</TableViewHeading>
      <TableView>
        <TableViewCell>
          <LabelText>Email</LabelText>
          <TableViewCellDetailText>{email}</TableViewCellDetailText>
        </TableViewCell>
        <PhoneNumberRow stored={phoneNumber} />
      </TableView>
      <TableViewHeading style={{paddingTop: 25}}>Security</TableViewHeading>
      <SecurityTable hasPassword={hasLocalUser} />
      <Button
        onPress={() =>
          ThrottleNavigation.showModal({stack: {children: [screen('DeleteAccountScreen')]}})
        }
        style={[styles.delete, {borderColor: red, color: red}]}
      >
        Delete Account
      </Button>
    </Page>
  )
}

function SecurityTable({hasPassword}: {hasPassword: boolean}) {
  const componentId = useHostComponentId()
  const sensor = useBiometryName()
  return (
    <TableView>
      {hasPassword && (
        <TableViewCellWithDisclosureIndicator
          onPress={() => ThrottleNavigation.push(componentId, screen('PasswordScreen'))}
        >
          <LabelText>Password</LabelText>
        </TableViewCellWithDisclosureIndicator>
      )}
      {sensor && (
        <TableViewCellWithDisclosureIndicator
          onPress={() =>
            ThrottleNavigation.push(
              componentId,
              screen('BiometricAuthenticationScreen', {}, {topBar: {title: {text: sensor}}}),
            )
          }
        >
          <LabelText>{sensor}</LabelText>
        </TableViewCellWithDisclosureIndicator>
      )}
    </TableView>
  )
}

const styles = StyleSheet.create({
  delete: {
    alignSelf: 'center',
    minWidth: 300,
    marginTop: 40,
    borderWidth: 1,
    borderRadius: 5,
    backgroundColor: 'transparent',
  },
})
