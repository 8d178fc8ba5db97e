interface HelpCenterPage {
  type: 'articles' | 'collections'
  id: string
}

/** Recognises pages of the help centre, whose path is "/language/type/id". */
export function parseHelpCenterLink(url: string): HelpCenterPage | null {
  const path = url.replace(/[?#].*$/, '').replace(/^[a-z][a-z\d+.-]*:\/\/[^/]*/i, '')
  const [, type, id] = /^\/[^/]+\/(articles|collections)\/([^/]+)$/.exec(path) ?? []
  return id && (type === 'articles' || type === 'collections') ? {type, id} : null
}
