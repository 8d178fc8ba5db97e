import {StyleSheet} from 'react-native'

import {column} from '@/components/Layout/column'
import {Page} from '@/components/Layout/Page'
import {Link} from '@/components/Link/Link'
import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {Icon} from '@/icons/Icon'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {playHaptic} from '@/platform/haptics/haptics'
import {useSelector} from '@/state/useSelector'
import {selectAccountPage} from '@/state/webPageBrowsing/servicePage'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {WHAT_IS_LOST} from './explanation'
import {HoldButton} from './HoldButton'

function goOn() {
  playHaptic('light')
  ThrottleNavigation.showModal({
    stack: {
      id: 'AccountDeletionInputConfirmationScreenStack',
      children: [screen('AccountDeletionInputConfirmationScreen')],
    },
  })
}

/** Explains what is lost with an account, and how to keep it without paying. */
export const DeleteAccountScreen: NavigationComponent = () => {
  const theme = useTheme()
  const color = theme['text/interactive']
  const accountPage = useSelector(selectAccountPage)
  return (
    <Page contentContainerStyle={styles.page}>
      <Text style={styles.text}>{WHAT_IS_LOST}</Text>
      <Text style={[styles.text, styles.bold]}>
        To retain access to vehicle and trip history, you can cancel your subscription and maintain
        your Quorvel account.
      </Text>
      <Link url={accountPage} style={styles.link}>
        <Text style={[styles.bold, {color}]}>Cancel Subscription Only</Text>
        <Icon name="outside" size={15} lineWidth={1.5} color={color} />
      </Link>
      <HoldButton onActivate={goOn}>Hold to Permanently Delete</HoldButton>
    </Page>
  )
}
DeleteAccountScreen.navigationOptions = {
  topBar: {title: {text: 'Delete Account'}, leftButtons: [cancelButton('closeButton', 'Close')]},
}

const styles = StyleSheet.create({
  page: {...column, padding: 25, gap: 20},
  text: {lineHeight: 20},
  bold: {fontFamily: fonts.helveticaNowBold},
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
  },
})
