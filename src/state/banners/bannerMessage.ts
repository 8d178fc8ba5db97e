import type {MessageContent} from '../alerts/alertMessage'

/** A message that is shown over the screens until the user has dealt with it. */
export interface BannerMessage {
  _id: string
  viewed: boolean
  createdAt: string
  content: MessageContent
  meta?: {
    /** What the banner is about; a notification of the same event names it too. */
    eventId?: string
    /** In seconds since 1970. */
    nextPaymentAttempt?: number
    card?: {brand: string; last4: string}
  }
}
