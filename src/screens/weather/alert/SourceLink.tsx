import {StyleSheet, View} from 'react-native'

import {Link, type LinkProps} from '@/components/Link/Link'
import {LINE_MARGIN} from '@/components/Pressable/lineMargin'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

interface SourceLinkProps extends Pick<LinkProps, 'inApp' | 'url'> {
  children: string
}

/** A link to more information about the weather. */
export function SourceLink({children, ...target}: SourceLinkProps) {
  const color = useTheme()['text/interactive']
  return (
    <Link {...target} hitSlop={LINE_MARGIN}>
      <View style={styles.link}>
        <Text style={{color}}>{children}</Text>
        <Icon name="outside" size={14} color={color} />
      </View>
    </Link>
  )
}

const styles = StyleSheet.create({link: {flexDirection: 'row', alignItems: 'center', gap: 5}})
