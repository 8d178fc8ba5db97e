import {createHash} from 'node:crypto'
import {existsSync, readdirSync, readFileSync, statSync, writeFileSync} from 'node:fs'
import {createRequire} from 'node:module'
import {join} from 'node:path'

import {projectFolder} from './install-missing.mjs'
import {runTool} from './run-tool.mjs'

const BUILD = join(projectFolder, 'dist')
const PHONE_BUILDS = join(projectFolder, 'build/phones')

const SOURCES = [
  ...['src', 'assets', 'public', 'scripts', 'index.ts', 'package-lock.json'],
  ...['app.config.ts', 'babel.config.js', 'metro.config.js'],
]

/** Builds the application for the browser when its sources or settings have changed, and answers with its folder. */
export const buildForBrowser = () => buildWhenChanged('web', BUILD)

/** Builds it for a phone when its sources or settings have changed. */
export const buildForPhone = system => buildWhenChanged(system, join(PHONE_BUILDS, system))

async function buildWhenChanged(platform, folder) {
  const origin = originOf(folder)
  const isMade = existsSync(origin) && readFileSync(origin, 'utf8') === describeOrigin()
  if (!isMade) {
    console.log(`Building the application for ${platform} …`)
    await exportFor(platform, folder, (tool, args) => runTool(tool, args, {output: 'ignore'}))
  }
  return folder
}

/** Builds it in any case. `run` answers whether the tool has succeeded. */
export const exportForBrowser = run => exportFor('web', BUILD, run)
export const exportForPhone = (system, folder, run) => exportFor(system, join(folder, system), run)

async function exportFor(platform, folder, run) {
  // What is changed meanwhile may not be in the build.
  const origin = describeOrigin()
  // The played phones read JavaScript, and tell where something was thrown.
  const form = platform === 'web' ? [] : ['--no-bytecode', '--no-minify']
  const isMade = await run('expo', ['export', '-p', platform, ...form, '--output-dir', folder])
  if (isMade) writeFileSync(originOf(folder), origin)
  return isMade
}

/** Says from what a build was made. One that was interrupted has none. */
const originOf = folder => join(folder, 'made-from')

function describeOrigin() {
  // It comes with the packages, which may just have been installed.
  const {getConfig} = createRequire(import.meta.url)('expo/config')
  const settings = getConfig(projectFolder, {isPublicConfig: true}).exp
  const origin = JSON.stringify([newest(SOURCES), settings])
  return createHash('sha256').update(origin).digest('hex')
}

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
