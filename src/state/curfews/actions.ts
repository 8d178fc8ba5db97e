import {createFenceActions} from '../fences/createFenceActions'
import {Curfew} from '../fences/fence'

export const curfewActions = createFenceActions({
  slice: 'curfews',
  fence: 'CURFEW',
  type: 'TIME',
  record: Curfew,
})

export const {fetch: fetchCurfews, create: createCurfew, remove: deleteCurfew} = curfewActions
