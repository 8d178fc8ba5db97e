import {object, string} from 'yup'

import {findPlaces} from '../city/places'
import {read} from '../service/input'
import type {Family} from '../service/Service'
import {notFound} from '../service/ServiceError'

const searchSchema = object({input: string().required()}).required()

/** A search for addresses, parks and towns with the interface of the phones' map service. */
export const places: Family = ({open}) => {
  // `places:autocomplete`, which is the whole name.
  open('POST /place/places:method', ({body}) => {
    const found = findPlaces(read(searchSchema, body).input)
    // Without any, it leaves the list out.
    if (found.length === 0) return {}
    return {
      suggestions: found.map(({description, latitude, longitude}) => ({
        placePrediction: {
          text: {text: description},
          // All that the second call has to know.
          placeId: `${latitude},${longitude}`,
        },
      })),
    }
  })

  open('GET /place/places/:placeId', ({parameters}) => {
    const [latitude, longitude] = parameters.placeId.split(',').map(Number)
    if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) throw notFound('No such place')
    return {location: {latitude, longitude}}
  })
}
