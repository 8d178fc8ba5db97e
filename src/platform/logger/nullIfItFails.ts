import {Logger} from './Logger'

/** Calls a service of the phone that the application can do without: a failure is logged, and the result is
 * null. Thrown in a background task, it would restart the application, again and again if the service is called
 * at every start. */
export async function nullIfItFails<Answer>(ask: () => Promise<Answer>): Promise<Answer | null> {
  try {
    return await ask()
  } catch (failure) {
    Logger.error(failure)
    return null
  }
}
