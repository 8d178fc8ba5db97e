import {useContext} from 'react'

import type {TopBarButton} from '@/navigation/host/host.types'
import {HostedInstanceContext, useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'
import {useBackPress} from '@/navigation/host/useBackPress'
import {backButton} from '@/platform/backButton/backButton'
import {fonts} from '@/themes/fontFamilies'

/** What its press does is up to the screen: see below for those that lie on the sign-in screen. */
export const logOutButton: TopBarButton = {
  id: 'logoutButton',
  text: 'Log Out',
  fontFamily: fonts.helveticaNowRegular,
  fontSize: 16,
}

/** Has the button close the enclosing screen. That uncovers the sign-in screen, which ends the session. Answers
 * with the way to do the same. */
export function useLogOutButton() {
  const {componentId} = useContext(HostedInstanceContext)
  const logOut = () => void screenHost.pop(componentId)
  useTopBarButtonPress(logOutButton.id, logOut)
  // Below lies only the sign-in. Nobody who goes back means to end the session.
  useBackPress(backButton.leaveApplication)
  return logOut
}
