import {normalizeVin} from './normalizeVin'

test.each([
  ['1hg-cm 82.633a', '1HGCM82633A'],
  ['ioqIOQ', '100100'],
  ['Ä1é½', '1'],
])('%s is read as %s', (typed, vin) => expect(normalizeVin(typed)).toBe(vin))
