import {type Behind, isListening, startDevelopmentServer} from './service/developmentServer'
import {addressesOf, chosenPlace, welcome} from './welcome'

/** Opens the address of the application for `npm run dev`, and answers with it. */
export async function openForDevelopment(behind: Behind) {
  const {host, port: wantedPort} = chosenPlace()
  const {port} = await startDevelopmentServer({host, port: wantedPort}, behind)
  const addresses = addressesOf({host, port})
  void Promise.all([isListening(behind.servicePort), isListening(behind.bundlerPort)]).then(() =>
    welcome(addresses),
  )
  return addresses[0]
}
