import {showAlert} from '../dialogs/dialogs'
import {leavePrompt} from '../leavePrompt/leavePrompt'
import {applicationSchemes} from './applicationSchemes'
import type {ExternalApps} from './externalApps.types'
import {openOnce} from './openOnce'

const pages = new Set(['http:', 'https:'])

const openUrl = openOnce(async url => {
  const scheme = url.slice(0, url.indexOf(':') + 1).toLowerCase()
  if (pages.has(scheme)) window.open(url, '_blank', 'noopener')
  // Any other scheme could run as script here.
  else if (applicationSchemes.includes(scheme))
    leavePrompt.withoutAsking(() => window.location.assign(url))
  else throw new Error(`URL not supported: ${url}`)
})

export const externalApps: ExternalApps = {
  openUrl,
  openInAppBrowser: openUrl,
  openSettings: async () =>
    showAlert(
      'Settings',
      "Your browser keeps this page's permissions beside its address, at the top of the window.",
    ),
}
