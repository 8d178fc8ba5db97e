import {PEOPLE} from './seed/people'
import {startService} from './service/startService'

const {PORT, HOST_ADDRESS, STATIC_FOLDER} = process.env

async function main() {
  const {port} = await startService({port: Number(PORT ?? 4100)})
  console.log(`http://localhost:${port}`)
}

void main()
