import {setTimeout as wait} from 'node:timers/promises'

import {PEOPLE} from '../simulator/seed/people'
import {vehicleId} from '../simulator/seed/vehicles'
import {bandsOf} from '../simulator/service/roles'
import type {RunningService} from '../simulator/service/startService'
import {findUserByEmail} from '../simulator/service/users'
import {keepSession, markWhatsNewRead, signIn} from '../test/browser/session'
import {atPart, busyAFrame, describe, measureInTurns} from './figures'
import {openBareMap, openSubject, type Subject} from './subject'

const POINTS = 10_000
const STARTS = 5
/** The speeds and colours of the bands. Nothing else on the map has these colours. */
const BANDS = [
  {speed: 0, color: '#ff0000'},
  {speed: 29, color: '#00ff00'},
  {speed: 32, color: '#0000ff'},
  {speed: 34, color: '#ff00ff'},
  {speed: 37, color: '#00ffff'},
  {speed: 42, color: '#ff8000'},
]

/** A long trip in the application, and on a bare map. */
export async function compareTrips({service}: RunningService, address: string) {
  const id = vehicleId('pickup')
  const owner = findUserByEmail(service.data, PEOPLE.morgan.identity.email)!
  bandsOf(service.data, owner._id, id)!.bands = BANDS
  const answer = await fetch(`${address}/sim/trip`, {
    method: 'POST',
    headers: {'content-type': 'application/json'},
    body: JSON.stringify({vehicleId: id, points: POINTS}),
  })
  const {_id: tripId} = (await answer.json()) as {_id: string}
  const url = `/vehicles/${id}/triplegs/summary?bands=true&_id=${tripId}`
  const token = await signIn(address, 'morgan')

  const draw = {
    application: () => drawInApplication(address, id),
    bare: () => drawOnBareMap(address, url, token),
  }
  const times = {application: [] as number[], bare: [] as number[]}
  const last: Partial<Record<keyof typeof draw, Subject>> = {}
  for (let start = 0; start < STARTS; start++) {
    for (const name of ['application', 'bare'] as const) {
      await last[name]?.close()
      const {subject, time} = await draw[name]()
      times[name].push(time)
      last[name] = subject
      // Paused while the other page is measured.
      subject.pause()
    }
    if (start < STARTS - 1) for (const subject of Object.values(last)) subject.resume()
  }
  const [application, bare] = [atPart(0.5, times.application), atPart(0.5, times.bare)]
  console.log(
    `  from the service's answer to the first complete picture: ${application.toFixed()} ms, a bare map ${bare.toFixed()} ms, ratio ${(application / bare).toFixed(2)}`,
  )

  const subjects = [last.application!, last.bare!] as const
  const [ofApplication, ofBare] = await measureInTurns(...subjects, pan)
  const ratio = busyAFrame(ofApplication) / busyAFrame(ofBare)
  console.log(
    `  while a finger moves the map, the main thread is busy ${ratio.toFixed(2)} times as long a frame as with a bare map`,
  )
  console.log(`    application: ${describe(ofApplication)}`)
  console.log(`    bare map:    ${describe(ofBare)}`)
  for (const subject of subjects) await subject.close()
}

const colors = JSON.stringify(BANDS.map(({color}) => color))
const keepPictures = {content: 'keepPictures()'}

/** The map already shows the whole town, with another trip. */
async function drawInApplication(address: string, id: string) {
  const subject = await openSubject(address, {
    async prepare(context) {
      await context.addInitScript(keepPictures)
      await keepSession(context, address, 'morgan')
      await markWhatsNewRead(context)
    },
  })
  const {page} = subject
  await page.getByRole('button', {name: 'Show all vehicles'}).waitFor()
  await page.goto(`${address}/${id}/drive/trip-details`)
  await page.getByRole('button', {name: 'Trip End'}).waitFor()
  await wait(3000)
  // The trip began on the same day as the latest one, or on the day before.
  await page
    .getByRole('button', {name: /miles$/, expanded: false})
    .first()
    .click()
  const time = page.evaluate<number>(`measurePicture(${colors})`)
  await page.getByRole('button', {name: /^\d{3}[.\d]* mi/}).click()
  return {subject, time: await time}
}

async function drawOnBareMap(address: string, url: string, token: string) {
  const subject = await openBareMap(address, context =>
    context.addInitScript(keepPictures).then(() => {}),
  )
  await subject.page.evaluate('showTown()')
  await wait(3000)
  const time = subject.page.evaluate<number>(`measurePicture(${colors})`)
  await subject.page.evaluate(`drawTrip(${JSON.stringify({url, token})})`)
  return {subject, time: await time}
}

async function pan({page}: Subject, duration: number) {
  const end = Date.now() + duration
  await page.mouse.move(200, 200)
  await page.mouse.down()
  for (let step = 0; Date.now() < end; step++) {
    await page.mouse.move(200 + 80 * Math.sin(step / 10), 200 + 60 * Math.sin(step / 17))
    await wait(1000 / 60)
  }
  await page.mouse.up()
}
