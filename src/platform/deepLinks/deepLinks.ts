import {Linking} from 'react-native'
import branch from 'react-native-branch'

import {buildConfig} from '../buildConfig/buildConfig'
import type {DeepLinks} from './deepLinks.types'
import {reportNoLink} from './noLink'

const subscribe: DeepLinks['subscribe'] = listener => {
  let isListening = true
  const stop = branch.subscribe(({error, params, uri}) => {
    // The service adds the listener only after it has reported the event kept for the first subscriber. A
    // listener that is removed during that event would otherwise still receive all later ones.
    if (isListening) listener({error: error ?? null, params: params ?? {}, uri: uri ?? null})
  })
  return () => {
    isListening = false
    stop()
  }
}

export const deepLinks: DeepLinks = {
  async readInitialUrl() {
    const url = await Linking.getInitialURL()
    // Addresses with https belong to the deep-link service, and only it knows where they lead.
    return url?.startsWith('https:') ? null : url
  },
  subscribe: buildConfig.BRANCH_KEY ? subscribe : reportNoLink,
}
