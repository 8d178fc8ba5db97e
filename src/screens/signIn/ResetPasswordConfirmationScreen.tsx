import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {column} from '@/components/Layout/column'
import {Page} from '@/components/Layout/Page'
import {Text} from '@/components/Text/Text'
import {closeButton} from '@/components/TopBarButton/closeButton'
import {Icon} from '@/icons/Icon'
import {useClose} from '@/navigation/commands/useClose'
import {useTransparentTopBarEffect} from '@/navigation/options/transparentTopBar'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

export const ResetPasswordConfirmationScreen: NavigationComponent = () => {
  const theme = useTheme()
  useTransparentTopBarEffect()
  const close = useClose('modal')
  return (
    <Page contentContainerStyle={styles.screen}>
      <View style={styles.message}>
        <Icon name="passwordSet" color={theme['icon/faceid']} />
        <Text role="heading" style={styles.title}>
          Your new password has been set!
        </Text>
      </View>
      <Button onPress={close}>Let's Sign In</Button>
    </Page>
  )
}
ResetPasswordConfirmationScreen.navigationOptions = {
  name: 'New Password',
  topBar: {
    noBorder: true,
    rightButtons: [closeButton('resetPasswordConfirmationScreenCloseButton')],
  },
}

const styles = StyleSheet.create({
  screen: {
    ...column,
    flexGrow: 1,
    paddingHorizontal: 40,
    paddingBottom: 30,
  },
  message: {minHeight: '67%', alignItems: 'center', justifyContent: 'center', paddingVertical: 20},
  title: {marginTop: 10, fontFamily: fonts.helveticaNowBold, fontSize: 22, textAlign: 'center'},
})
