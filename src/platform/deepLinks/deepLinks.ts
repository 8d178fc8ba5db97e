import {once} from 'es-toolkit'
import {Linking} from 'react-native'
import branch from 'react-native-branch'

import {buildConfig} from '../buildConfig/buildConfig'
import {openings} from '../openings/openings'
import type {DeepLinkEvent, DeepLinks} from './deepLinks.types'
import {noLink, reportNoLink} from './noLink'

const listeners = new Set<(event: DeepLinkEvent) => void>()

/** What came while nobody listened, such as a link pressed during the start. */
let missed: DeepLinkEvent | null = null

const listenToService = once(() =>
  branch.subscribe(async ({error, params, uri}) => {
    const {
      '~referring_link': link,
      '+click_timestamp': time,
      '+rn_cached_initial_event': isKept,
    } = params ?? {}
    const isOld = await openings.isOld(`link ${link} ${time}`)
    const event =
      isKept && isOld ? noLink : {error: error ?? null, params: params ?? {}, uri: uri ?? null}
    if (listeners.size === 0) missed = event
    for (const listener of [...listeners]) listener(event)
  }),
)

const subscribe: DeepLinks['subscribe'] = listener => {
  listeners.add(listener)
  listenToService()
  if (missed) setTimeout(listener, 0, missed)
  missed = null
  return () => listeners.delete(listener)
}

export const deepLinks: DeepLinks = {
  async readInitialUrl() {
    const url = await Linking.getInitialURL()
    const isOld = await openings.isOld('address')
    // Addresses with https belong to the deep-link service, and only it knows where they lead.
    return isOld || url?.startsWith('https:') ? null : (url ?? null)
  },
  subscribe: buildConfig.BRANCH_KEY ? subscribe : reportNoLink,
}
