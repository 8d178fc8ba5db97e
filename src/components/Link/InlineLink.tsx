import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

import type {InlineLinkProps} from './InlineLink.types'
import {useLinkCallback} from './useLinkCallback'

/** A link within a sentence: put it into a `Text`. */
export function InlineLink({children, style, ...target}: InlineLinkProps) {
  const color = useTheme()['text/interactive']
  return (
    <Text role="link" onPress={useLinkCallback(target)} style={[{color}, style]}>
      {children}
    </Text>
  )
}
