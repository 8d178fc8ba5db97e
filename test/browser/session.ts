import type {Browser, BrowserContext, LaunchOptions, Page} from 'playwright-core'

import {PEOPLE} from '../../simulator/seed/people'
import {shiftTime, timeShift} from '../moment'
import {pressAsHandsDo} from './hands'
import {leaveMapsUnpainted} from './unpaintedMaps'
import {extendTimeLimits, PATIENCE} from './waiting'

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

/** Begins with the person's session, as after an earlier sign-in. */
export const keepSession = async (
  context: BrowserContext,
  serviceAddress: string,
  person: Person,
) => keep(context, 'authorization', {data: await signIn(serviceAddress, person)})

/** Marks the announcement of new features as read, so that it does not cover the map. */
export const markWhatsNewRead = (context: BrowserContext) =>
  keep(context, 'whatsNew', {seenFeatures: ['weather']})

const keep = (context: BrowserContext, slice: string, fields: object) =>
  context.addInitScript(
    // Runs in the page as it is compiled here: nothing in it may need a helper of the compiler.
    kept => {
      // A later start uses what the application itself has stored.
      if (localStorage.getItem(kept.slice) === null) localStorage.setItem(kept.slice, kept.entry)
    },
    {slice, entry: JSON.stringify({version: -1, fields})},
  )

export interface Visit {
  href?: string
  /** Begins with this person's session on the phone, as after an earlier sign-in. */
  as?: Person
  os?: 'ios' | 'android'
  appearance?: 'light' | 'dark'
  size?: 'phone' | 'tablet'
  /** Animations end at once unless a test looks at them. */
  motion?: boolean
  /** Whether the application announces new features. */
  showsWhatsNew?: boolean
  /** Whether maps are drawn. */
  paintsMaps?: boolean
}

const sizes = {phone: {width: 390, height: 844}, tablet: {width: 1024, height: 768}}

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
    viewport: sizes[size],
    colorScheme: appearance,
    reducedMotion: motion ? 'no-preference' : 'reduce',
    hasTouch: true,
    permissions: ['geolocation', 'clipboard-read', 'clipboard-write'],
    geolocation: {latitude: 41.88, longitude: -87.63},
  })
  context.setDefaultTimeout(PATIENCE)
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
