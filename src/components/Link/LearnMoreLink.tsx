import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

import {Link, type LinkProps} from './Link'

/** A link to an explanation, below a setting. */
export function LearnMoreLink({children, ...props}: Omit<LinkProps, 'inApp'>) {
  const theme = useTheme()
  return (
    <Link hitSlop={7} {...props} inApp>
      <Text
        style={{
          color: theme['text/link'],
          textAlign: 'center',
          paddingVertical: 5,
          paddingHorizontal: 15,
        }}
      >
        {children}
      </Text>
    </Link>
  )
}
