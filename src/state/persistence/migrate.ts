/** The version of data that was stored before there were versions. */
export const FIRST_VERSION = -1

export interface StoredSlice {
  version: number
  fields: object
}

type Migration = {migrate(fields: object): object | Promise<object>}['migrate']

/** By the version to which each leads. The migration to the first version is special: it runs when nothing is
 * stored yet, and adopts data of the previous generation of the application. */
export type Migrations = Readonly<Record<number, Migration>>

/** Converts stored data to the current layout. Null if there is nothing to restore. */
export async function migrate(
  stored: StoredSlice | null,
  version: number,
  migrations: Migrations = {},
): Promise<object | null> {
  const initial = migrations[FIRST_VERSION]
  const from = stored?.version ?? FIRST_VERSION
  let fields = stored ? stored.fields : ((await initial?.({})) ?? null)
  if (!fields) return null

  // JavaScript does not list negative integer keys in numerical order.
  const steps = Object.keys(migrations)
    .map(Number)
    .filter(step => from < step && step <= version)
    .sort((a, b) => a - b)
  for (const step of steps) fields = await migrations[step]!(fields)
  return fields
}
