/*
 * Checks the patch instructions that toPatch derives from two sets of details. Rows give a
 * starting state, an edit laid over it and the expected operations, covering changed, cleared and
 * first values, both at the top level and inside nested records.
 */
import {toPatch, type VehicleDetails} from './vehicleDetails'

const blank: VehicleDetails = {
  nickName: '',
  licensePlate: '',
  make: '',
  model: '',
  year: '',
  bodyType: '',
  standardEngine: '',
}
const saab = {...blank, make: 'Saab', model: '900', year: 1999} as const

// The whole list is compared, so the order of operations counts too: in the last row the removal
// comes first, because keys of the old state are visited before new ones.
test.each<[string, VehicleDetails, Partial<VehicleDetails>, object[]]>([
  ['nothing', saab, {}, []],
  ['another make', saab, {make: 'SAAB'}, [{op: 'replace', path: '/model/make', value: 'SAAB'}]],
  ['no year', saab, {year: ''}, [{op: 'remove', path: '/model/year'}]],
  ['no model', saab, {make: '', model: '', year: ''}, [{op: 'remove', path: '/model'}]],
  ['a first make', blank, {make: 'Saab'}, [{op: 'add', path: '/model', value: {make: 'Saab'}}]],
  [
    'a first plate',
    blank,
    {licensePlate: 'QV 1'},
    [{op: 'add', path: '/licensePlate', value: {number: 'QV 1'}}],
  ],
  [
    'no plate but a name',
    {...blank, licensePlate: 'QV 1'},
    {licensePlate: '', nickName: 'Rusty'},
    [
      {op: 'remove', path: '/licensePlate'},
      {op: 'add', path: '/nickName', value: 'Rusty'},
    ],
  ],
])('the service is told of %s', (_, before, edit, instructions) => {
  expect(toPatch(before, {...before, ...edit})).toEqual(instructions)
})
