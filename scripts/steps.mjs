import {stripVTControlCharacters} from 'node:util'

import {startTool} from './run-tool.mjs'

/** Runs a tool of the project and shows its output only when it fails. */
export function step(name, tool, args, {env = {}} = {}) {
  const started = Date.now()
  return new Promise(resolve => {
    const output = []
    const child = startTool(tool, args, {
      env: {CI: '1', ...env},
      stdio: ['ignore', 'pipe', 'pipe'],
      onEnd(code) {
        const seconds = ((Date.now() - started) / 1000).toFixed(1)
        console.log(`${code === 0 ? 'ok  ' : 'FAIL'} ${name} (${seconds} s)`)
        // Biome and Oxlint colour what goes into a pipe, with NO_COLOR too.
        if (code !== 0) console.log(stripVTControlCharacters(Buffer.concat(output).toString()))
        resolve(code === 0)
      },
    })
    child.stdout.on('data', data => output.push(data))
    child.stderr.on('data', data => output.push(data))
    child.on('error', failure => output.push(Buffer.from(String(failure))))
  })
}

/** Starts what tells within seconds whether the sources fit together. */
export const checkSources = () => [
  step('types, browser', 'tsc', ['-p', 'tsconfig.web.json']),
  step('types, phones', 'tsc', ['-p', 'tsconfig.phone.json']),
  step('lint', 'oxlint', ['--deny-warnings']),
  step('format', 'biome', ['ci', '--log-level=warn']),
]
