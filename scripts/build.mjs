import {createHash} from 'node:crypto'
import {existsSync, readdirSync, readFileSync, statSync, writeFileSync} from 'node:fs'
import {createRequire} from 'node:module'
import {join} from 'node:path'

import {projectFolder} from './install-missing.mjs'
import {runTool} from './run-tool.mjs'

const BUILD = join(projectFolder, 'dist')
/** Says from what the build was made. A build that was interrupted has none. */
const ORIGIN = join(BUILD, 'made-from')

const PHONE_BUILD = 'build/phones'

const SOURCES = [
  ...['src', 'assets', 'public', 'scripts', 'index.ts', 'package-lock.json'],
  ...['app.config.ts', 'babel.config.js', 'metro.config.js'],
]

/** Builds the application for the browser when its sources or settings have changed, and answers with its folder. */
export async function buildForBrowser() {
  const isMade = existsSync(ORIGIN) && readFileSync(ORIGIN, 'utf8') === describeOrigin()
  if (!isMade) {
    console.log('Building the application …')
    await exportForBrowser((tool, args) => runTool(tool, args, {output: 'ignore'}))
  }
  return BUILD
}

/** Builds the application for phones when its sources or settings have changed. */
export async function buildForPhones() {
  const origin = join(projectFolder, PHONE_BUILD, 'made-from')
  if (existsSync(origin) && readFileSync(origin, 'utf8') === describeOrigin()) return
  console.log('Building the application for phones …')
  await runTool('expo', exportForPhones(PHONE_BUILD), {output: 'ignore'})
  writeFileSync(origin, describeOrigin())
}

/** Builds it in any case. `run` answers whether the tool has succeeded. */
export async function exportForBrowser(run) {
  // What is changed meanwhile may not be in the build.
  const origin = describeOrigin()
  const isMade = await run('expo', ['export', '-p', 'web', '--output-dir', BUILD])
  if (isMade) writeFileSync(ORIGIN, origin)
  return isMade
}

function describeOrigin() {
  // It comes with the packages, which may just have been installed.
  const {getConfig} = createRequire(import.meta.url)('expo/config')
  const settings = getConfig(projectFolder, {isPublicConfig: true}).exp
  const origin = JSON.stringify([newest(SOURCES), settings])
  return createHash('sha256').update(origin).digest('hex')
}

/** The command that makes both phones' bundles for the tests that run them. */
export const exportForPhones = folder => [
  ...['export', '-p', 'android', '-p', 'ios', '--no-bytecode', '--no-minify'],
  ...['--output-dir', folder],
]

/** When any of these files or folders changed last. */
function newest(names) {
  let latest = 0
  for (const name of names) {
    const path = join(projectFolder, name)
    if (!existsSync(path)) continue
    const stats = statSync(path)
    const within = stats.isDirectory() ? readdirSync(path).map(entry => join(name, entry)) : []
    latest = Math.max(latest, stats.mtimeMs, newest(within))
  }
  return latest
}
