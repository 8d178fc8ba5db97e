import {existsSync, readdirSync, readFileSync, statSync} from 'node:fs'
import type {IncomingMessage, ServerResponse} from 'node:http'
import {extname, join, relative, sep} from 'node:path'
import {promisify} from 'node:util'
import {brotliCompress, constants, gzip} from 'node:zlib'

import {decode} from './router'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.ico': 'image/x-icon',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
}
const COMPRESSIBLE = new Set([
  '.html',
  '.js',
  '.css',
  '.json',
  '.svg',
  '.txt',
  '.wasm',
  '.ttf',
  '.otf',
])
const SMALLEST_COMPRESSED = 1024

/** The export puts a hash of the content into these names: they never change. */
const HASHED = /[.-][0-9a-f]{20,}\./

type Variant = {encoding: 'br' | 'gzip' | null; content: Buffer}
type File = {type: string; cacheControl: string; plain: Buffer; compressed: Promise<Variant[]>}

async function compress(content: Buffer): Promise<Variant[]> {
  const [br, gz] = await Promise.all([
    promisify(brotliCompress)(content, {
      params: {
        [constants.BROTLI_PARAM_QUALITY]: 9,
        [constants.BROTLI_PARAM_SIZE_HINT]: content.length,
      },
    }),
    promisify(gzip)(content, {level: 9}),
  ])
  return [
    {encoding: 'br', content: br},
    {encoding: 'gzip', content: gz},
  ]
}

function load(path: string): File {
  const plain = readFileSync(path)
  const extension = extname(path).toLowerCase()
  return {
    type: TYPES[extension] ?? 'application/octet-stream',
    cacheControl: HASHED.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
    plain,
    compressed:
      COMPRESSIBLE.has(extension) && plain.length >= SMALLEST_COMPRESSED
        ? compress(plain)
        : Promise.resolve([]),
  }
}

/**
 * Serves an exported browser build. Every file is read and compressed once, at the start; an
 * address that names none of them is a page of the application, which its own router opens.
 */
export function createStaticFiles(folder: string) {
  if (!existsSync(join(folder, 'index.html')))
    throw new Error(`There is no index.html in ${folder}`)
  const files = new Map<string, File>()
  for (const name of readdirSync(folder, {recursive: true, encoding: 'utf8'})) {
    const path = join(folder, name)
    if (statSync(path).isFile())
      files.set(`/${relative(folder, path).split(sep).join('/')}`, load(path))
  }

  const find = (path: string, wantsPage: boolean) =>
    files.get(path) ?? (wantsPage ? files.get('/index.html') : undefined)

  return async (path: string, request: IncomingMessage, response: ServerResponse) => {
    if (request.method !== 'GET' && request.method !== 'HEAD') return false
    const wantsPage = path === '/' || (request.headers.accept ?? '').includes('text/html')
    const file = find(decode(path), wantsPage)
    if (!file) return false
    const accepted = request.headers['accept-encoding'] ?? ''
    const variant = (await file.compressed).find(
      ({encoding}) => encoding && accepted.includes(encoding),
    )
    const content = variant?.content ?? file.plain
    response.writeHead(200, {
      'content-type': file.type,
      'cache-control': file.cacheControl,
      'content-length': content.length,
      vary: 'accept-encoding',
      ...(variant?.encoding && {'content-encoding': variant.encoding}),
    })
    response.end(request.method === 'HEAD' ? undefined : content)
    return true
  }
}
