import {execFile} from 'node:child_process'
import {cpSync, mkdtempSync, symlinkSync, writeFileSync} from 'node:fs'
import {tmpdir} from 'node:os'
import {join} from 'node:path'
import {promisify} from 'node:util'

const PROJECT = join(__dirname, '../..')
const EXPO = join(PROJECT, 'node_modules/expo/bin/cli')

export type Settings = Readonly<Record<string, string>>

/** What Firebase's files say of a build does not matter here, only that they lie there. */
const firebaseFiles = {
  'google-services.json': '{"project_info": {}, "client": []}',
  'GoogleService-Info.plist': '<plist version="1.0"><dict></dict></plist>',
}

/** Makes the projects for Xcode and Android Studio, as before every build, and answers with their folder. They are
 * made in a copy: making them rewrites package.json. */
export async function makeProjects(settings: Settings, {hasFirebase = false} = {}) {
  const folder = mkdtempSync(join(tmpdir(), 'quorvel-native-'))
  for (const name of ['package.json', 'app.config.ts', 'tsconfig.json', 'assets', 'native']) {
    cpSync(join(PROJECT, name), join(folder, name), {recursive: true})
  }
  symlinkSync(join(PROJECT, 'node_modules'), join(folder, 'node_modules'), 'junction')
  if (hasFirebase) {
    for (const [name, text] of Object.entries(firebaseFiles)) {
      writeFileSync(join(folder, name), text)
    }
  }
  await promisify(execFile)(process.execPath, [EXPO, 'prebuild', '--no-install'], {
    cwd: folder,
    // Not what this machine is set to build otherwise.
    env: {
      PATH: process.env.PATH,
      HOME: process.env.HOME,
      // It leaves its templates there.
      TMPDIR: process.env.TMPDIR,
      NODE_ENV: 'development',
      CI: '1',
      EXPO_NO_TELEMETRY: '1',
      ...settings,
    },
  })
  return folder
}
