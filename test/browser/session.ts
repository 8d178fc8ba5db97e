import type {Browser, BrowserContext, LaunchOptions, Page} from 'playwright-core'

import {PEOPLE} from '../../simulator/seed/people'
import {shiftTime, timeShift} from '../moment'
import {pressAsHandsDo} from './hands'
import {leaveMapsUnpainted} from './unpaintedMaps'
import {extendTimeLimits, PATIENCE, TIME_TO_APPEAR} from './waiting'

/** The password accounts of the seed. */
export type Person = 'morgan' | 'noor' | 'sam'

/** A browser that draws maps without a graphics unit, and leaves the network alone. */
export const browserOptions: LaunchOptions = {
  executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium-headless-shell',
  timeout: PATIENCE,
  args: [
    ...['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    ...['--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
    ...['--disable-gpu-rasterization', '--no-first-run'],
    ...['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  ],
}

export async function signIn(serviceAddress: string, person: Person): Promise<string> {
  const {identity, password} = PEOPLE[person]
  const answer = await fetch(`${serviceAddress}/authentications/local-user-login`, {
    method: 'POST',
    headers: {'content-type': 'application/json', 'token-version': '2.0.0'},
    body: JSON.stringify({email: identity.email, password}),
  })
  const token = answer.headers.get('authorization')
  if (!token) throw new Error(`${person} could not sign in: ${answer.status}`)
  return token
}

/** An entry as the application keeps it. */
const entryOf = (fields: object) => JSON.stringify({version: -1, fields})

/** What is kept after an earlier sign-in of this person. */
export const sessionOf = async (serviceAddress: string, person: Person) => ({
  authorization: entryOf({data: await signIn(serviceAddress, person)}),
})

/** The announcement of new features would cover the map. */
export const whatsNewRead = {whatsNew: entryOf({seenFeatures: ['weather']})}

/** Begins with the person's session, as after an earlier sign-in. */
export const keepSession = async (
  context: BrowserContext,
  serviceAddress: string,
  person: Person,
) => keep(context, await sessionOf(serviceAddress, person))

export const markWhatsNewRead = (context: BrowserContext) => keep(context, whatsNewRead)

const keep = (context: BrowserContext, entries: Record<string, string>) =>
  context.addInitScript(
    // Runs in the page as it is compiled here: nothing in it may need a helper of the compiler.
    kept => {
      for (const [slice, entry] of Object.entries(kept)) {
        // A later start uses what the application itself has stored.
        if (localStorage.getItem(slice) === null) localStorage.setItem(slice, entry)
      }
    },
    entries,
  )

export interface Visit {
  href?: string
  /** Begins with this person's session on the phone, as after an earlier sign-in. */
  as?: Person
  os?: 'ios' | 'android'
  appearance?: 'light' | 'dark'
  size?: keyof typeof sizes | WindowSize
  /** Animations end at once unless a test looks at them. */
  motion?: boolean
  /** Whether the application announces new features. */
  showsWhatsNew?: boolean
  /** Whether maps are drawn. */
  paintsMaps?: boolean
}

export interface WindowSize {
  width: number
  height: number
}
export const sizes = {phone: {width: 390, height: 844}, tablet: {width: 1024, height: 768}}

/** Gives pages the clock of the simulated service. */
export async function shareClock(context: BrowserContext) {
  // The tour's compiler names functions with a helper that no page has.
  await context.addInitScript('globalThis.__name = named => named')
  await context.addInitScript(shiftTime, timeShift)
}

/** Opens the application in a fresh profile. */
export async function openPage(
  browser: Browser,
  serviceAddress: string,
  {
    href = '/',
    as,
    os = 'android',
    appearance = 'light',
    size = 'phone',
    motion = false,
    showsWhatsNew = false,
    paintsMaps = true,
  }: Visit = {},
): Promise<Page> {
  const context = await browser.newContext({
    viewport: typeof size === 'string' ? sizes[size] : size,
    colorScheme: appearance,
    reducedMotion: motion ? 'no-preference' : 'reduce',
    hasTouch: true,
    permissions: ['geolocation', 'clipboard-read', 'clipboard-write', 'accelerometer', 'gyroscope'],
    geolocation: {latitude: 41.88, longitude: -87.63},
  })
  context.setDefaultTimeout(TIME_TO_APPEAR)
  context.setDefaultNavigationTimeout(PATIENCE)
  if (as) await keepSession(context, serviceAddress, as)
  if (!showsWhatsNew) await markWhatsNewRead(context)
  await shareClock(context)
  await context.addInitScript(extendTimeLimits)
  if (!paintsMaps) await context.addInitScript(leaveMapsUnpainted)
  const page = await context.newPage()
  await pressAsHandsDo(page)
  const separator = href.includes('?') ? '&' : '?'
  await page.goto(`${serviceAddress}${href}${os === 'ios' ? `${separator}os=ios` : ''}`)
  return page
}
