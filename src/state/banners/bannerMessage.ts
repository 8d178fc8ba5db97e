import type {MessageContent} from '../alerts/alertMessage'

/** A message that is shown over the screens until the user has dismissed or opened it. */
export interface BannerMessage {
  _id: string
  viewed: boolean
  createdAt: string
  content: MessageContent
  meta?: {
    /** The event that the banner is about; a notification about it has the same id. */
    eventId?: string
    /** In seconds since 1970. */
    nextPaymentAttempt?: number
    card?: {brand: string; last4: string}
  }
}
