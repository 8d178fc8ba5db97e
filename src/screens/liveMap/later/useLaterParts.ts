import {createLaterCode} from '@/components/LaterCode/createLaterCode'

export async function importLaterParts() {
  // oxlint-disable-next-line house/imports-go-down -- the one file that is loaded later
  const {liveMapParts} = await import('@/app/registry/laterCode')
  return liveMapParts()
}
const useCode = createLaterCode(importLaterParts)

/** Loads the parts of the live map that are not needed at the start. */
export function useLaterParts() {
  const {code: parts, fetch} = useCode()
  return {parts, fetch}
}
