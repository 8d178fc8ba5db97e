import {findPlaces} from './places'
import {addressAt} from './roads'

it.each([
  ['a town', 'gale', 'Galeport, IL, USA'],
  ['a zip code', '60601', 'Chicago, IL 60601, USA'],
  ['a park', 'maple pa', 'Maple Park, Chicago, IL, USA'],
  ['a street', 'Willow St', 'Willow St, Chicago, IL, USA'],
  ['a street without such a house', '7 willow st', 'Willow St, Chicago, IL, USA'],
  ['nothing', 'atlantis', undefined],
])('finds %s', (_, typed, found) => {
  expect(findPlaces(typed)[0]?.description).toBe(found)
})

it.each(['412 Cedar St', '120 mill', '999 Orchard Ln, Chicago'])(
  '%s is where its address says',
  typed => {
    const [house] = findPlaces(typed)
    expect(house?.description.toLowerCase()).toMatch(typed.split(',')[0]!.toLowerCase())
    expect(addressAt(house!)).toBe(house!.description)
  },
)
