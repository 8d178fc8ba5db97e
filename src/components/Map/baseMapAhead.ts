import type {Coordinate} from '@/state/vehicles/vehicle'

/** Phones fetch their maps by themselves. */
export const baseMapAhead = {
  describe() {},
  fetchTiles(_center: Coordinate, _zoom: number) {},
}
