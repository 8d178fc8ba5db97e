import {createZoomReader} from './createZoomReader'

test('a map is asked for its zoom only when it shows another span, and once more if it zooms meanwhile', async () => {
  let zoom = 16
  const known: number[] = []
  const lookAt = createZoomReader()
  const read = async () => void known.push(zoom)
  await lookAt(0.01, read)
  await lookAt(0.01 + 1e-9, read)
  expect(known).toEqual([16])

  zoom = 15
  const zooming = lookAt(0.02, read)
  zoom = 14
  await lookAt(0.04, read)
  await zooming
  expect(known).toEqual([16, 15, 14])
})
