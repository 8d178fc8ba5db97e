import type {RunningService} from '../../simulator/service/startService'

const RULES = [
  {path: '*', status: 500},
  // It still gives a sign of life.
  {path: '*ping*', delay: 0},
]

/** Runs what needs answers. From then on, the service answers with errors. */
export async function failAfter<Result>(
  {port}: RunningService,
  act: () => Promise<Result>,
): Promise<Result> {
  const tell = (method: string, rule?: object) =>
    fetch(`http://localhost:${port}/sim/rule`, {
      method,
      headers: {'content-type': 'application/json'},
      body: rule && JSON.stringify(rule),
    })
  await tell('DELETE')
  const result = await act()
  for (const rule of RULES) await tell('POST', rule)
  return result
}
