/*
 * Simulates restarts to check that a link or notification which has opened the application does
 * not lead there a second time. mockProcess plays the phone, whose memory outlives a restart,
 * while run loads the modules for links, notifications and updates afresh. Tests set what the
 * phone holds, read the openings, restart through updates and run again. What one run passes on to
 * the next goes through the storage.
 */
import type {ApplicationState} from '../appState/appState.types'
import type {DeepLinkEvent, DeepLinks} from '../deepLinks/deepLinks.types'
import type {Push, PushMessage} from '../push/push.types'
import type {Updates} from '../updates/updates.types'

/** What the phone holds as long as the process of the application runs. */
const mockProcess = {
  address: null as string | null,
  notification: null as PushMessage | null,
  hasStorage: true,
  link: null as object | null,
  report: {
    // These do nothing until the modules subscribe. The mocks below then put the modules' own
    // listeners here, so that a test can report an event as the phone would.
    state: (_state: ApplicationState) => {},
    notification: (_message: PushMessage) => {},
    link: (_event: object) => {},
  },
  reload: jest.fn(),
}
jest.mock('react-native-branch', () => ({
  subscribe(listener: typeof mockProcess.report.link) {
    mockProcess.report.link = listener
    const params = {...mockProcess.link, '+rn_cached_initial_event': true}
    // The link that started the process is reported again to each new run, and in a later turn,
    // after subscribe has returned.
    if (mockProcess.link) setTimeout(listener, 0, {params})
  },
}))
jest.mock('@react-native-firebase/app', () => ({getApps: () => [{}]}))
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  getInitialNotification: async () => mockProcess.notification,
  onNotificationOpenedApp(_: object, listener: typeof mockProcess.report.notification) {
    mockProcess.report.notification = listener
  },
}))
jest.mock('react-native-notify-kit', () => ({
  __esModule: true,
  default: {setNotificationConfig: async () => {}},
  AndroidImportance: {},
  AuthorizationStatus: {},
}))
jest.mock('expo', () => ({}))
jest.mock('expo-updates', () => ({
  isEnabled: true,
  checkForUpdateAsync: async () => ({isAvailable: true}),
  fetchUpdateAsync: async () => {},
  reloadAsync: mockProcess.reload,
}))
jest.mock('../buildConfig/buildConfig', () => ({buildConfig: {BRANCH_KEY: 'key'}}))
jest.mock('../appState/appState', () => ({
  appState: {
    current: () => 'active',
    onChange(listener: typeof mockProcess.report.state) {
      mockProcess.report.state = listener
      return () => {}
    },
  },
}))

/** Runs the application's code from its start, as after a restart. */
function run() {
  // Empties the module registry, so that the modules required below start without what the
  // previous run kept in memory.
  jest.resetModules()
  const {storage}: typeof import('../storage/storage') = require('../storage/storage')
  const never = () => new Promise<never>(() => {})
  // The storage hangs instead of failing: a rejection would end the wait at once and leave the
  // time limit untested.
  if (!mockProcess.hasStorage) Object.assign(storage, {read: never, write: never, remove: never})
  const {Linking}: typeof import('react-native') = require('react-native')
  // Has to be set in each run, because the reset above leads to a new Linking.
  jest.spyOn(Linking, 'getInitialURL').mockImplementation(async () => mockProcess.address)
  const {deepLinks}: {deepLinks: DeepLinks} = jest.requireActual('../deepLinks/deepLinks.ts')
  const {push}: {push: Push} = jest.requireActual('../push/push.ts')
  const {updates}: {updates: Updates} = jest.requireActual('../updates/updates.ts')
  const followed: unknown[] = []
  push.onOpened(({messageId}) => followed.push(messageId))
  return {
    deepLinks,
    updates,
    followed,
    async readOpenings() {
      const event = await new Promise<DeepLinkEvent>(resolve => {
        // The callback uses stop, so it must not run before subscribe has returned: stop would not
        // be assigned yet.
        const stop = deepLinks.subscribe(first => {
          stop()
          resolve(first)
        })
      })
      // Subscribes after the first link has been received, so followed gets just the links that
      // come later.
      deepLinks.subscribe(({params}) => followed.push(params.href))
      const message = await push.readInitialMessage()
      return [event.params.href, await deepLinks.readInitialUrl(), message?.messageId]
    },
  }
}

const link = (href: string, time: number) => ({
  href,
  '+clicked_branch_link': true,
  '+click_timestamp': time,
})
/**
 * The answers of readOpenings when nothing has opened the application: an event without href, no
 * address and no message.
 */
const nothing = [undefined, null, undefined]

beforeEach(() => {
  Object.assign(mockProcess, {address: null, notification: null, link: link('/V1/battery', 1)})
  mockProcess.hasStorage = true
  mockProcess.reload.mockClear()
})

test('what has opened the application opens nothing after a restart, until it is pressed anew', async () => {
  const opened = {address: 'quorvel://V1/home', notification: {messageId: 'M1'}}
  Object.assign(mockProcess, opened)
  const everything = ['/V1/battery', 'quorvel://V1/home', 'M1']
  const first = run()
  expect(await first.readOpenings()).toEqual(everything)
  await first.updates.restart()
  const second = run()
  expect(await second.readOpenings()).toEqual(nothing)
  // The second run has noted the three openings although they were old, so this restart keeps them
  // once more.
  await second.updates.restart()
  // This run takes the kept list out of the storage and is not followed by a restart. The next run
  // therefore finds no list, and the same three openings count as new.
  expect(await run().readOpenings()).toEqual(nothing)

  // The system has ended the application meanwhile.
  expect(await run().readOpenings()).toEqual(everything)
})

test('a notification and a link that were followed while the application ran are old after a restart', async () => {
  const {followed, readOpenings, updates} = run()
  await readOpenings()
  mockProcess.notification = {messageId: 'M2'}
  mockProcess.link = link('/V2/care', 2)
  mockProcess.report.notification(mockProcess.notification)
  mockProcess.report.link({params: mockProcess.link})
  // Whether an opening is old is found out asynchronously, so followed is filled only after the
  // current turn.
  await new Promise(resolve => setTimeout(resolve))
  expect(followed).toEqual(['M2', '/V2/care'])
  await updates.restart()
  expect(await run().readOpenings()).toEqual(nothing)
})

test('a link that is pressed between the start and the first screens is not lost', async () => {
  mockProcess.link = null
  const {deepLinks} = run()
  // The first subscriber leaves before any link is reported. The link then arrives while nobody
  // listens, and has to wait for the next subscriber.
  const stop = deepLinks.subscribe(() => {})
  stop()
  mockProcess.report.link({params: link('/V1/care', 3)})
  await new Promise(resolve => setTimeout(resolve))
  const event = await new Promise<DeepLinkEvent>(resolve => deepLinks.subscribe(resolve))
  expect(event.params.href).toBe('/V1/care')
})

test('a storage that does not answer keeps nobody from the first screen, nor from a restart', async () => {
  mockProcess.hasStorage = false
  // Waits that run out of time are logged as failures: the spy keeps them out of the output and
  // lets the end of the test check that they were reported.
  const report = jest.spyOn(console, 'error').mockReturnValue()
  const {readOpenings, updates} = run()
  // Reading the old openings is given up after 1,000 milliseconds and counts as an empty list, so
  // the link is taken as new.
  expect((await readOpenings())[0]).toBe('/V1/battery')
  await updates.restart()
  expect(mockProcess.reload).toHaveBeenCalled()
  expect(report).toHaveBeenCalled()
})

test('whoever comes back by a notification is led there by the update, too', async () => {
  // The clock has to move with advanceTimersByTime, but setTimeout stays real because the mock of
  // Branch and the waits in this test depend on it.
  jest.useFakeTimers({doNotFake: ['setTimeout', 'setImmediate']})
  const {readOpenings, updates} = run()
  await readOpenings()
  await updates.install({whenAwayFor: 40_000})
  // Forgets earlier calls, so that the check below can be met only by a reload after the return.
  mockProcess.reload.mockClear()
  mockProcess.report.state('background')
  // Exactly the 40,000 milliseconds given to install, which is long enough for a reload on return.
  jest.advanceTimersByTime(40_000)
  mockProcess.notification = {messageId: 'M3'}
  mockProcess.report.notification(mockProcess.notification)
  mockProcess.report.state('active')
  await new Promise(resolve => setTimeout(resolve))
  expect(mockProcess.reload).toHaveBeenCalled()
  // The link was heard before the absence and is old by now. M3 was pressed at its end, so it
  // still leads somewhere after the reload.
  expect(await run().readOpenings()).toEqual([undefined, null, 'M3'])
  jest.useRealTimers()
})
