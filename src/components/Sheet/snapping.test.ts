import {CLOSED, draggedHeight, indexAt, restingIndex} from './snapping'

const snapPoints = [150, 420, 760]

test.each([
  [0, CLOSED],
  [75, -0.5],
  [150, 0],
  [285, 0.5],
  [760, 2],
  [800, 2],
])('at %d points the sheet is at index %d', (height, index) => {
  expect(indexAt(height, snapPoints)).toBe(index)
})

test.each([
  ['near a point, it goes there', {height: 400}, 1],
  ['a throw carries it on', {height: 400, velocity: -1200}, 2],
  ['it stays open unless it may close', {height: 20, velocity: 500}, 0],
  ['thrown down, it closes when it may', {height: 160, velocity: 900, canClose: true}, CLOSED],
  ['let go a little lower, it stays', {height: 110, canClose: true}, 0],
])('let go: %s', (_what, release, index) => {
  expect(restingIndex({velocity: 0, canClose: false, snapPoints, ...release})).toBe(index)
})

test('beyond its limits the sheet gives way less and less, where it may at all', () => {
  const drag = (height: number, may = {}) =>
    draggedHeight({height, snapPoints, canClose: false, canOverDrag: false, ...may})
  expect(drag(500)).toBe(500)
  expect(drag(100)).toBe(150)
  expect(drag(100, {canClose: true})).toBe(100)
  expect(drag(860)).toBe(760)
  const [near, far] = [drag(810, {canOverDrag: true}), drag(860, {canOverDrag: true})]
  expect(near).toBeGreaterThan(780)
  expect(far - near).toBeLessThan(near - 760)
})
