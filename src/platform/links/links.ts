import {Linking} from 'react-native'
import branch from 'react-native-branch'

import {buildConfig} from '../buildConfig/buildConfig'
import type {Links} from './links.types'
import {reportNoLink} from './noLink'

const subscribe: Links['subscribe'] = listener => {
  let isListening = true
  const stop = branch.subscribe(({error, params, uri}) => {
    // The service attaches its listener after it has reported the event that it kept for the first
    // subscriber. Who stopped at that event would otherwise hear of every later one.
    if (isListening) listener({error: error ?? null, params: params ?? {}, uri: uri ?? null})
  })
  return () => {
    isListening = false
    stop()
  }
}

export const links: Links = {
  async readInitialUrl() {
    const url = await Linking.getInitialURL()
    // Only the service's own links begin so, and only the service knows where they lead.
    return url?.startsWith('https:') ? null : url
  },
  subscribe: buildConfig.BRANCH_KEY ? subscribe : reportNoLink,
}
