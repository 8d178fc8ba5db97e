import axios, {type AxiosResponse} from 'axios'
import {withTimeout} from 'es-toolkit'

import {buildConfig} from '../buildConfig/buildConfig'
import {webServicesKey} from '../buildConfig/webServicesKey'
import type {PlaceSearch} from './placeSearch.types'

const TIMEOUT = 10_000

interface Found {
  /** Absent when nothing fits. */
  suggestions?: readonly {placePrediction: {placeId: string; text: {text: string}}}[]
}
interface Details {
  location: {latitude: number; longitude: number}
}

const places = `${buildConfig.PLACE_SEARCH_URL}/places`
const key = webServicesKey
const languageCode = 'en'

/** Reports only that it has failed: the original failure contains the key. */
const answerOf = async <Expected>(asking: Promise<AxiosResponse<Expected>>): Promise<Expected> => {
  const {data} = await withTimeout(() => asking, TIMEOUT).catch(() => {
    throw new Error('The place search does not answer')
  })
  return data
}

export const placeSearch: PlaceSearch = {
  async find(typed, signal) {
    const {suggestions = []} = await answerOf(
      axios.post<Found>(
        `${places}:autocomplete`,
        {input: typed, languageCode},
        {params: {key}, signal},
      ),
    )
    return suggestions.map(({placePrediction: {placeId, text}}) => ({
      id: placeId,
      description: text.text,
    }))
  },
  async locate({id}) {
    const {location} = await answerOf(
      axios.get<Details>(`${places}/${encodeURIComponent(id)}`, {
        params: {key, languageCode, fields: 'location'},
      }),
    )
    return location
  },
}
