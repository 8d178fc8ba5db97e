import {spawn} from 'node:child_process'
import {join} from 'node:path'

import {projectFolder} from './install-missing.mjs'

/** Runs a tool of the project and exits with its status. Ends the tool when this process is stopped. */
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
