import {type Route, type RoutePattern, routeOf} from '../router/parseRoute'
import type {BannerMessage} from './bannerMessage'

const BANNER_PATTERNS = [
  '/:vehicleId/drive/trip-incident',
  '/payment-failure',
] as const satisfies RoutePattern[]

export interface BannerRoute extends Route {
  pattern: (typeof BANNER_PATTERNS)[number]
}

/** What a banner opens. Only banners about an impact or a failed payment can be shown. */
export function bannerRoute({content}: BannerMessage): BannerRoute | undefined {
  const href = content.data?.href
  const route = href === undefined ? undefined : routeOf(href)
  return route && isOfBanner(route) ? route : undefined
}

const isOfBanner = (route: Route): route is BannerRoute =>
  BANNER_PATTERNS.some(pattern => pattern === route.pattern)
