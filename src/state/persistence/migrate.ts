/** The version of what was stored before versions were counted. */
export const FIRST_VERSION = -1

export interface StoredSlice {
  version: number
  fields: object
}

type Migration = {migrate(fields: object): object | Promise<object>}['migrate']

/** By the version that each leads to. The one of the first version is of another kind: it runs when
 * nothing is stored yet, to bring over what an earlier application left on the phone. */
export type Migrations = Readonly<Record<number, Migration>>

/** Brings what was stored to the present layout. Null when there is nothing to restore. */
export async function migrate(
  stored: StoredSlice | null,
  version: number,
  migrations: Migrations = {},
): Promise<object | null> {
  const initial = migrations[FIRST_VERSION]
  const from = stored?.version ?? FIRST_VERSION
  let fields = stored ? stored.fields : ((await initial?.({})) ?? null)
  if (!fields) return null

  // Integer keys, the negative one included, are not listed in the order of their numbers.
  const steps = Object.keys(migrations)
    .map(Number)
    .filter(step => from < step && step <= version)
    .sort((a, b) => a - b)
  for (const step of steps) fields = await migrations[step]!(fields)
  return fields
}
