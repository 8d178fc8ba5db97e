import {startService} from './service/startService'
import {addressesOf, chosenPlace, welcome} from './welcome'

/** `tsx simulator/main.ts [folder]`: with the folder of a browser build, it serves that too. */
async function main([staticFolder]: string[]) {
  const {BUNDLER_PORT, SERVICE_ADDRESS} = process.env
  const {host, port: wantedPort} = chosenPlace()
  const {port} = await startService({
    port: wantedPort,
    host,
    isLively: true,
    ...(staticFolder && {staticFolder}),
    ...(BUNDLER_PORT && {bundlerPort: Number(BUNDLER_PORT)}),
    ...(SERVICE_ADDRESS && {address: SERVICE_ADDRESS}),
  })
  // While the application is worked on, it is opened at the development server.
  if (!BUNDLER_PORT) welcome(SERVICE_ADDRESS ? [SERVICE_ADDRESS] : addressesOf({host, port}))
}

main(process.argv.slice(2)).catch((failure: unknown) => {
  console.error(failure instanceof Error ? failure.message : failure)
  process.exitCode = 1
})
