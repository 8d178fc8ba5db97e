import {type NetworkInterfaceInfo, networkInterfaces} from 'node:os'

import {FREE_DEVICES, VINS} from './seed/devices'
import {PEOPLE} from './seed/people'

const DEFAULT_PORT = 4100
const THIS_MACHINE = ['127.0.0.1', 'localhost', '::1']
const EVERY_ADDRESS = ['0.0.0.0', '::']

type Place = {host: string; port: number}

/** Where the developer wants to have the application. */
export const chosenPlace = (): Place => ({
  host: process.env.SERVICE_HOST || '127.0.0.1',
  port: Number(process.env.PORT || DEFAULT_PORT),
})

type Interfaces = NodeJS.Dict<Pick<NetworkInterfaceInfo, 'address' | 'family' | 'internal'>[]>

/** How a browser reaches what listens at this place. Other machines know this one by its numbers. */
export function addressesOf(
  {host, port}: Place,
  interfaces: Interfaces = networkInterfaces(),
): string[] {
  const inNetwork = Object.values(interfaces)
    .flatMap(entries => entries ?? [])
    .flatMap(({address, family, internal}) => (family === 'IPv4' && !internal ? [address] : []))
  const names = EVERY_ADDRESS.includes(host) ? inNetwork : THIS_MACHINE.includes(host) ? [] : [host]
  return (names.length > 0 ? names : ['localhost']).map(name => `http://${name}:${port}`)
}

export function welcome(addresses: readonly string[]) {
  const {identity, password} = PEOPLE.morgan
  console.log(`Quorvel runs at ${addresses.join(' and ')}`)
  console.log(`Sign in with ${identity.email} and the password ${password}`)
  console.log(
    `Add a vehicle with the VIN ${VINS.decodable}, and the device ${FREE_DEVICES.free.imei}`,
  )
  console.log(`More accounts and the test controls: ${addresses[0]}/sim`)
}
