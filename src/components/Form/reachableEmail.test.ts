import {reachableEmail} from './reachableEmail'

test.each([
  ['nina@quorvel.example', true],
  [' nina@mail.quorvel.example', true],
  ['nina.reyes@quorvel', false],
  ['nina@', false],
  ['', true],
])('the service can write to "%s": %p', (address, isValid) =>
  expect(reachableEmail('Email must be valid.').isValidSync(address)).toBe(isValid),
)
