import {readdirSync, readFileSync} from 'node:fs'
import {basename, join} from 'node:path'

/** These come with libraries that are downloaded during the build. */
const isFromLibrary = /^\w+\/(abc|intercom)_/

/** Resources that the files of an Android project refer to as `@type/name` and that do not exist. Linking would
 * fail. */
export function findMissingResources(folder: string): string[] {
  const paths = readdirSync(folder, {recursive: true, encoding: 'utf8'})
  const texts = paths
    .filter(path => path.endsWith('.xml'))
    .map(path => readFileSync(join(folder, path), 'utf8'))
  const listed = (pattern: RegExp, toName: (found: RegExpMatchArray) => string) =>
    texts.flatMap(text => [...text.matchAll(pattern)].map(toName))

  const there = new Set([
    ...listed(/<(\w+) name="([\w.]+)"/g, ([, type, name]) => `${type}/${name}`),
    ...paths.flatMap(path => {
      const [, type] = /^res\/(\w+)[^/]*\//.exec(path) ?? []
      return type ? `${type}/${basename(path).split('.')[0]}` : []
    }),
  ])
  const named = listed(
    /"@(\w+\/[\w.]+)"|>@(\w+\/[\w.]+)</g,
    ([, inTag, inText]) => inTag ?? inText!,
  )
  return [...new Set(named)].filter(name => !there.has(name) && !isFromLibrary.test(name))
}
