import {createElement} from 'react'

import {applyCompositionDisplayName, type Wrapper} from '@/navigation/wrappers/createWrapper'
import {useTimeZone} from '@/platform/clock/timeZone'

/** Draws the component again when the phone has come to another time zone: anything in it may tell a time. */
export const withTimeZone: Wrapper = component =>
  applyCompositionDisplayName(
    'TimeZoneContainer',
    () => {
      useTimeZone()
      return createElement(component)
    },
    component,
  )
