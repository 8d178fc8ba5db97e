const application = document.title
let screen: string | undefined
let newsCount = 0

function write() {
  const name = screen ? `${screen} – ${application}` : application
  document.title = newsCount > 0 ? `(${newsCount}) ${name}` : name
}

/** The title of the tab: the name of the screen on top, and the number of unread notifications. */
export const pageTitle = {
  nameScreen(name: string | undefined) {
    screen = name
    write()
  },
  countNews(count: number) {
    newsCount = count
    write()
  },
}
