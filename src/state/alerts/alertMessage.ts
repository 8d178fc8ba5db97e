import type {AlertSource} from './sources'

/** A notification as the service keeps it. */
export interface AlertMessage {
  _id: string
  source: AlertSource
  /** The kind of event, such as "HARD_BRAKING". */
  type: string
  /** Whether the user has pinned it. */
  archived: boolean
  viewed: boolean
  created_at: string
  content: MessageContent
  /** The user has just pinned or unpinned it, so it may lie further down in its tab than the list is loaded.
   * The application remembers this until it receives the message again. */
  isMoved?: true
}

export interface MessageContent {
  title: string
  /** The text; it may have several lines. */
  payload: string
  /** `href` leads to the screen that the message concerns. */
  data?: {href?: string}
}

interface Message {
  _id: string
  content: MessageContent
}

/** Keeps the messages that have all required fields: the others cannot be shown. */
export const readable = <Told extends Message>(
  messages: readonly Told[],
  timeOf: (message: Told) => string,
) =>
  messages.filter(message => {
    if (!message?.content) return false
    const {_id, content} = message
    return [_id, timeOf(message), content.title, content.payload].every(
      text => typeof text === 'string',
    )
  })
