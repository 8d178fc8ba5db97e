import {spawn} from 'node:child_process'
import {mkdtempSync, rmSync} from 'node:fs'
import {tmpdir} from 'node:os'
import {delimiter, join} from 'node:path'
import {createInterface} from 'node:readline'

import {projectFolder} from './install-missing.mjs'

const running = new Set()
/** Set when this process is only waiting for its tools to end. */
let status

const PATH = [join(projectFolder, 'node_modules/.bin'), process.env.PATH].join(delimiter)

/** Starts a tool of the project, and calls back with its status. It does not outlive this process. */
export function startTool(name, args, {env, stdio, onEnd}) {
  const tool = spawn(name, args, {
    cwd: projectFolder,
    env: {...process.env, PATH, EXPO_NO_TELEMETRY: '1', ...env},
    stdio,
  })
  running.add(tool)
  tool.on('close', code => {
    running.delete(tool)
    // What an interrupted tool says is not to be relied on: some report success.
    if (status === undefined) onEnd(code)
    else if (running.size === 0) process.exit(status)
  })
  return tool
}

/** Runs a tool of the project. Answers true, or exits with its status when it fails. `output` may be a function
 * that gets each line. */
export function runTool(name, args, {output = 'inherit', env} = {}) {
  return new Promise((resolve, reject) => {
    const takesLines = typeof output === 'function'
    const stdio = ['ignore', takesLines ? 'pipe' : output, 'inherit']
    const onEnd = code => (code === 0 ? resolve(true) : exit(code ?? 1))
    const tool = startTool(name, args, {env, stdio, onEnd})
    if (takesLines) createInterface({input: tool.stdout}).on('line', output)
    tool.on('error', reject)
  })
}

/** A folder for this run, gone afterwards however it ends. As TMPDIR it holds what a tool's browsers leave when they are
 * stopped. */
export function temporaryFolder(name) {
  const folder = mkdtempSync(join(tmpdir(), `quorvel-${name}-`))
  process.on('exit', () => rmSync(folder, {recursive: true, force: true, maxRetries: 5}))
  return folder
}

/** Ends the tools first: they would write into folders that are gone. */
function exit(code, signal = 'SIGTERM') {
  status ??= code
  for (const tool of running) tool.kill(signal)
  if (running.size === 0) process.exit(status)
}

for (const [signal, code] of [
  ['SIGINT', 130],
  ['SIGTERM', 143],
]) {
  process.on(signal, () => exit(code, signal))
}
