import {once} from 'node:events'
import {createServer} from 'node:http'
import {connect} from 'node:net'

import {startDevelopmentServer} from './developmentServer'
import {listen} from './listen'
import {startService} from './startService'

const HOST = '127.0.0.1'

it('keeps the socket of an open page, and its requests, while the service is started anew', async () => {
  const bundler = createServer().on('upgrade', (_, socket) => {
    socket.write('HTTP/1.1 101 Switching Protocols\r\n\r\n')
    socket.pipe(socket)
  })
  const bundlerPort = await listen(bundler, 0, HOST)
  const first = await startService({bundlerPort})
  const servicePort = first.port
  const front = await startDevelopmentServer({host: HOST, port: 0}, {servicePort, bundlerPort})

  const page = connect(front.port, HOST)
  page.write('GET /hot HTTP/1.1\r\nhost: any\r\nconnection: upgrade\r\nupgrade: websocket\r\n\r\n')
  expect(String(await once(page, 'data'))).toContain('101')

  await first.close()
  const waiting = fetch(`http://${HOST}:${front.port}/base-map`)
  const second = await startService({port: servicePort, bundlerPort})
  expect(await (await waiting).text()).toContain(`http://${HOST}:${front.port}/base-map/`)

  page.write('still there')
  expect(String(await once(page, 'data'))).toBe('still there')
  page.destroy()
  await second.close()
  front.close()
  bundler.close()
})
