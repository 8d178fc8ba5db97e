// Runs when `npm test` is called with the names of tests.
import {tmpdir} from 'node:os'
import {join} from 'node:path'

import {buildForBrowser, buildForPhone} from './build.mjs'
import {installChromium, installOtherBrowsers} from './install-missing.mjs'
import {runTool, temporaryFolder} from './run-tool.mjs'

/** Where Jest keeps what it has compiled, also when tests have a temporary folder of their own. Each user of the machine
 * has one. */
const compiled = join(tmpdir(), `quorvel-compiled-tests-${process.getuid?.() ?? ''}`)
export const compiledTests = ['--cacheDirectory', compiled]

/** What tests expect of the machine, whatever it is set to. */
export const testSettings = {NODE_ENV: 'test', LC_ALL: 'en_US.UTF-8'}

/** Runs Jest with these arguments, after building what the named tests need. */
export async function testNamed(args) {
  const areIn = folder => args.some(arg => arg.startsWith(`test/${folder}`))
  const env = {...testSettings, TIME_TO_APPEAR: '15000', TMPDIR: temporaryFolder('test')}
  if (areIn('browser') || areIn('tour')) {
    env.CHROMIUM = installChromium()
    await buildForBrowser()
  }
  if (areIn('otherBrowsers')) {
    Object.assign(env, installOtherBrowsers())
    await buildForBrowser()
  }
  if (areIn('phone') || areIn('tour')) await Promise.all(['ios', 'android'].map(buildForPhone))
  await runTool('jest', [...compiledTests, ...args], {env})
}
