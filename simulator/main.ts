import {FREE_DEVICES, VINS} from './seed/devices'
import {PEOPLE} from './seed/people'
import {startService} from './service/startService'

const DEFAULT_PORT = 4100

/** `tsx simulator/main.ts [folder]`: with the folder of a browser build, it serves that too. */
async function main([staticFolder]: string[]) {
  const {identity, password} = PEOPLE.morgan
  const {port} = await startService({
    port: Number(process.env.PORT || DEFAULT_PORT),
    isLively: true,
    ...(process.env.SERVICE_HOST && {host: process.env.SERVICE_HOST}),
    ...(staticFolder && {staticFolder}),
    ...(process.env.DEVELOPMENT_PORT && {developmentPort: Number(process.env.DEVELOPMENT_PORT)}),
    ...(process.env.SERVICE_ADDRESS && {address: process.env.SERVICE_ADDRESS}),
  })
  console.log(`Quorvel runs at http://localhost:${port}`)
  console.log(`Sign in with ${identity.email} and the password ${password}`)
  console.log(
    `Add a vehicle with the VIN ${VINS.decodable}, and the device ${FREE_DEVICES.free.imei}`,
  )
  console.log(`More accounts and the test controls: http://localhost:${port}/sim`)
}

main(process.argv.slice(2)).catch((failure: unknown) => {
  console.error(failure instanceof Error ? failure.message : failure)
  process.exitCode = 1
})
