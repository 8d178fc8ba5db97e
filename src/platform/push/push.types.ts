/** A push message as the push service delivers it. */
export interface PushMessage {
  messageId?: string
  notification?: {title?: string; body?: string}
  data?: Record<string, unknown>
}

/** "provisional" exists on iOS only: notifications arrive quietly, but the user never agreed. */
export type PushPermission = 'notDetermined' | 'denied' | 'authorized' | 'provisional'

export interface NotificationChannel {
  id: string
  name: string
  description: string
  /** The name of a sound that the application brings along. */
  sound: string
  importance: 'high' | 'default'
  vibration: boolean
}

/** Every subscription answers with the way to end it. A build without push service counts as one whose
 * user refused. */
export interface Push {
  readPermission(): Promise<PushPermission>
  requestPermission(): Promise<PushPermission>
  /** From Android 13 on the system has a permission of its own. Answers whether the user has given it, and
   * false where there is none. */
  requestSystemPermission(): Promise<boolean>
  /** The address of this phone at the push service. It may change from one start to the next. */
  readToken(): Promise<string>
  /** Ends all delivery to this phone. The next reading answers with a new address. */
  deleteToken(): Promise<void>
  onTokenRefresh(listener: (token: string) => void): () => void
  /** Messages that arrive while the application is in the foreground. */
  onMessage(listener: (message: PushMessage) => void): () => void
  /** Notifications that the user opens while the application runs in the background. */
  onOpened(listener: (message: PushMessage) => void): () => void
  /** The notification that started the application. Only the first call returns it. */
  readInitialMessage(): Promise<PushMessage | null>
  /** Channels exist on Android only: elsewhere nothing happens. */
  hasChannel(id: string): Promise<boolean>
  createChannel(channel: NotificationChannel): Promise<void>
  /** Removes the notifications that the phone shows. */
  clearShown(): Promise<void>
  /** Sets the number on the application's icon. Android counts the notifications that it shows itself. */
  showCount(count: number): Promise<void>
}
