import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

import type {InlineLinkProps} from './InlineLink.types'
import {Link} from './Link'

/** A link within a sentence: put it into a `Text`. A browser's keyboard cannot reach a pressable text. */
export function InlineLink({children, style, ...target}: InlineLinkProps) {
  const color = useTheme()['text/interactive']
  return (
    <Link {...target} role="link">
      <Text style={[{color}, style]}>{children}</Text>
    </Link>
  )
}
