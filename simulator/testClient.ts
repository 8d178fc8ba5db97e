import {io} from 'socket.io-client'

import {PEOPLE} from './seed/people'
import {createManualClock} from './service/clock'
import {startService} from './service/startService'

type Person = 'morgan' | 'noor' | 'sam'
type Sent = {body?: unknown; headers?: Record<string, string>}

/** A running service whose time stands still until a test moves it. */
export async function startTestService(start = '2024-03-13T20:00:00.000Z') {
  const clock = createManualClock(start)
  const {port, service, close} = await startService({clock})
  const address = `http://127.0.0.1:${port}`
  const closers: (() => unknown)[] = [close]

  /** `call('GET /contacts', …)`; the caller says what shape it expects. */
  const call = async <Body = Record<string, unknown>>(
    endpoint: string,
    {body, headers = {}}: Sent = {},
  ) => {
    const [method = '', path = ''] = endpoint.split(' ')
    const response = await fetch(address + path, {
      method,
      headers: {'content-type': 'application/json', ...headers},
      ...(body !== undefined && {body: JSON.stringify(body)}),
    })
    const text = await response.text()
    const answer: Body = text ? JSON.parse(text) : null
    return {status: response.status, headers: response.headers, body: answer}
  }

  const signIn = async (name: Person) => {
    const {identity, password} = PEOPLE[name]
    const {headers} = await call('POST /authentications/local-user-login', {
      body: {email: identity.email, password},
    })
    const token = headers.get('authorization') ?? ''
    const callAs = <Body = Record<string, unknown>>(endpoint: string, body?: unknown) =>
      call<Body>(endpoint, {body, headers: {authorization: token}})
    return Object.assign(callAs, {token})
  }

  /** Gathers what is sent on a topic from now on. */
  const listen = async <Message>(topic: string) => {
    const messages: Message[] = []
    const socket = io(address, {transports: ['websocket'], query: {appid: 'test'}})
    closers.unshift(() => socket.disconnect())
    socket.on(topic, (text: string) => messages.push(JSON.parse(text)))
    await new Promise<void>(connected => socket.on('connect', connected))
    socket.emit('subscribe', {exchange: topic.split('.')[0], topic})
    /** Answers when everything that has been sent on the socket so far has arrived, on both its ends. */
    const settle = async () => {
      const last = `settled.${Math.random()}`
      const arrived = new Promise<void>(resolve => socket.once(last, () => resolve()))
      socket.emit('subscribe', {topic: last})
      while (service.realtime.subscribers(last) === 0) {
        await new Promise(resolve => setTimeout(resolve, 1))
      }
      service.realtime.sendText(last, '')
      await arrived
    }
    await settle()
    return {messages, socket, settle}
  }

  return {
    address,
    clock,
    service,
    call,
    signIn,
    listen,
    async close() {
      for (const closer of closers) await closer()
    },
  }
}
