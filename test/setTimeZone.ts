import {runInThisContext} from 'node:vm'

/** Sets the time zone of the machine, or undoes that. Tests only get a copy of the environment, but the zone is read
 * from the process. */
export const setTimeZone = (zone?: string) =>
  runInThisContext(zone ? `process.env.TZ = '${zone}'` : 'delete process.env.TZ')
