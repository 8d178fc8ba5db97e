/*
 * Exercises httpClient over real HTTP against a server started on this machine. Before each test
 * the store is renewed and its API_URL pointed at that server. A test sets `answer` to choose the
 * response, then checks what the call yields and what `received` has recorded. Failure reports
 * reach the same server under /log, where they are recorded like other requests but counted apart.
 */
import {createServer, type IncomingMessage, type Server, type ServerResponse} from 'node:http'
import type {AddressInfo} from 'node:net'
import {waitFor} from '@testing-library/dom'

import {buildConfig} from '@/platform/buildConfig/buildConfig'
import {deviceInformation} from '@/platform/device/deviceInformation'
import {Logger} from '@/platform/logger/Logger'
import {updates} from '@/platform/updates/updates'

import {createStoreWithTasks} from '../createStoreWithTasks'
import {restore} from '../persistence/restoring'
import {orNull, text} from '../readers'
import {defineStore, getStore} from '../store'
import {HttpFailure, httpClient, isCancelledRequest} from './httpClient'

/** Answers as the test says, and keeps what it was asked. */
let answer: (request: IncomingMessage, response: ServerResponse) => void
let received: {method: string; url: URL; headers: IncomingMessage['headers']; body: string}[]
let server: Server

beforeAll(done => {
  server = createServer(async (request, response) => {
    response.setHeader('access-control-allow-origin', '*')
    response.setHeader('access-control-allow-headers', '*, authorization')
    response.setHeader('access-control-allow-methods', '*')
    // Preflight requests end here, before the recording, so `received` holds only the calls
    // themselves.
    if (request.method === 'OPTIONS') return response.end()
    let body = ''
    for await (const chunk of request) body += chunk
    // The request's own url has only the path and query, so a made-up host completes it. Expected
    // addresses can then be written without the port, which differs from run to run.
    const url = new URL(request.url!, 'http://service')
    received.push({method: request.method!, url, headers: request.headers, body})
    // Reports get their own answer, so a test whose `answer` fails or hangs does not affect them.
    if (url.pathname === '/log') response.end('{}')
    else answer(request, response)
  }).listen(0, done)
})
afterAll(done => {
  // Closing waits for connections that are still open, and `done` would not be called before they
  // end.
  server.closeAllConnections()
  server.close(done)
})

beforeEach(() => {
  received = []
  answer = (_, response) => response.end('{"color": "red"}')
  jest.spyOn(Logger, 'error').mockImplementation(() => {})
  // jsdom reports every failed call on the console.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  defineStore(() => createStoreWithTasks(function* () {}))
  pointTo('')
})
afterEach(() => jest.restoreAllMocks())

const pointTo = (path: string) => {
  const {port} = server.address() as AddressInfo
  const API_URL = `http://localhost:${port}${path}`
  getStore().dispatch(restore({runtimeConfig: {data: {API_URL}}}))
}
const installedBuild = `${deviceInformation.version}+${deviceInformation.buildNumber}`
const reports = () => received.filter(({url}) => url.pathname === '/log')
const aMoment = () => new Promise(resolve => setTimeout(resolve, 50))
/** Failure reports are not awaited, so they may arrive late, and a surplus one even later. */
async function expectReports(count: number) {
  // For a count of 0 this passes at once, and only the pause that follows can reveal an unwanted
  // report.
  await waitFor(() => expect(reports().length).toBeGreaterThanOrEqual(count))
  await aMoment()
  expect(reports()).toHaveLength(count)
}

test('a call goes to the address of the moment, with what every call carries', async () => {
  const first = await httpClient({
    url: '/cars',
    params: {ids: ['a', 'b c'], withStats: false, color: null, tags: []},
  })
  expect(first).toMatchObject({status: 200, data: {color: 'red'}})

  jest.spyOn(updates, 'readRunning').mockResolvedValue({description: '2.0.0+7', label: 'v1'})
  pointTo('/qa')
  await httpClient({url: '/cars?own=1', method: 'POST', data: {color: 'blue'}, timeout: 5_000})

  // The list becomes one value, "a,b c", which is then encoded. False is kept, while null and the
  // empty list are left out. The build comes last, as v.
  expect(received[0]!.url.search).toBe(
    `?ids=a%2Cb%20c&withStats=false&v=${encodeURIComponent(installedBuild)}`,
  )
  // An address with a query of its own gets v appended to it, and the plus sign of the build is
  // encoded, since it could otherwise be read as a space.
  expect(received[1]!.url.href).toBe('http://service/qa/cars?own=1&v=2.0.0%2B7')
  expect(received[1]!.body).toBe('{"color":"blue"}')
  for (const [index, {headers}] of received.entries()) {
    expect(headers).toMatchObject({
      accept: 'application/json',
      'content-type': 'application/json',
      appid: buildConfig.APP_ID,
      'asset-version': [installedBuild, '2.0.0+7'][index],
    })
  }
})

test('a failure is reported to the service without secrets, and is passed on', async () => {
  answer = (_, response) => {
    response.writeHead(500, {'content-type': 'application/json'}).end('{"code": "broken"}')
  }
  // The path, the query, a header and the body carry one secret each, and each value contains the
  // word "secret", so one check of the report's text covers them all. The page and the token
  // version are harmless and must survive in the report.
  const failure = await httpClient({
    url: '/useraccounts/resetpassword/reset-secret',
    method: 'POST',
    params: {t: 'query-secret', page: 2},
    headers: {authorization: 'token-secret', 'token-version': '2.0.0'},
    data: {password: 'body-secret'},
  }).catch(reason => reason)
  expect(failure).toMatchObject({response: {status: 500, data: {code: 'broken'}}})
  await expectReports(1)
  const [{headers, body}] = reports() as [(typeof received)[0]]
  expect(headers).not.toHaveProperty('authorization')
  expect(body).not.toContain('secret')
  const {source, method, message} = JSON.parse(body)
  expect([source, method]).toEqual([`App ${installedBuild}`, 'error'])
  // The message is JSON inside the JSON body. The call has set no timeout, so 15_000 is the
  // client's default.
  expect(JSON.parse(message)).toMatchObject({
    status: 500,
    config: {
      method: 'POST',
      timeout: 15_000,
      params: {page: 2},
      headers: {'token-version': '2.0.0'},
    },
  })
})

test.each([
  {name: 'an ended session', status: 401, reported: 0},
  {name: 'a status that the caller accepts', status: 404, reported: 0},
  {name: 'any other refusal', status: 403, reported: 1},
])('$name is reported $reported times', async ({status, reported}) => {
  answer = (_, response) => response.writeHead(status).end()
  const call = httpClient({url: '/cars', validateStatus: code => code === 404})
  const outcome = await call.then(
    payload => payload.status,
    (failure: HttpFailure) => failure.response?.status,
  )
  expect(outcome).toBe(status)
  await expectReports(reported)
})

const NO_ANSWER = 'that nobody has answered'
const LOGIN_PAGE = '\n <html>Welcome to the hotel</html>'

// Each row has a call, the raw answer and what the caller is told. A web page counts as no answer
// even where its status is accepted, and so does an empty body to a GET or a batch, though a plain
// POST or a HEAD may be answered with nothing. A bare JSON string or null reaches a GET only if
// the reader in `answer` accepts it.
test.each([
  {call: {}, status: 200, text: LOGIN_PAGE, told: NO_ANSWER},
  {call: {method: 'PATCH'}, status: 200, text: LOGIN_PAGE, told: NO_ANSWER},
  {call: {validateStatus: () => true}, status: 404, text: LOGIN_PAGE, told: NO_ANSWER},
  {call: {}, status: 200, text: '', told: NO_ANSWER},
  {call: {url: '/batch', method: 'POST'}, status: 200, text: '', told: NO_ANSWER},
  {call: {method: 'POST', answer: text}, status: 200, text: '', told: NO_ANSWER},
  {call: {method: 'POST'}, status: 200, text: '', told: ''},
  {call: {method: 'head'}, status: 200, text: '', told: ''},
  {call: {method: 'DELETE'}, status: 200, text: 'OK', told: 'OK'},
  {call: {answer: text}, status: 200, text: '12 Main St, Chicago\n', told: '12 Main St, Chicago'},
  {call: {validateStatus: () => true}, status: 404, text: 'Not Found', told: 'Not Found'},
  {call: {}, status: 200, text: '"sorry"', told: NO_ANSWER},
  {call: {}, status: 200, text: '7', told: NO_ANSWER},
  {call: {}, status: 200, text: 'null', told: NO_ANSWER},
  {call: {answer: text}, status: 200, text: '"12 Main St"', told: '12 Main St'},
  {call: {answer: orNull(text)}, status: 200, text: 'null', told: null},
])('"$text" with status $status to $call: tells $told', async row => {
  answer = (_, response) => response.writeHead(row.status).end(row.text)
  // A failure that has a response yields that object, which no row expects, so NO_ANSWER stands
  // for a rejection without one.
  const call = httpClient({url: '/cars', ...row.call}).then(
    ({data}) => data,
    ({response}: HttpFailure) => response ?? NO_ANSWER,
  )
  expect(await call).toBe(row.told)
})

test('an unreadable item of a batch counts as lost', async () => {
  const items = ['a', [], 'a'].map(data => ({statusCode: 200, data}))
  answer = (_, response) => response.writeHead(207).end(JSON.stringify(items))
  const asked = ['GET', 'GET', 'PATCH'].map(method => ({method, url: '/cars'}))
  const {data} = await httpClient<typeof items>({url: '/batch', method: 'POST', data: asked})
  // Items are matched to their requests by position. The string "a" is unreadable for the first
  // GET and becomes 502, which errorPayload.ts counts as a gateway status, while the same string
  // passes for the PATCH.
  expect(data.map(({statusCode}) => statusCode)).toEqual([502, 200, 200])
})

test('a call that takes too long fails and is reported, one that its caller gives up is not', async () => {
  answer = () => {}
  const late = await httpClient({url: '/cars', timeout: 60}).catch(reason => reason)
  expect(late).toMatchObject({code: 'ETIMEDOUT', message: 'timeout of 60ms exceeded'})
  expect(isCancelledRequest(late)).toBe(false)

  const aborter = new AbortController()
  const call = httpClient({url: '/cars', signal: aborter.signal}).catch(reason => reason)
  await aMoment()
  aborter.abort()
  expect(isCancelledRequest(await call)).toBe(true)
  await expectReports(1)
})

test('without a network the report fails too, and nothing more comes of it', async () => {
  const send = jest.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(function (
    this: XMLHttpRequest,
  ) {
    this.dispatchEvent(new ProgressEvent('error'))
  })
  await expect(httpClient({url: '/cars'})).rejects.toMatchObject({code: 'ERR_NETWORK'})
  // One send is the call and the other its report. If the failed report were reported in turn,
  // there would be a third.
  await waitFor(() => expect(send).toHaveBeenCalledTimes(2))
  await aMoment()
  expect(Logger.error).not.toHaveBeenCalled()
})
