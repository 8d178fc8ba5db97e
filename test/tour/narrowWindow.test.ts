import type {Page} from 'playwright-core'

import {open, serviceBehind, useApplication} from '../browser/application'
import {listedStops} from './stops'
import {walk} from './walk'

useApplication()

/** Texts, controls and drawings that do not fit into the window, and drawings that a text has squeezed. */
const listMisfits = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll('[dir=auto], button, input, svg')].flatMap(element => {
      if (element.closest('[inert], canvas ~ *')) return []
      const {left, right, width} = element.getBoundingClientRect()
      const isOutside = width > 1 && (left < 0 || right > innerWidth)
      const isSqueezed = element.clientWidth < Math.floor(Number(element.getAttribute('width')))
      return isOutside || isSqueezed ? [`${element.tagName} ${element.textContent}`] : []
    }),
  )

test.each([
  'FuelLevelScreen',
  'SpeedBandsScreen',
  'WeatherAlertTimelineScreen',
  'IncidentDetectionScreen',
  'TripsBottomSheet',
])('beside another application on an iPad, all of %s is in sight', async name => {
  const page = await open({href: '/?tour=1&tablet=1', os: 'ios', as: 'morgan'})
  await page.setViewportSize({width: 320, height: 700})
  const {begin, visit} = walk(page, serviceBehind())
  await begin()
  const stop = listedStops.find(listed => listed.name === name)!
  const troubles = await visit(stop, async () => {
    expect(await listMisfits(page)).toEqual([])
  })
  expect(troubles).toEqual([])
})
