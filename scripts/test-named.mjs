// Runs when `npm test` is called with the names of tests.
import {tmpdir} from 'node:os'
import {join} from 'node:path'

import {buildForBrowser, exportForPhones} from './build.mjs'
import {installChromium} from './install-missing.mjs'
import {runTool, temporaryFolder} from './run-tool.mjs'

/** Where Jest keeps what it has compiled, also when tests have a temporary folder of their own. */
export const compiledTests = ['--cacheDirectory', join(tmpdir(), 'quorvel-compiled-tests')]

/** Runs Jest with these arguments, after building what the named tests need. */
export async function testNamed(args) {
  const areIn = folder => args.some(arg => arg.startsWith(`test/${folder}`))
  const env = {TMPDIR: temporaryFolder('test')}
  if (areIn('browser') || areIn('tour')) {
    env.CHROMIUM = installChromium()
    await buildForBrowser()
  }
  if (areIn('phone')) await runTool('expo', exportForPhones('build/phones'))
  await runTool('jest', [...compiledTests, ...args], {env})
}
