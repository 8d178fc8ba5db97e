// Runs everything that must pass before a change lands, or only the named tests. Independent steps run in
// parallel.
import {readFileSync} from 'node:fs'
import {join} from 'node:path'

import {exportForBrowser, exportForPhone} from './build.mjs'
import {installChromium, installOtherBrowsers, installPackages} from './install-missing.mjs'
import {temporaryFolder} from './run-tool.mjs'
import {checkSources, step} from './steps.mjs'
import {compiledTests, testNamed, testSettings} from './test-named.mjs'

/** It comes with the oldest Node.js that the application is started with, and refuses lock files that newer ones
 * accept. */
const OLDEST_NPM = '10.8.2'

installPackages()
const named = process.argv.slice(2)
if (named.length > 0) {
  await testNamed(named)
  process.exit()
}

const chromium = installChromium()
const otherBrowsers = installOtherBrowsers()
const scratch = temporaryFolder('test')
const phoneBuilds = join(scratch, 'phones')
const counts = {passed: 0, failed: 0, skipped: 0}

const phoneBundles = Promise.all(
  ['ios', 'android'].map(system =>
    exportForPhone(system, phoneBuilds, (tool, args) => step(`bundle for ${system}`, tool, args)),
  ),
)
const browserBundle = exportForBrowser((tool, args) => step('browser bundle', tool, args))
const unitTests = tests('unit tests', ['application', 'simulator'])

const results = await Promise.all([
  step('packages, with the oldest npm', 'npx', ['--yes', `npm@${OLDEST_NPM}`, 'ci', '--dry-run']),
  ...checkSources(),
  unitTests,
  tests('native projects', ['native']),
  after([phoneBundles], 'tests on both phones', ['phones']),
  // They take longest, because they mostly wait for what they have opened.
  after([phoneBundles, browserBundle], 'every screen', ['tour']),
  // Browsers need all cores.
  after([browserBundle, unitTests], 'browser tests', ['browser']),
  after([browserBundle, unitTests], 'Firefox and Safari', ['other browsers']),
])

const {FIREFOX, WEBKIT} = otherBrowsers
const missing = [!FIREFOX && 'Firefox', !WEBKIT && "Safari's engine"].filter(Boolean)
if (missing.length > 0) console.log(`\nNot tested, because it is not there: ${missing.join(', ')}`)
console.log(`\n${counts.passed} passed, ${counts.failed} failed, ${counts.skipped} skipped`)
process.exit(results.every(Boolean) && counts.failed === 0 ? 0 : 1)

async function tests(name, projects) {
  const report = join(scratch, `${projects[0]}.json`)
  const passed = await step(
    name,
    'jest',
    [...compiledTests, '--selectProjects', ...projects, '--json', '--outputFile', report],
    {
      env: {
        ...testSettings,
        ...otherBrowsers,
        CHROMIUM: chromium,
        PHONE_BUILDS: phoneBuilds,
        TMPDIR: scratch,
      },
    },
  )
  try {
    const {numPassedTests, numPendingTests, numFailedTests, numFailedTestSuites} = JSON.parse(
      readFileSync(report),
    )
    counts.passed += numPassedTests
    counts.skipped += numPendingTests
    counts.failed += numFailedTests || numFailedTestSuites
  } catch {
    counts.failed += 1
  }
  return passed
}

/** Runs tests once all that they need has succeeded. */
async function after(needed, name, projects) {
  const succeeded = await Promise.all(needed)
  return succeeded.flat().every(Boolean) && tests(name, projects)
}
