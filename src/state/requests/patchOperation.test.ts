/*
 * Pins down how a patch is applied: operations run in order, each on the result of the one before,
 * missing members and parents are tolerated, and the given document stays as it was.
 */
import {applyPatch, type PatchOperation} from './patchOperation'

const document = {name: 'Red', model: {make: 'Ford', year: 2019}, contacts: {c1: 'c1'}}

test.each<{operations: PatchOperation[]; patched: object}>([
  {
    operations: [{op: 'replace', path: '/model/make', value: 'Fiat'}],
    patched: {...document, model: {make: 'Fiat', year: 2019}},
  },
  {
    operations: [
      {op: 'remove', path: '/contacts/c1', value: 'c1'},
      {op: 'remove', path: '/nobody'},
      {op: 'add', path: '/contacts/c2', value: 'c2'},
    ],
    patched: {...document, contacts: {c2: 'c2'}},
  },
  {
    operations: [
      {op: 'replace', path: '/model', value: {}},
      {op: 'add', path: '/model/make', value: 'Fiat'},
    ],
    patched: {...document, model: {make: 'Fiat'}},
  },
])('a patch makes a new document: $operations', ({operations, patched}) => {
  // The copy is taken first, since comparing the shared document with itself afterwards would hide
  // a change to it.
  const before = structuredClone(document)
  expect(applyPatch(document, operations)).toEqual(patched)
  expect(document).toEqual(before)
})

test('missing parents are made', () => {
  expect(applyPatch({}, [{op: 'add', path: '/model/make', value: 'Ford'}])).toEqual({
    model: {make: 'Ford'},
  })
})
