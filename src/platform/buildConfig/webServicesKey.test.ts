import axios from 'axios'

import {placeSearch} from '../placeSearch/placeSearch'
import {panoramaPage} from '../streetView/panoramaPage'

jest.mock('./buildConfig', () => ({
  buildConfig: {GOOGLE_API_KEY_ANDROID: 'for-maps', GOOGLE_API_KEY_WEB_SERVICES: 'for-the-web'},
}))

test('no web service is asked with the key of the maps, which it may refuse', async () => {
  const post = jest.spyOn(axios, 'post').mockResolvedValue({data: {}})
  await placeSearch.find('412 Cedar', new AbortController().signal)
  const page = panoramaPage({coordinate: {latitude: 1, longitude: 2}, heading: 0})
  const asked = JSON.stringify([post.mock.calls, page])
  expect(asked.match(/for-[a-z-]+/g)).toEqual(['for-the-web', 'for-the-web'])
})
