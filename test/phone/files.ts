import type {Callable, Engine, Fields} from './Engine'

/** What is fetched as a file stays outside the application, which knows it by its number. */
export function createFiles(main: Engine) {
  const files: Uint8Array[] = []
  const bytesIn = main.run<Callable>('bytes => new Uint8Array(bytes).buffer')

  async function load(url: string, headers: [string, string][]) {
    const answer = await fetch(url, {headers})
    const body = bytesIn(new Uint8Array(await answer.arrayBuffer()))
    return {status: answer.status, headers: main.copy([...answer.headers]), body}
  }

  return {
    BlobModule: {getConstants: () => main.copy({BLOB_URI_SCHEME: 'blob'})},
    FileReaderModule: {
      readAsDataURL: ({blobId}: {blobId: string}) =>
        main.resolved(
          `data:image/png;base64,${Buffer.from(files[Number(blobId)]!).toString('base64')}`,
        ),
    },
    /** Expo's part, once its classes are there. */
    fetching: (): Fields => ({
      ...main.run<(loading: typeof load) => Fields>(requestClasses)(load),
      unstable_createBlobData: (bytes: Uint8Array) => main.resolved(String(files.push(bytes) - 1)),
    }),
  }
}

const requestClasses = `load => ({
  NativeResponse: class extends expo.SharedObject {
    get status() { return this.answer.status }
    get _rawHeaders() { return this.answer.headers }
    async arrayBuffer() { return this.answer.body }
  },
  NativeRequest: class {
    constructor(response) { this.response = response }
    async start(url, {headers}) { this.response.answer = await load(url, headers) }
  },
})`
