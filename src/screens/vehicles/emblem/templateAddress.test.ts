import {templateAddress} from './templateAddress'

test.each([
  ['/emblems/suv', 'https://api.quorvel.example/emblems/suv?width=40&v=1'],
  ['@another.example/suv', null],
  // Browsers read a slash, iOS the name of a user.
  ['\\@another.example/suv', 'https://api.quorvel.example/@another.example/suv?width=40&v=1'],
  ['.another.example/suv', null],
  [':8443/suv', null],
  [undefined, null],
])('the template %s is fetched from %s', (templateUrl, address) => {
  const query = {width: 40, v: 1}
  expect(templateAddress('https://api.quorvel.example', templateUrl, query)).toBe(address)
})
