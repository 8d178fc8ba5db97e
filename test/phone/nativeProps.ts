import {existsSync, readdirSync, readFileSync} from 'node:fs'
import {join} from 'node:path'

import {dependencies} from '../../package.json'

type Types = Record<string, string>

const PACKAGES = join(__dirname, '../../node_modules')

/** The props that the native code of the packages' views knows, with their types. All others are dropped. */
export function readNativeProps(isIOS: boolean): Record<string, Types> {
  const props: Record<string, Types> = {}
  const add = (view: string, text: string, pattern: RegExp) => {
    for (const [, name, type = ''] of text.matchAll(pattern)) (props[view] ??= {})[name!] = type
  }
  const folders = Object.keys(dependencies).map(name => join(name, isIOS ? 'ios' : 'android/src'))
  // Whose props every older view of an iPhone has.
  for (const folder of [...folders, 'react-native/React/Views']) {
    const place = join(PACKAGES, folder)
    if (!existsSync(place)) continue
    for (const path of readdirSync(place, {recursive: true, encoding: 'utf8'})) {
      const [, manager] = /(\w+)Manager\.mm?$/.exec(path) ?? []
      if (!manager && !/Module\.(kt|swift)$/.test(path)) continue
      const text = readFileSync(join(place, path), 'utf8')
      if (manager) add(manager, text, /^RCT_\w+_PROPERTY\((\w+),.*?(\w+)\)/gm)
      const [, expoModule] = /\bName\("(\w+)"\)/.exec(text) ?? []
      if (expoModule) add(expoModule, text, /\bProp\("(\w+)"/g)
    }
  }
  return props
}
