import {createFenceActions} from '../fences/createFenceActions'
import type {Curfew} from '../fences/fence'

export const curfewActions = createFenceActions<Curfew>({
  slice: 'curfews',
  fence: 'CURFEW',
  type: 'TIME',
})

export const {
  types: curfewActionTypes,
  fetch: fetchCurfews,
  create: createCurfew,
  remove: deleteCurfew,
} = curfewActions
