import axios from 'axios'
import {withTimeout} from 'es-toolkit'

import {buildConfig} from '../buildConfig/buildConfig'
import {webServicesKey} from '../buildConfig/webServicesKey'
import type {PlaceSearch} from './placeSearch.types'

const TIMEOUT = 10_000

interface Answer {
  status: string
}
interface Predictions extends Answer {
  predictions: readonly {place_id: string; description: string}[]
}
interface Details extends Answer {
  result: {geometry: {location: {lat: number; lng: number}}}
}

/** Reports only what went wrong: the original failure contains the key. */
async function ask<Expected extends Answer>(
  question: 'autocomplete' | 'details',
  params: object,
  signal?: AbortSignal,
): Promise<Expected> {
  const url = `${buildConfig.PLACE_SEARCH_URL}/${question}/json`
  const asking = axios.get<Expected>(url, {
    params: {...params, key: webServicesKey, language: 'en'},
    signal,
  })
  const {data} = await withTimeout(() => asking, TIMEOUT).catch(() => {
    throw new Error('The place search does not answer')
  })
  if (data.status === 'OK' || data.status === 'ZERO_RESULTS') return data
  throw new Error(`The place search answers ${data.status}`)
}

export const placeSearch: PlaceSearch = {
  async find(typed, signal) {
    const {predictions} = await ask<Predictions>('autocomplete', {input: typed}, signal)
    return predictions.map(({place_id, description}) => ({id: place_id, description}))
  },
  async locate({id}) {
    const {result} = await ask<Details>('details', {place_id: id, fields: 'geometry'})
    const {lat, lng} = result.geometry.location
    return {latitude: lat, longitude: lng}
  },
}
