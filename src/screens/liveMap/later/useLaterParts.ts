import {createLaterCode} from '@/components/LaterCode/createLaterCode'

export async function importLaterParts() {
  // oxlint-disable-next-line house/imports-go-down -- the one file that is loaded later
  const {liveMapParts} = await import('@/app/registry/laterCode')
  return liveMapParts()
}
const useCode = createLaterCode(importLaterParts)

/** What the live map shows only when it is asked for. */
export function useLaterParts() {
  const {code: parts, fetch} = useCode()
  return {parts, fetch}
}
