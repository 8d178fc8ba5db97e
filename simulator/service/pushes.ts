import type {Message, User} from './data'
import type {Service} from './Service'

export type NewMessage = Omit<Message, '_id' | 'userId' | 'viewed' | 'archived' | 'createdAt'>

export function addMessage(
  {data, createId, createMoment}: Service,
  userId: string,
  message: NewMessage,
) {
  const added: Message = {
    ...message,
    _id: createId(),
    userId,
    viewed: false,
    archived: false,
    createdAt: createMoment(),
  }
  data.messages.set(added._id, added)
  return added
}

type Push = {
  messageId: string
  title: string
  body: string
  href?: string | undefined
  vehicleId?: string | undefined
  /** A message of the support team, which the application shows in its own place. */
  isSupport?: boolean | undefined
  /** The user touched the notification; else it arrives while the application is in front. */
  isOpened?: boolean | undefined
}

/** Delivers to every phone of the user. Browsers listen on a topic named after their token. */
export function sendPush({realtime}: Service, user: User, push: Push) {
  const text = JSON.stringify({
    messageId: push.messageId,
    notification: {title: push.title, body: push.body},
    data: {
      pennacoveMessageId: push.messageId,
      ...(push.href && {href: push.href}),
      ...(push.vehicleId && {vehicleId: push.vehicleId}),
      ...(push.isSupport && {intercom: 'true'}),
    },
    ...(push.isOpened && {isOpened: true}),
  })
  for (const {regId} of user.phones.values()) realtime.sendText(`push.${regId}`, text)
}
