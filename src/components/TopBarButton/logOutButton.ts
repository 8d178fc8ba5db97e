import {useClose} from '@/navigation/commands/useClose'
import type {TopBarButton} from '@/navigation/host/host.types'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {useBackPress} from '@/navigation/host/useBackPress'
import {backButton} from '@/platform/backButton/backButton'
import {fonts} from '@/themes/fontFamilies'

/** The screen handles the press; `useLogOutButton` does it for screens over the sign-in screen. */
export const logOutButton: TopBarButton = {
  id: 'logoutButton',
  text: 'Log Out',
  fontFamily: fonts.helveticaNowRegular,
  fontSize: 16,
}

/** Makes the button close the enclosing screen. The sign-in screen below then ends the session. */
export function useLogOutButton() {
  useTopBarButtonPress(logOutButton.id, useClose())
  // The back button leaves the application instead: going back to the sign-in would end the session.
  useBackPress(backButton.leaveApplication)
}
