import {StyleSheet} from 'react-native'

import {Page} from '@/components/Layout/Page'
import {Text} from '@/components/Text/Text'
import {closeButton} from '@/components/TopBarButton/closeButton'
import {Icon} from '@/icons/Icon'
import {useTransparentTopBarEffect} from '@/navigation/options/transparentTopBar'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useTheme} from '@/themes/useTheme'

/** Explains where to find the mail with the link. */
export const RequestPasswordResetConfirmationScreen: NavigationComponent = () => {
  const theme = useTheme()
  useTransparentTopBarEffect()
  return (
    <Page contentContainerStyle={styles.column}>
      <Icon name="passwordEmail" color={theme['icon/faceid']} />
      <Text role="heading" style={styles.title}>
        Your password reset email is on the move!
      </Text>
      <Text style={styles.advice}>
        If you don't see the email right away, check your Junk and Smart Folders.
      </Text>
    </Page>
  )
}
RequestPasswordResetConfirmationScreen.navigationOptions = {
  name: 'Reset Password',
  topBar: {
    noBorder: true,
    rightButtons: [closeButton('requestPasswordResetConfirmationScreenCloseButton')],
  },
}

const styles = StyleSheet.create({
  column: {alignItems: 'center', paddingTop: 40, paddingHorizontal: 40, paddingBottom: 30},
  title: {maxWidth: 310, marginTop: 25, fontSize: 22, textAlign: 'center'},
  advice: {maxWidth: 260, marginTop: 20, lineHeight: 22, textAlign: 'center'},
})
