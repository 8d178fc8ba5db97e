import {MessageContent} from '../alerts/alertMessage'
import {flag, moment, needed, number, or, type Read, record, text} from '../readers'

/** A message that is shown over the screens until the user has dismissed or opened it. */
export const BannerMessage = record({
  _id: needed(text),
  viewed: or(flag, false),
  createdAt: needed(moment),
  content: needed(MessageContent),
  meta: record({
    /** The event that the banner is about; a notification about it has the same id. */
    eventId: text,
    /** In seconds since 1970. */
    nextPaymentAttempt: number,
    card: record({brand: needed(text), last4: needed(text)}),
  }),
})
export type BannerMessage = Read<typeof BannerMessage>
