/*
 * Checks how an answer of the service becomes a refusal, and after which series of refusals the
 * user is sent to support.
 */
import {needsSupport, type Refusal, toRefusal} from './refusals'

const conflict = (code?: string) => ({response: {status: 409, headers: {}, data: {code}}})

// A code is only looked up for status 409. An unknown code, or a body that is no object, still
// gives the general conflict.
test.each([
  [{response: {status: 404, headers: {}, data: null}}, 'notFound'],
  [conflict('multipleImeisFound'), 'severalMatch'],
  [conflict('belongsToUnownedVehicle'), 'belongsToOthers'],
  [conflict('subscriptionEnded'), 'conflict'],
  [{response: {status: 409, headers: {}, data: ''}}, 'conflict'],
  [{response: {status: 500, headers: {}, data: null}}, 'failure'],
  [{message: 'Network Error'}, 'failure'],
])('%j is %s', (error, refusal) => expect(toRefusal(error)).toBe(refusal))

// The last refusal decides: a final failure counts all three entries, whereas a final notFound
// after two failures counts as one.
test.each<[Refusal[], boolean]>([
  [['notFound', 'notFound'], false],
  [['notFound', 'notFound', 'notFound'], true],
  [['notFound', 'notFound', 'failure'], true],
  [['failure', 'failure', 'notFound'], false],
  [['severalMatch'], false],
  [['severalMatch', 'notFound', 'severalMatch'], true],
  [['conflict', 'conflict', 'conflict'], false],
  [['conflict', 'conflict', 'conflict', 'failure'], true],
  [['belongsToOthers', 'belongsToOthers', 'belongsToOthers'], true],
])('after %j support is needed: %s', (refusals, isNeeded) =>
  expect(needsSupport(refusals)).toBe(isNeeded),
)
