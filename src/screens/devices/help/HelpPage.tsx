import type {ReactNode} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'

import {FadingEnd} from '@/components/Gradient/FadingEnd'
import {Link} from '@/components/Link/Link'
import {LINE_MARGIN} from '@/components/Pressable/lineMargin'
import {SingleLineText} from '@/components/Text/SingleLineText'
import {Text} from '@/components/Text/Text'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

/** Explains why a vehicle sends no updates. */
export function HelpPage({children}: {children: ReactNode}) {
  const theme = useTheme()
  const {bottom} = useSafeAreaInsets()
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.column}>{children}</ScrollView>
      <View style={[styles.footer, {paddingBottom: bottom + 20}]}>
        <FadingEnd color={theme['background/screen']} />
        <HelpLink url="/en/articles/1743967-delayed-driving-data">
          Learn more about delayed driving data
        </HelpLink>
      </View>
    </View>
  )
}

interface HelpLinkProps {
  url: string
  children: string
}

export function HelpLink({children, url}: HelpLinkProps) {
  const theme = useTheme()
  return (
    <Link url={url} hitSlop={LINE_MARGIN}>
      <Text style={[styles.link, {color: theme['text/interactive']}]}>{children}</Text>
    </Link>
  )
}

interface HeadingProps {
  fontSize?: number
  children: string
}

export const Heading = ({children, fontSize}: HeadingProps) => (
  <SingleLineText role="heading" style={{fontFamily: fonts.helveticaNowBold, fontSize}}>
    {children}
  </SingleLineText>
)

export const Paragraph = ({children}: {children: string}) => (
  <Text style={{lineHeight: 20}}>{children}</Text>
)

const styles = StyleSheet.create({
  page: {flex: 1},
  column: {gap: 10, padding: 20},
  footer: {alignItems: 'center', paddingTop: 15},
  link: {textAlign: 'center'},
})
