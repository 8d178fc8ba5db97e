import {boolean, number, object, string} from 'yup'

import {type createGaps, gapsSchema} from '../service/gaps'
import {read} from '../service/input'
import type {createJournal} from '../service/journal'
import type {createOtherForms} from '../service/otherForms'
import {type createRules, ruleSchema} from '../service/rules'
import type {Service} from '../service/Service'
import {expireTokens} from '../service/sessions'
import type {Control} from './controls'
import {findUser} from './subjects'

const resetSchema = object({seed: number().integer(), isLively: boolean()})
const sessionSchema = object({
  user: string(),
  expire: boolean(),
  renew: boolean(),
  changeChecksum: boolean(),
  dateShiftMs: number(),
}).required()
const formsSchema = object({areUsed: boolean().required()}).required()
const socketSchema = object({
  drop: boolean(),
  refuse: boolean(),
  topic: string(),
  text: string().defined().optional(),
}).required()

export type Instruments = {
  journal: ReturnType<typeof createJournal>
  gaps: ReturnType<typeof createGaps>
  otherForms: ReturnType<typeof createOtherForms>
  rules: ReturnType<typeof createRules>
  reset(start: {seed?: number; isLively?: boolean}): void
}

/** Controls for the calls that the service receives, and for its connections. */
export function addCallControls(
  control: Control,
  service: Service,
  {gaps, journal, otherForms, rules, reset}: Instruments,
) {
  control(
    'POST /sim/reset',
    '{seed?, isLively?: whether users hear of drives, as after npm start}: all data as at the start; drops rules and journal',
    ({body}) => reset(read(resetSchema, body ?? {})),
  )

  control(
    'POST /sim/rule',
    '{method?, path, delay?, status?, body?, headers?, cut?, lost?, times?}: for calls and batch items; * stands for any text, later rules win; "cut" ends the connection before the call is carried out, "lost" after it',
    ({body}) => rules.add(read(ruleSchema.required(), body)),
  )

  control('DELETE /sim/rule', 'drops all rules; calls that they delay go on at once', () =>
    rules.clear(),
  )

  control(
    'POST /sim/gaps',
    '{as?: nothing, null or empty, fields}: what every answer lacks from now on; fields as GET /sim/gaps lists them, * stands for any text',
    ({body}) => gaps.set(read(gapsSchema, body)),
  )

  control('GET /sim/gaps', 'the fields that were sent since this was last asked', () => gaps.list())

  control(
    'POST /sim/other-forms',
    '{areUsed}: whether answers come in the other forms that a service may give them, such as a place as [latitude, longitude]',
    ({body}) => otherForms.use(read(formsSchema, body).areUsed),
  )

  control('GET /sim/journal', 'every call received', () => journal.entries())

  control('DELETE /sim/journal', 'empties it', () => journal.clear())

  control(
    'POST /sim/session',
    '{user, expire?, renew?, changeChecksum?, dateShiftMs?}',
    ({body}) => {
      const {user: name, expire, renew, changeChecksum, dateShiftMs} = read(sessionSchema, body)
      if (dateShiftMs !== undefined) service.dateShift = dateShiftMs
      if (name === undefined) return
      const user = findUser(service, name)
      if (expire) expireTokens(user)
      if (changeChecksum) user.session.generation += 1
      if (renew) user.session.renewSoon = true
    },
  )

  control('POST /sim/socket', '{drop?, refuse?, topic?, text?}', ({body}) => {
    const {drop, refuse, topic, text} = read(socketSchema, body)
    if (refuse !== undefined) service.realtime.refuse(refuse)
    if (drop) service.realtime.drop()
    if (topic !== undefined) service.realtime.sendText(topic, text ?? '')
  })

  control('GET /sim/mails', 'reset links and invitations', () => service.data.mails)
}
