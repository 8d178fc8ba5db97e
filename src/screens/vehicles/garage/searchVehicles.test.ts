import {searchVehicles} from './searchVehicles'

const garage = [
  {displayName: 'van', vin: '1FTBW2CM5HKA12345', make: 'Ford', model: 'Transit', year: 2017},
  {displayName: 'Zoe', make: 'Renault', model: 'Zoe', year: 2021},
  {displayName: 'Blue Comet', vin: '2HGFC2F59MH500101', make: 'Honda', model: 'Civic', year: 2021},
]

test.each([
  ['', 'van, Zoe, Blue Comet'],
  ['FORD', 'van'],
  ['comet', 'Blue Comet'],
  ['mh500', 'Blue Comet'],
  ['2021', 'Blue Comet, Zoe'],
  ['honda civic ', 'Blue Comet'],
  ['n', 'Blue Comet, van, Zoe'],
  ['lorry', ''],
])('"%s" finds %s', (text, found) => {
  expect(
    searchVehicles(garage, text)
      .map(({displayName}) => displayName)
      .join(', '),
  ).toBe(found)
})
