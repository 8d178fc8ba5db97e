import {isPlainObject} from 'es-toolkit'

export interface RealtimeMessage {
  action?: unknown
  value?: unknown
}

/** What a topic's message says. One that cannot be read says nothing. */
export function parseMessage(text: string): RealtimeMessage {
  try {
    const message: unknown = JSON.parse(text)
    return isPlainObject(message) ? message : {}
  } catch {
    return {}
  }
}
