import {createStore} from 'redux'

import {createApplicationStore} from '@/app/createStore'
import {rehydrated} from '@/state/persistence/actions'
import {createPersistor} from '@/state/persistence/persistor'
import {createStatusAction} from '@/state/requests/actions'
import {setSelectedVehicleId} from '@/state/selectedVehicleId/actions'
import {defineStore, getStore} from '@/state/store'
import {
  additivelyUpdateVehicleStatsFromRealtimeUpdate,
  applyRealtimeChanges,
  bulkFetchVehicles,
  type RealtimeChange,
} from '@/state/vehicles/actions'
import {
  getIsAnyVehicleRunning,
  getSortedVehicleIdsList,
  getVehicleByVehicleId,
} from '@/state/vehicles/selectors'
import {mergeRealtimeChanges, replaceVehicles} from '@/state/vehicles/storeVehicles'
import type {VehicleDocument} from '@/state/vehicles/vehicleDocument'
import type {VehicleTable} from '@/state/vehicles/vehicleTable'

const ROUNDS = 15
const MESSAGES = 5_000

/** Measures how many live messages per second the whole store handles (with its slices, tasks, storage and the
 * map's selectors), and how many a single reducer that merges them in the same way. */
export async function run() {
  // The browser compiles code well only after it has run for a while.
  for (const count of [10, 1000]) await compare(count)
  console.log('Live vehicle messages a second')
  for (const count of [10, 100, 1000]) {
    const {whole, bare} = await compare(count)
    console.log(
      `${String(count).padStart(5)} vehicles: ${format(whole)} in the whole store, ` +
        `${format(bare)} in a bare reducer, ratio ${(bare / whole).toFixed(2)}`,
    )
  }
}

async function compare(vehicles: number) {
  const documents = Array.from({length: vehicles}, (_, index) => createDocument(`vehicle-${index}`))
  return {
    whole: measure(await createWholeStore(documents), vehicles),
    bare: measure(createBareStore(documents), vehicles),
  }
}

type Apply = (change: RealtimeChange) => void

async function createWholeStore(documents: VehicleDocument[]): Promise<Apply> {
  localStorage.clear()
  defineStore(createApplicationStore)
  const store = getStore()
  await new Promise<void>(resolve => createPersistor(store, resolve).persist())
  store.dispatch(rehydrated())

  const payload = {data: documents.map(data => ({statusCode: 200, data}))}
  const action = bulkFetchVehicles(documents.map(({_id}) => ({vehicleId: _id})))
  store.dispatch(createStatusAction('SUCCESS', {action, payload}))
  const vehicleId = documents[0]!._id
  store.dispatch(setSelectedVehicleId(vehicleId))
  store.subscribe(() => {
    const state = store.getState()
    getSortedVehicleIdsList(state)
    getIsAnyVehicleRunning(state)
    getVehicleByVehicleId(state, {vehicleId})
  })
  return change => store.dispatch(applyRealtimeChanges([change]))
}

interface Merge {
  type: 'merge'
  change: RealtimeChange
}

function createBareStore(documents: VehicleDocument[]): Apply {
  const store = createStore<VehicleTable, Merge>(
    (table = replaceVehicles(null, documents), action) =>
      action.type === 'merge' ? (mergeRealtimeChanges(table, [action.change]) ?? table) : table,
  )
  return change => store.dispatch({type: 'merge', change})
}

/** The median of several rounds. */
function measure(apply: Apply, vehicles: number): number {
  const rates = Array.from({length: ROUNDS}, (_, round) => {
    const changes = Array.from({length: MESSAGES}, (_, index) =>
      createMessage(`vehicle-${index % vehicles}`, round * MESSAGES + index),
    )
    const start = performance.now()
    for (const change of changes) apply(change)
    return (MESSAGES / (performance.now() - start)) * 1000
  })
  return rates.sort((a, b) => a - b)[Math.floor(ROUNDS / 2)]!
}

const format = (rate: number) => Math.round(rate).toLocaleString('en-US').padStart(9)

const START = Date.UTC(2024, 2, 13, 20)

/** What a device reports every few seconds. */
function createStats(second: number) {
  const lastUpdated = new Date(START + second * 1000).toISOString()
  const fixes = Array.from({length: 5}, (_, age) => ({
    geometry: {coordinates: [-87.6 - (second - age) / 1e5, 41.8] as [number, number]},
    properties: {heading: 90, speed: 28, timestamp: lastUpdated},
  }))
  return {
    lastUpdated,
    isRunning: true,
    location: {lastUpdated, value: {lat: 41.8, lon: -87.6 - second / 1e5, heading: 90}},
    locationHistory: {lastUpdated, value: fixes},
    speed: {value: 28},
  }
}

const createMessage = (vehicleId: string, second: number) =>
  additivelyUpdateVehicleStatsFromRealtimeUpdate({vehicleId, stats: createStats(second)})

const createDocument = (_id: string): VehicleDocument => ({
  _id,
  nickName: `Car ${_id}`,
  model: {year: 2021, make: 'Honda', name: 'Civic'},
  primaryUser: {userId: 'owner'},
  vin: '2HGFC2F59MH500101',
  imei: {imei: '350457790100018', subscription: {status: 'active'}},
  unviewedMessageCounts: {drive: 3},
  stats: {
    ...createStats(0),
    localOffset: '-0600',
    odometer: {computed: 40_120},
    battery: {status: 'normal', lastUpdated: new Date(START).toISOString()},
    fuelLevel: {value: 62, lastUpdated: new Date(START).toISOString()},
    reportedPids: {value: ['fuelLevel']},
    deviceInformation: {realTimeDataIntervalMs: 5000},
  },
})
