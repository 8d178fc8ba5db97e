import {startTestService} from '../testClient'

type Description = {tiles: string[]; maxzoom: number}

/** The tile that holds a place, as numbers for its address. */
function tileAt(zoom: number, latitude: number, longitude: number) {
  const radians = (latitude * Math.PI) / 180
  const y = (1 - Math.asinh(Math.tan(radians)) / Math.PI) / 2
  return {
    z: zoom,
    x: Math.floor(((longitude + 180) / 360) * 2 ** zoom),
    y: Math.floor(y * 2 ** zoom),
  }
}

test('the base map has streets with names, and less of them from afar', async () => {
  const service = await startTestService()
  const {body} = await service.call<Description>('GET /base-map')
  const fetchTile = async (zoom: number, latitude: number, longitude: number) => {
    const tile = tileAt(zoom, latitude, longitude)
    const address = body.tiles[0]!.replace('{z}', String(tile.z))
      .replace('{x}', String(tile.x))
      .replace('{y}', String(tile.y))
    const answer = await fetch(address)
    expect(answer.headers.get('content-encoding')).toBe('gzip')
    return Buffer.from(await answer.arrayBuffer()).toString('latin1')
  }
  const street = await fetchTile(body.maxzoom, 41.88, -87.65)
  for (const text of ['transportation_name', 'Maple Rd', 'building']) expect(street).toContain(text)
  const country = await fetchTile(6, 41.88, -87.65)
  expect(country).toContain('motorway')
  expect(country).not.toContain('Maple Rd')
  expect(await fetchTile(10, 0, 0)).toContain('ocean')
  await service.close()
})
