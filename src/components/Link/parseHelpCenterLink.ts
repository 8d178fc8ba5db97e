interface HelpCenterPage {
  type: 'articles' | 'collections'
  id: string
}

/** A page of the help centre has the path "/language/type/id", with nothing after it. */
export function parseHelpCenterLink(url: string): HelpCenterPage | null {
  const path = url.replace(/[?#].*$/, '').replace(/^[a-z][a-z\d+.-]*:\/\/[^/]*/i, '')
  const [, type, id] = /^\/[^/]+\/(articles|collections)\/([^/]+)$/.exec(path) ?? []
  return id && (type === 'articles' || type === 'collections') ? {type, id} : null
}
