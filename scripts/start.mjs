// Builds the application when its sources have changed, then serves it with the simulated service.
import {spawn} from 'node:child_process'
import {existsSync, readdirSync, statSync} from 'node:fs'
import {join} from 'node:path'

import {installPackages, projectFolder} from './install-missing.mjs'

installPackages()
const dist = join(projectFolder, 'dist')
if (newest(['src', 'index.ts', 'app.config.ts', 'assets', 'public', 'package-lock.json']) > newest(['dist/index.html'])) {
  console.log('Building the application …')
  await tool('expo', ['export', '-p', 'web', '--output-dir', dist], 'ignore')
}
await tool('tsx', ['simulator/main.ts', dist], 'inherit')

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

function tool(name, args, output) {
  return new Promise((resolve, reject) => {
    const child = spawn(join(projectFolder, 'node_modules/.bin', name), args, {
      cwd: projectFolder,
      env: {...process.env, EXPO_NO_TELEMETRY: '1'},
      stdio: ['ignore', output, 'inherit'],
    })
    for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal))
    child.on('error', reject)
    child.on('close', code => (code ? process.exit(code) : resolve()))
  })
}
