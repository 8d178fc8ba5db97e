import {findPlaces} from '../city/places'
import type {Family} from '../service/Service'

/** A search for addresses, parks and towns with the interface of the phones' map service. */
export const places: Family = ({open}) => {
  open('GET /place/autocomplete/json', ({query}) => {
    const found = findPlaces(query.text('input') ?? '')
    return {
      status: found.length > 0 ? 'OK' : 'ZERO_RESULTS',
      predictions: found.map(({description, latitude, longitude}) => ({
        description,
        // All that the second call has to know.
        place_id: `${latitude},${longitude}`,
      })),
    }
  })

  open('GET /place/details/json', ({query}) => {
    const [lat, lng] = query.list('place_id').map(Number)
    const isKnown = Number.isFinite(lat) && Number.isFinite(lng)
    return isKnown
      ? {status: 'OK', result: {geometry: {location: {lat, lng}}}}
      : {status: 'NOT_FOUND'}
  })
}
