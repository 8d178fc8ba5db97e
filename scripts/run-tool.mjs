import {spawn} from 'node:child_process'
import {join} from 'node:path'

import {projectFolder} from './install-missing.mjs'

/** Runs a tool of the project and ends with it, or ends it when this process is told to stop. */
export function runTool(name, args, {output = 'inherit', env = {}} = {}) {
  return new Promise((resolve, reject) => {
    const child = spawn(join(projectFolder, 'node_modules/.bin', name), args, {
      cwd: projectFolder,
      env: {...process.env, EXPO_NO_TELEMETRY: '1', ...env},
      stdio: ['ignore', output, 'inherit'],
    })
    for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal))
    child.on('error', reject)
    child.on('close', code => (code ? process.exit(code) : resolve()))
  })
}
