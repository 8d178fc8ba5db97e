import {redact} from './redaction'

const token = 'eyJhbGciOiJIUzI1NiJ9.eyJ1c2VySWQiOiI2NWEifQ.c2lnbmF0dXJl'

test.each([
  ['/useraccounts/resetpassword/abc.def?v=1', '/useraccounts/resetpassword/[hidden]?v=1'],
  ['https://my.example/activate?t=abc&imei=35', 'https://my.example/activate?t=[hidden]&imei=35'],
  ['/password-new?token=abc#top', '/password-new?token=[hidden]#top'],
  [
    'wss://example/socket.io/?appid=1&Authorization=abc',
    'wss://example/socket.io/?appid=1&Authorization=[hidden]',
  ],
  [`No answer to ${token}.`, 'No answer to [hidden].'],
  ['/vehicles/65a/trips?time=2024&text=t', '/vehicles/65a/trips?time=2024&text=t'],
])('in the text %s', (text, reported) => {
  expect(redact(text)).toBe(reported)
})

test('reports a failed call without its credentials and its body', () => {
  const call = {
    method: 'post',
    url: '/useraccounts/resetpassword/abc',
    headers: {Authorization: 'abc', appid: 'quorvel'},
    params: {t: 'abc', v: '1.0.0+1'},
    data: '{"password":"secret"}',
  }
  const failure = Object.assign(new Error(`refused ${token}`), {code: 'ERR_NETWORK', config: call})

  expect(redact({failure, calls: [call.url]})).toEqual({
    failure: {
      name: 'Error',
      message: 'refused [hidden]',
      code: 'ERR_NETWORK',
      config: {
        method: 'post',
        url: '/useraccounts/resetpassword/[hidden]',
        headers: {Authorization: '[hidden]', appid: 'quorvel'},
        params: {t: '[hidden]', v: '1.0.0+1'},
        data: '[hidden]',
      },
    },
    calls: ['/useraccounts/resetpassword/[hidden]'],
  })
})

test('survives a record that contains itself', () => {
  const record: Record<string, unknown> = {name: 'trip'}
  record.self = record
  expect(redact(record)).toEqual({name: 'trip', self: '[circular]'})
})
