import {createFenceActions} from '../fences/createFenceActions'
import type {Curfew} from '../fences/fence'

export const {
  types: curfewActionTypes,
  fetch: fetchCurfews,
  create: createCurfew,
  update: updateCurfew,
  remove: deleteCurfew,
  setDraft: setDraftCurfew,
  switchActive: switchCurfew,
} = createFenceActions<Curfew>({slice: 'curfews', fence: 'CURFEW', type: 'TIME'})
