import {spawn} from 'node:child_process'
import {mkdtempSync, readFileSync, rmSync} from 'node:fs'
import {tmpdir} from 'node:os'
import {join} from 'node:path'
import {createInterface} from 'node:readline'

import {isWindows, projectFolder} from './install-missing.mjs'

const running = new Set()
/** Set when this process is only waiting for its tools to end. */
let status

/** Tools that come with a package of another name. */
const packages = {tsc: 'typescript', biome: '@biomejs/biome'}

/** Tools are started by Node.js itself: without a shell between them, they end when they are told to, and Windows finds
 * them. */
function commandOf(name, args) {
  if (name === 'npx') return {file: name, given: args, shell: isWindows}
  if (name === 'expo') {
    return {file: process.execPath, given: [join(projectFolder, 'scripts/expo.cjs'), ...args]}
  }
  if (name === 'tsx' && args[0] !== 'watch') {
    return {file: process.execPath, given: ['--import', 'tsx', ...args]}
  }
  const folder = join(projectFolder, 'node_modules', packages[name] ?? name)
  const {bin} = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'))
  return {file: process.execPath, given: [join(folder, bin[name] ?? bin), ...args]}
}

/** Starts a tool of the project, and calls back with its status. It does not outlive this process. */
export function startTool(name, args, {env, stdio, onEnd}) {
  const {file, given, shell} = commandOf(name, args)
  const tool = spawn(file, given, {
    cwd: projectFolder,
    // The settings of the builds for phones lead to a real service.
    env: {...process.env, EXPO_NO_TELEMETRY: '1', EXPO_NO_DOTENV: '1', ...env},
    stdio,
    shell,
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

// When npm is ended, it ends the shell that it has started this process with, and nothing else.
const parent = process.ppid
if (process.env.npm_lifecycle_event) {
  setInterval(() => process.ppid === parent || exit(143), 1000).unref()
}
