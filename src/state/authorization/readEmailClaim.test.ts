import {readEmailClaim} from './readEmailClaim'

const token = (claims: unknown) => `e30.${btoa(JSON.stringify(claims))}.`

test.each([
  [token({email: 'anna@quorvel.example'}), 'anna@quorvel.example'],
  // Anybody can write the token of a link, and an object cannot be drawn.
  [token({email: {}}), undefined],
  [token(null), undefined],
  ['no token', undefined],
])('%s tells %s', (text, email) => {
  expect(readEmailClaim(text)).toBe(email)
})
