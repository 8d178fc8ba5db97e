import {existsSync, readdirSync, statSync} from 'node:fs'
import {join} from 'node:path'

import {projectFolder} from './install-missing.mjs'
import {runTool} from './run-tool.mjs'

/** Builds the application for the browser when its sources have changed, and answers with its folder. */
export async function buildForBrowser() {
  const dist = join(projectFolder, 'dist')
  if (
    newest(['src', 'index.ts', 'app.config.ts', 'assets', 'public', 'package-lock.json']) >
    newest(['dist/index.html'])
  ) {
    console.log('Building the application …')
    await runTool('expo', ['export', '-p', 'web', '--output-dir', dist], {output: 'ignore'})
  }
  return dist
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
