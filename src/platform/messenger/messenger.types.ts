interface MessengerUser {
  userId?: string
  email?: string
  name?: string
  phone?: string
  customAttributes?: Record<string, string>
}

/** The support messenger with its help centre. */
export interface Messenger {
  logIn(user: MessengerUser): Promise<void>
  updateUser(user: MessengerUser): Promise<void>
  logOut(): Promise<void>
  open(): Promise<void>
  /** Opens a new message, with the text already in it. */
  openComposer(initialMessage?: string): Promise<void>
  openHelpCenter(): Promise<void>
  openArticle(id: string): Promise<void>
  openCollection(id: string): Promise<void>
  /** Keeps messages from appearing over the screens by themselves. */
  hideInAppMessages(): Promise<void>
}
