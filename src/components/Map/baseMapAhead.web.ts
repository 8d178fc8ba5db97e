import {buildConfig} from '@/platform/buildConfig/buildConfig'
import type {Coordinate} from '@/state/vehicles/vehicle'

import {toBrowserZoom} from './browser/camera'

const TILE_SIZE = 512

let description: Promise<{tiles: string[]; maxzoom: number}> | undefined

/** Has the browser fetch what the first map will ask for, while the map's code is still on its way. The map finds it
 * in the browser's cache. */
export const baseMapAhead = {
  describe() {
    description ??= fetch(buildConfig.BASE_MAP_URL).then(answer => answer.json())
    description.catch(() => {})
  },
  async fetchTiles({latitude, longitude}: Coordinate, phoneZoom: number) {
    try {
      const {tiles, maxzoom} = (await description) ?? {tiles: [], maxzoom: 0}
      const [address] = tiles
      if (!address) return
      const zoom = toBrowserZoom(phoneZoom)
      const level = Math.min(Math.floor(zoom), maxzoom)
      const count = 2 ** level
      const sine = Math.sin((latitude * Math.PI) / 180)
      const x = (0.5 + longitude / 360) * count
      const y = (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * count
      const scale = TILE_SIZE * 2 ** (zoom - level)
      const [dx, dy] = [innerWidth / 2 / scale, innerHeight / 2 / scale]
      for (let column = Math.floor(x - dx); column <= x + dx; column++) {
        for (let row = Math.floor(y - dy); row <= y + dy; row++) {
          const values: Record<string, number> = {z: level, x: column, y: row}
          const tile = fetch(address.replace(/\{([xyz])\}/g, (_, name) => String(values[name])))
          tile.then(answer => answer.arrayBuffer()).catch(() => {})
        }
      }
    } catch {}
  },
}
