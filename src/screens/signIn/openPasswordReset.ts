import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'

/** Lets the user ask for a mail with a link that sets a new password. */
export const openPasswordReset = (email: string) =>
  ThrottleNavigation.showModal({
    stack: {id: 'PasswordResetStack', children: [screen('RequestPasswordResetScreen', {email})]},
  })
