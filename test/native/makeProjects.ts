import {execFile} from 'node:child_process'
import {cpSync, mkdtempSync, symlinkSync, writeFileSync} from 'node:fs'
import {tmpdir} from 'node:os'
import {join} from 'node:path'
import {promisify} from 'node:util'

const PROJECT = join(__dirname, '../..')
export const EXPO = join(PROJECT, 'node_modules/expo/bin/cli')

export type Settings = Readonly<Record<string, string>>
export type Files = Readonly<Record<string, string>>

/** A copy of what builds are made from, with other files in it. The settings lie in the file that only builds for phones
 * read. */
export function copyProject(settings: Settings, files: Files = {}) {
  const folder = mkdtempSync(join(tmpdir(), 'quorvel-native-'))
  const sources = ['package.json', 'app.config.ts', 'tsconfig.json', 'assets', 'native', 'scripts']
  for (const name of sources) {
    cpSync(join(PROJECT, name), join(folder, name), {recursive: true})
  }
  symlinkSync(join(PROJECT, 'node_modules'), join(folder, 'node_modules'), 'junction')
  const lines = Object.entries(settings).map(([name, value]) => `${name}=${value}\n`)
  for (const [name, text] of Object.entries({...files, '.env.local': lines.join('')})) {
    writeFileSync(join(folder, name), text)
  }
  return folder
}

/** Runs Node.js in the copy of the project, and answers with what it has printed. */
export async function runNode(folder: string, args: readonly string[]) {
  const {stdout} = await promisify(execFile)(process.execPath, args, {
    cwd: folder,
    // Not what this machine is set to build otherwise.
    env: {
      PATH: process.env.PATH,
      HOME: process.env.HOME,
      // Expo leaves its templates there.
      TMPDIR: process.env.TMPDIR,
      NODE_ENV: 'development',
      CI: '1',
      EXPO_NO_TELEMETRY: '1',
    },
  })
  return stdout
}

/** Makes the projects for Xcode and Android Studio, as before every build, and answers with their folder. They are
 * made in a copy: making them rewrites package.json. */
export async function makeProjects(settings: Settings, files?: Files) {
  const folder = copyProject(settings, files)
  await runNode(folder, [EXPO, 'prebuild', '--no-install'])
  return folder
}
