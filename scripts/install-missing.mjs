// Installs what a fresh clone lacks, so that one command is enough to start or to test.
// Runs before any package is there: Node.js alone must do.
import {execFileSync} from 'node:child_process'
import {accessSync, constants, existsSync, statSync} from 'node:fs'
import {delimiter, dirname, join} from 'node:path'
import {fileURLToPath} from 'node:url'

export const projectFolder = dirname(dirname(fileURLToPath(import.meta.url)))

export function installPackages() {
  const installed = join(projectFolder, 'node_modules/.package-lock.json')
  const wanted = join(projectFolder, 'package-lock.json')
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(wanted).mtimeMs) return
  console.log('Installing packages …')
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'])
}

// Without windows of its own it takes half the processor's time.
const WINDOWLESS = 'chromium-headless-shell'
const BROWSERS = [WINDOWLESS, 'chromium', 'chromium-browser', 'google-chrome']

/** The Chromium that the browser tests drive: the one named by CHROMIUM, else the lightest that there is. */
export function installChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  if (!findOnPath(WINDOWLESS) && findOnPath('apt-get') && process.getuid?.() === 0) {
    console.log('Installing Chromium for the browser tests …')
    try {
      run('apt-get', ['update', '-qq'])
      const packages = [WINDOWLESS, 'fonts-liberation']
      run('apt-get', ['install', '-y', '-qq', '--no-install-recommends', ...packages])
    } catch (failure) {
      console.warn(`${WINDOWLESS} could not be installed: ${failure.message}`)
    }
  }
  for (const name of BROWSERS) {
    const path = findOnPath(name)
    if (path) return path
  }
  console.error(
    `The browser tests need Chromium. Install it (Debian: sudo apt-get install ${WINDOWLESS}), or set CHROMIUM to its path.`,
  )
  process.exit(1)
}

function findOnPath(name) {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    const path = join(folder, name)
    try {
      accessSync(path, constants.X_OK)
      return path
    } catch {
      // Not here; the next folder may have it.
    }
  }
  return undefined
}

function run(command, args) {
  execFileSync(command, args, {
    cwd: projectFolder,
    stdio: ['ignore', process.stderr, process.stderr],
    env: {...process.env, DEBIAN_FRONTEND: 'noninteractive'},
  })
}
