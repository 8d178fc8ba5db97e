import {flag, moment, needed, or, type Read, record, text} from '../readers'
import type {AlertSource} from './sources'

export const MessageContent = record({
  title: or(text, ''),
  /** The text; it may have several lines. */
  payload: or(text, ''),
  /** `href` leads to the screen that the message concerns. */
  data: record({href: text}),
})
export type MessageContent = Read<typeof MessageContent>

/** A notification as the service keeps it. */
export const ReceivedAlert = record({
  _id: needed(text),
  source: needed(text<AlertSource>),
  /** The kind of event, such as "HARD_BRAKING". */
  type: or(text, ''),
  /** Whether the user has pinned it. */
  archived: or(flag, false),
  viewed: or(flag, false),
  created_at: needed(moment),
  content: needed(MessageContent),
})

export interface AlertMessage extends Read<typeof ReceivedAlert> {
  /** The user has just pinned or unpinned it, so it may lie further down in its tab than the list is loaded.
   * The application remembers this until it receives the message again. */
  isMoved?: true
}
