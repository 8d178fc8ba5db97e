/*
 * Runs the hook and the shared socket against a simulated service, and counts the subscribers
 * there to see what really arrived. The store, the socket and the map of topics are shared by both
 * tests, so each has to end without subscribers or clean up through the session. Changes go in
 * through the store, by a token or an address, and until waits for their effect.
 */
import {render} from '@testing-library/react'
import {act} from 'react'

import {type RunningService, startService} from '../../../simulator/service/startService'
import {loggedOut} from '../authentication/actions'
import {setToken} from '../authorization/actions'
import {createStoreWithTasks} from '../createStoreWithTasks'
import {restore} from '../persistence/restoring'
import {defineStore, getStore} from '../store'
import {getSocket} from './socket'
import {type MessageHandler, useRealtimeUpdates} from './useRealtimeUpdates'

const topic = 'vehicles.a.updated'
/**
 * Defined outside the component. The hook depends on the exchange and the topic as texts, so a new
 * object would not subscribe again either.
 */
const subscription = {exchange: 'vehicles', topic}

function Listener({onMessage}: {onMessage: MessageHandler | null}) {
  useRealtimeUpdates(subscription, onMessage)
  return null
}

let service: RunningService

async function until(holds: () => boolean) {
  for (let tries = 0; !holds(); tries += 1) {
    // With 10 ms for each try, this gives up after about four seconds at the earliest.
    if (tries > 400) throw new Error(`This never came true: ${holds}`)
    await act(() => new Promise(resolve => setTimeout(resolve, 10)))
  }
}
const isConnected = () => getStore().getState().realtimeUpdates.socket.connected
const subscribers = () => service.service.realtime.subscribers(topic)
const pointTo = ({port}: RunningService) =>
  getStore().dispatch(restore({runtimeConfig: {data: {API_URL: `http://localhost:${port}`}}}))

beforeAll(async () => {
  service = await startService()
  // The saga does nothing, so the tests themselves dispatch what changes the session.
  defineStore(() => createStoreWithTasks(function* () {}))
  // The address has to be in the store before getSocket creates the socket with it.
  pointTo(service)
  getSocket().io.reconnectionDelay(20)
})
afterAll(async () => {
  getStore().dispatch(loggedOut(null))
  await service.close()
})

test('listeners share one subscription, which outlives the connection and even the service', async () => {
  const first = jest.fn()
  const second = jest.fn()
  const draw = (...handlers: MessageHandler[]) => (
    <>
      {handlers.map((handler, index) => (
        <Listener key={index} onMessage={handler} />
      ))}
    </>
  )
  const {rerender} = render(draw(first, second))
  // Nobody is signed in yet, so the listeners are only noted in the map, and the subscription is
  // sent on connecting.
  expect(getSocket().active).toBe(false)

  getStore().dispatch(setToken('token'))
  // Two listeners, but one subscriber: only the first listener of a topic subscribes.
  await until(() => subscribers() === 1)
  service.service.realtime.toVehicle('a', 'update', {speed: 3})
  await until(() => second.mock.calls.length === 1)
  expect(first).toHaveBeenCalledWith('{"action":"update","value":{"speed":3}}')

  const {port} = service
  await service.close()
  await until(() => !isConnected())
  // The second listener leaves while there is no connection. No message can tell the service, but
  // the topic stays in the map for the first one.
  rerender(draw(first))
  // The same port keeps the address, so the socket has to find the service again by its own
  // reconnecting.
  service = await startService({port})
  await until(() => subscribers() === 1)
  service.service.realtime.toVehicle('a', 'update', {speed: 4})
  await until(() => first.mock.calls.length === 2)
  expect(second).toHaveBeenCalledTimes(1)

  rerender(draw())
  await until(() => subscribers() === 0)
})

test('the connection follows the session and the address, and returns when the service ends it', async () => {
  render(<Listener onMessage={() => {}} />)
  getStore().dispatch(setToken('token'))
  await until(() => subscribers() === 1)

  // If the service closes the connection itself, the socket returns after RETURN_DELAY, and these
  // 2000 ms fit into the time that until allows.
  service.service.realtime.drop()
  await until(() => !isConnected())
  await until(() => subscribers() === 1)

  getStore().dispatch(loggedOut('token'))
  await until(() => subscribers() === 0)
  expect(getSocket().active).toBe(false)

  getStore().dispatch(setToken('next'))
  await until(isConnected)
  const before = service
  // The old service still runs, so the new one has another port, and the changed address makes the
  // socket reconnect.
  service = await startService()
  pointTo(service)
  await until(() => subscribers() === 1)
  await before.close()
  expect(isConnected()).toBe(true)
})
