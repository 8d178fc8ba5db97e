// Installs what a new clone lacks, so that a single command starts or tests the application. Runs without any
// package, with Node.js alone.
import {execFileSync} from 'node:child_process'
import {accessSync, constants, existsSync, statSync} from 'node:fs'
import {delimiter, dirname, join} from 'node:path'
import {fileURLToPath} from 'node:url'

export const projectFolder = dirname(dirname(fileURLToPath(import.meta.url)))

export const isWindows = process.platform === 'win32'

if (!process.features.require_module) {
  console.error(
    `Quorvel needs Node.js 20.19, 22.12 or a later version. This is Node.js ${process.versions.node}.`,
  )
  process.exit(1)
}

export function installPackages() {
  if (isInstalled()) return
  console.log('Installing packages …')
  try {
    // The commands need the tools too, whatever npm is set to leave out.
    run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'])
  } catch (failure) {
    console.error('The packages could not be installed.')
    process.exit(failure.status || 1)
  }
}

function isInstalled() {
  const changedAt = name => statSync(join(projectFolder, name)).mtimeMs
  const installed = 'node_modules/.installed'
  if (!existsSync(join(projectFolder, installed))) return false
  const wanted = ['package-lock.json', 'native/patches'].map(changedAt)
  return (
    changedAt(installed) >= Math.max(...wanted) &&
    existsSync(join(projectFolder, 'node_modules/tsx'))
  )
}

// It has no windows, and needs half the processor time.
const WINDOWLESS = 'chromium-headless-shell'
const BROWSERS = [WINDOWLESS, 'chromium', 'chromium-browser', 'google-chrome']

/** Finds or installs the Chromium for the browser tests: the one named by CHROMIUM, or else the lightest one. */
export function installChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  if (!findOnPath(WINDOWLESS)) installFromDebian('Chromium', [WINDOWLESS, 'fonts-liberation'])
  for (const name of BROWSERS) {
    const path = findOnPath(name)
    if (path) return path
  }
  console.error(
    `The browser tests need Chromium. Install it (Debian: sudo apt-get install ${WINDOWLESS}), or set CHROMIUM to its path.`,
  )
  process.exit(1)
}

/** Finds or installs Firefox, and the driver of Safari's engine. What cannot be had is empty. */
export function installOtherBrowsers() {
  const findAll = () => ({
    FIREFOX: process.env.FIREFOX || findOnPath('firefox-esr') || findOnPath('firefox') || '',
    WEBKIT: (findOnPath('Xvfb') && findOnPath('WebKitWebDriver')) || '',
  })
  if (!Object.values(findAll()).every(Boolean)) {
    installFromDebian('other browsers', ['firefox-esr', 'webkit2gtk-driver', 'xvfb'])
  }
  return findAll()
}

function installFromDebian(what, packages) {
  if (!findOnPath('apt-get') || process.getuid?.() !== 0) return
  console.log(`Installing ${what} for the browser tests …`)
  // Another installation may be under way.
  const options = ['-y', '-qq', '--no-install-recommends', '-o', 'DPkg::Lock::Timeout=600']
  const install = () => {
    // It also fails when an unrelated source is down, but then the lists of the others will do.
    succeeds('apt-get', ['update', '-qq'])
    return succeeds('apt-get', ['install', ...options, ...packages])
  }
  // An earlier one that was interrupted has to be finished first.
  if (install() || (succeeds('dpkg', ['--configure', '-a']) && install())) return
  console.warn(`${packages.join(', ')} could not be installed.`)
}

function findOnPath(name) {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    const path = join(folder, isWindows ? `${name}.exe` : name)
    try {
      accessSync(path, constants.X_OK)
      return path
    } catch {
      // Not in this folder, perhaps in the next.
    }
  }
  return undefined
}

function succeeds(command, args) {
  try {
    run(command, args)
    return true
  } catch {
    // It has said why.
    return false
  }
}

function run(command, args) {
  execFileSync(command, args, {
    cwd: projectFolder,
    stdio: ['ignore', process.stderr, process.stderr],
    env: {...process.env, DEBIAN_FRONTEND: 'noninteractive'},
    shell: isWindows,
  })
}
