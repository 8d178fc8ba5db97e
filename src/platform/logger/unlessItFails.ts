import {Logger} from './Logger'

/** Asks a service of the phone that the application can do without: a failure is reported, and the
 * answer is null. Thrown in a background task it would start the application again, for ever if the
 * service is asked at every start. */
export async function unlessItFails<Answer>(ask: () => Promise<Answer>): Promise<Answer | null> {
  try {
    return await ask()
  } catch (failure) {
    Logger.error(failure)
    return null
  }
}
