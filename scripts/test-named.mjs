// Runs when `npm test` is called with the names of tests.
import {buildForBrowser, exportForPhones} from './build.mjs'
import {installChromium} from './install-missing.mjs'
import {runTool} from './run-tool.mjs'

/** Runs Jest with these arguments, after building what the named tests need. */
export async function testNamed(args) {
  const areIn = folder => args.some(arg => arg.startsWith(`test/${folder}`))
  const env = {}
  if (areIn('browser') || areIn('tour')) {
    env.CHROMIUM = installChromium()
    await buildForBrowser()
  }
  if (areIn('phone')) await runTool('expo', exportForPhones('build/phones'))
  await runTool('jest', args, {env})
}
