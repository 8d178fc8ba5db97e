import {travel} from './journey'

test('signs in, swipes a card and opens every screen without a complaint', async () => {
  expect(await travel('android')).toEqual({})
}, 300_000)
