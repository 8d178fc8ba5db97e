import {createWishes} from './createWishes'

test('a new wish takes the place of those that wait, whichever they wait for', () => {
  const wish = createWishes()
  const isPhoneWanted = wish()
  expect(isPhoneWanted()).toBe(true)
  const isVehicleWanted = wish()
  expect([isPhoneWanted(), isVehicleWanted()]).toEqual([false, true])
  // The map's other waits have wishes of their own.
  createWishes()()
  expect(isVehicleWanted()).toBe(true)
})
