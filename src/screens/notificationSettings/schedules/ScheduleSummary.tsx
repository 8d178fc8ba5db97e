import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {type Schedule, summarize} from './schedule'

/** A line that shows when a fence is active. */
export function ScheduleSummary({schedule}: {schedule: Schedule}) {
  const theme = useTheme()
  if (schedule.length === 0) return null
  return (
    <Text style={{color: theme['text/body-2'], fontFamily: fonts.helveticaNowBold, fontSize: 12}}>
      {summarize(schedule)}
    </Text>
  )
}
