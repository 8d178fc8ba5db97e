import type {MapHandle} from './map.types'

/** Android's map applies a new padding only when its camera is set. */
export async function applyPadding(map: MapHandle) {
  map.setCamera(await map.getCamera())
}
