import {StyleSheet, View} from 'react-native'

import {Link} from '@/components/Link/Link'
import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {useLegalPage} from './useLegalPage'

/** Links to the terms of service and the privacy policy. */
export const LegalLinks = () => (
  <View style={styles.row}>
    <LegalLink name="terms-of-service">Terms of Service</LegalLink>
    <Text style={styles.text}> and </Text>
    <LegalLink name="privacy-policy">Privacy Policy</LegalLink>
  </View>
)

interface LegalLinkProps {
  name: Parameters<typeof useLegalPage>[0]
  children: string
}

function LegalLink({name, children}: LegalLinkProps) {
  const theme = useTheme()
  return (
    <Link url={useLegalPage(name)} inApp hitSlop={10}>
      <Text style={[styles.text, {color: theme['text/link']}]}>{children}</Text>
    </Link>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center'},
  text: {fontFamily: fonts.helveticaNowBold},
})
