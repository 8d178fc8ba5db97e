import {isPlainObject} from 'es-toolkit'

export interface RealtimeMessage {
  action?: unknown
  value?: unknown
}

/** Reads a message of a topic. An unreadable message becomes an empty one. */
export function parseMessage(text: string): RealtimeMessage {
  try {
    const message: unknown = JSON.parse(text)
    return isPlainObject(message) ? message : {}
  } catch {
    return {}
  }
}
