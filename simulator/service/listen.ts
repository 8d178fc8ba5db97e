import {once} from 'node:events'
import type {Server} from 'node:http'

const isTaken = (failure: unknown) =>
  failure instanceof Error && 'code' in failure && failure.code === 'EADDRINUSE'

/** Answers with the port, since 0 takes any free one. */
export async function listen(server: Server, port: number, host: string): Promise<number> {
  server.listen(port, host)
  await once(server, 'listening').catch((failure: unknown) => {
    throw isTaken(failure) ? new Error(`Port ${port} is taken. PORT chooses another one.`) : failure
  })
  const place = server.address()
  return typeof place === 'object' && place ? place.port : port
}
