import type {CareEventRecord} from '@/state/careEvents/actions'

import {shownFigures} from './shownFigures'

const done: CareEventRecord = {
  _id: '1',
  vehicleId: 'a',
  displayName: 'Oil change',
  status: 'completed',
  dueDate: '2024-03-01T12:00:00.000Z',
  dueMiles: 5000,
  completedAt: '2024-04-01T12:00:00.000Z',
  odometer: 5200,
}

test.each([
  ['completed', {}, '2024-04', 5200],
  ['completed without a reading', {odometer: undefined}, '2024-04', 5000],
  ['opened again', {status: 'pending'}, '2024-03', 5000],
  ['skipped', {status: 'skipped'}, '2024-03', 5000],
  ['opened again without a due distance', {status: 'overdue', dueMiles: undefined}, '2024-03', 0],
] as const)('%s', (_, changes, month, miles) => {
  const figures = shownFigures({...done, ...changes})
  expect([String(figures.date).slice(0, 7), figures.miles]).toEqual([month, miles])
})
