import {readdirSync, readFileSync} from 'node:fs'
import {join} from 'node:path'

const PROJECT = join(__dirname, '../..')
const PATCHES = join(PROJECT, 'native/patches')

/** What a patch makes of each place that it changes, with the file that has it. */
function readChanges(patch: string) {
  return patch.split(/^diff .*$/m).flatMap(part => {
    const [, file = ''] = /^\+\+\+ b\/(.*)$/m.exec(part) ?? []
    return part
      .split(/^@@ .*\n/m)
      .slice(1)
      .map(lines => ({file, text: lines.replace(/^-.*\n/gm, '').replace(/^[ +]/gm, '')}))
  })
}

const patches = readdirSync(PATCHES)

test.each(patches)('%s is made for the release that is installed, and is in it', name => {
  const folder = name.slice(0, name.lastIndexOf('+'))
  const {version} = require(join(PROJECT, 'node_modules', folder, 'package.json'))
  expect(name).toBe(`${folder}+${version}.patch`)
  const changes = readChanges(readFileSync(join(PATCHES, name), 'utf8'))
  expect(changes.length).toBeGreaterThan(0)
  for (const {file, text} of changes) {
    expect(readFileSync(join(PROJECT, file), 'utf8')).toContain(text)
  }
})
