const application = document.title
let screen: string | undefined
let newsCount = 0

function write() {
  const name = screen ? `${screen} – ${application}` : application
  document.title = newsCount > 0 ? `(${newsCount}) ${name}` : name
}

/** What the tab and its history call the page: the screen that is on top, and how much is new. */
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
