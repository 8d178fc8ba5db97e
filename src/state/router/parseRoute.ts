import {match} from 'path-to-regexp'

import {Logger} from '@/platform/logger/Logger'

/** Every address that the application opens, in the order of matching. */
const ROUTE_PATTERNS = [
  '/password-new',
  '/invitation',
  '/payment-failure',
  '/:vehicleId/drive/trip-details',
  '/:vehicleId/battery',
  '/:vehicleId/trouble-codes',
  '/:vehicleId/onboard',
  '/:vehicleId/drive/trip-incident',
  '/:vehicleId/care',
  '/:vehicleId/care/:careEventId',
  '/:vehicleId/',
  '/:vehicleId/home',
  '/:vehicleId/vehicle',
  '/:vehicleId/vehicle/details',
  '/weather-snapshot/:weatherAlertId',
  '/',
] as const

export type RoutePattern = (typeof ROUTE_PATTERNS)[number]

/** The names after the colons of a pattern. */
export type PathParameter<Pattern extends string> = Pattern extends `${string}:${infer Rest}`
  ? Rest extends `${infer Name}/${infer Tail}`
    ? Name | PathParameter<Tail>
    : Rest
  : never

type RouteProps = Readonly<Record<string, string>>

/** An address that was opened. Only the parameters in its path are certain to exist. */
export interface Route<Parameter extends string = never> {
  pattern: RoutePattern
  /** The parameters of the path and of the query. */
  props: RouteProps & Readonly<Record<Parameter, string>>
  path: string
  pathname: string
  search: string | null
  query: string | null
  queryParams: RouteProps
}

const matchers = ROUTE_PATTERNS.map(pattern => ({
  pattern,
  match: match<Record<string, string>>(pattern, {sensitive: true, decode: decodeSegment}),
}))

/** Finds the route that an href names, which somebody has followed. One that leads nowhere is reported. */
export function parseRoute(href: string): Route | undefined {
  const route = routeOf(href)
  // Only the path is reported: the query may hold the token of a password reset.
  if (!route) {
    const {pathname} = splitAddress(href)
    Logger.error(new Error(`Attempt to parse '${pathname}', no match found.`))
  }
  return route
}

/** Finds the route of an href, if there is one. Only the path and the query count, so full web addresses and
 * those with the application's own scheme work too. */
export function routeOf(href: string): Route | undefined {
  const {pathname, search} = splitAddress(href)
  for (const {pattern, match} of matchers) {
    const found = match(pathname)
    if (!found) continue
    const query = search?.slice(1) ?? null
    const queryParams = Object.fromEntries(new URLSearchParams(query ?? ''))
    return {
      pattern,
      props: {...found.params, ...queryParams},
      path: pathname + (search ?? ''),
      pathname,
      search,
      query,
      queryParams,
    }
  }
  return undefined
}

function splitAddress(href: string) {
  const [, pathname, search] = /^(?:[a-z][a-z\d+.-]*:)?(?:\/\/[^/?#]*)?([^?#]*)(\?[^#]*)?/i.exec(
    href,
  )!
  return {pathname: pathname || '/', search: search ?? null}
}

/** A mistyped or truncated link may hold an invalid percent encoding. */
function decodeSegment(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
