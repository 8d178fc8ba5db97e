/*
 * Checks how the padding around a fitted region shrinks, separately for width and height, as
 * sheets cover more of the screen.
 */
import {narrowEdges} from './camera'

const screen = {width: 400, height: 800}
const edges = {top: 30, right: 90, bottom: 30, left: 90}

test('a fitted region keeps its margins as far as the sheets leave room for them', () => {
  const uncovered = {top: 60, right: 0, bottom: 300, left: 0}
  expect(narrowEdges(edges, uncovered, screen)).toEqual(edges)

  // Of 800, 40 stay free. Three quarters of that, 30, must hold the wanted 60, so top and bottom
  // halve to 15.
  const nearlyCovered = {top: 60, right: 0, bottom: 700, left: 0}
  const narrowed = narrowEdges(edges, nearlyCovered, screen)
  expect(narrowed).toMatchObject({left: 90, right: 90})
  expect(narrowed.top + narrowed.bottom).toBe(30)

  const covered = {top: 60, right: 0, bottom: 780, left: 0}
  expect(narrowEdges(edges, covered, screen)).toMatchObject({top: 0, bottom: 0})
})
