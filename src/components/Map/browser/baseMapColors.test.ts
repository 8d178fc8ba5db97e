import {darkMap, lightMap} from '@/themes/mapStyles'

import {baseMapColors} from './baseMapColors'

test('the browser’s map has the colours that the rules give the phones’', () => {
  const night = baseMapColors('standard', darkMap.CUSTOM_MAP_STYLE)
  expect(night).toMatchObject({
    land: '#242f3e',
    water: '#17263c',
    road: '#38414e',
    roadEdge: '#212a37',
    // A rule for highways wins over one for all roads.
    highway: '#746855',
    highwayName: '#f3d19c',
  })
  expect(night.building).not.toBe(night.land)

  // Without rules the map keeps its own colours, and satellite pictures ignore the rules.
  expect(baseMapColors('standard', lightMap.CUSTOM_MAP_STYLE).road).toBe('#ffffff')
  expect(baseMapColors('hybrid', darkMap.CUSTOM_MAP_STYLE)).toEqual(baseMapColors('hybrid', []))
})
