import {StyleSheet, View} from 'react-native'
import {useSelector} from 'react-redux'

import {Link} from '@/components/Link/Link'
import {Text} from '@/components/Text/Text'
import {selectAddresses} from '@/state/runtimeConfig/selectors'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

/** Leads to what a user agrees to with an account. */
export const LegalLinks = () => (
  <View style={styles.row}>
    <LegalLink path="/terms-of-service/">Terms of Service</LegalLink>
    <Text style={styles.text}> and </Text>
    <LegalLink path="/privacy-policy/">Privacy Policy</LegalLink>
  </View>
)

function LegalLink({path, children}: {path: string; children: string}) {
  const theme = useTheme()
  const {QUORVEL_WEB_URL} = useSelector(selectAddresses)
  return (
    <Link url={`${QUORVEL_WEB_URL}${path}#hidechrome`} inApp hitSlop={10}>
      <Text style={[styles.text, {color: theme['text/link']}]}>{children}</Text>
    </Link>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center'},
  text: {fontFamily: fonts.helveticaNowBold},
})
