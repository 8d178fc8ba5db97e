import {Logger} from '@/platform/logger/Logger'

import {SET_TIER} from './actions'
import {type RuntimeConfigState, runtimeConfigReducer} from './reducer'

const inTier = (mark: string): RuntimeConfigState['data'] => ({
  API_URL: `https://api-${mark}.example.com`,
  QUORVEL_WEB_URL: `https://www.${mark}.example.com/from-${mark}.html`,
  MY_QUORVEL_URL: 'https://developer.example.com',
  APPLE_SIGNIN_REDIRECT_URI: '',
})

test('a switched tier moves the addresses that carry its name, and can be switched back', () => {
  const development: RuntimeConfigState = {data: inTier('dev'), tier: 'dev'}
  const testing = runtimeConfigReducer(development, {type: SET_TIER, payload: 'qa'})
  expect(testing).toEqual({data: inTier('qa'), tier: 'qa'})
  expect(runtimeConfigReducer(testing, {type: SET_TIER, payload: 'dev'})).toEqual(development)
})

test('an unknown tier changes nothing and is reported', () => {
  const report = jest.spyOn(Logger, 'error').mockImplementation(() => {})
  const state: RuntimeConfigState = {data: inTier('dev'), tier: 'dev'}
  expect(runtimeConfigReducer(state, {type: SET_TIER, payload: 'toString'})).toBe(state)
  expect(report).toHaveBeenCalledWith(new Error('Requested tier not supported: toString'))
})
