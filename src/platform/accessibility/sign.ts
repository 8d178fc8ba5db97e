import {Platform} from 'react-native'

/** Props for a picture that says something, such as a tick or a dot: screen readers read its name, alone or as part of
 * the control that it lies in. */
export const sign = (name: string | undefined) =>
  ({
    role: 'img',
    'aria-label': name,
    // A phone makes no view of what only has a name.
    collapsable: false,
    // Without this, VoiceOver goes past it. TalkBack would take it out of its control.
    accessible: Platform.OS === 'ios',
  }) as const
