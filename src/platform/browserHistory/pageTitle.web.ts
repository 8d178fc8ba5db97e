const application = document.title
let screen: string | undefined
let unreadCount = 0

function write() {
  const name = screen ? `${screen} – ${application}` : application
  document.title = unreadCount > 0 ? `(${unreadCount}) ${name}` : name
}

/** The title of the tab: the name of the screen on top, and the number of unread notifications. */
export const pageTitle = {
  nameScreen(name: string | undefined) {
    screen = name
    write()
  },
  setUnreadCount(count: number) {
    unreadCount = count
    write()
  },
}
