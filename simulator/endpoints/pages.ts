import {object, string} from 'yup'

import {forScript, html, page} from '../pages/page'
import {isProvider, signInDialog} from '../pages/signInProvider'
import {changeableVehicle} from '../service/access'
import type {User} from '../service/data'
import {read} from '../service/input'
import {OWN_ADDRESS} from '../service/ownAddress'
import type {Family} from '../service/Service'
import {notFound, ServiceError} from '../service/ServiceError'
import {userOfToken} from '../service/sessions'
import {fullNameOf} from '../service/users'
import {bindDevice, findDevice} from './devices'

const FORMS: Record<string, {title: string; question: string}> = {
  feedback: {title: 'Send feedback', question: 'What should we know?'},
  'we-listen': {title: 'We listen', question: 'What could be better?'},
}

const TEXTS = {
  '/terms-of-service/': [
    'Terms of service',
    'Quorvel shows where your vehicles are and how they are driven. Use it for vehicles that you own or may follow.',
  ],
  '/privacy-policy/': [
    'Privacy policy',
    'Positions and trips belong to you. They are kept until you delete the trip, the vehicle or the account.',
  ],
  '/find-my-obd-port': [
    'Find your OBD port',
    'It sits under the dashboard on the driver’s side, most often above the pedals, and is as wide as a thumb.',
  ],
  '/pricing': [
    'Plans',
    'Every device comes with a month to try. After that, one plan covers all of it.',
  ],
} as const

/** Sends a message to the application around the page: to a web view on phones, to the parent window in
 * browsers. */
const POST_TO_APPLICATION = html`const post = message => {
  window.ReactNativeWebView?.postMessage(message)
  if (window.parent !== window) window.parent.postMessage(message, '*')
}`

const activationSchema = object({
  token: string().required(),
  imei: string().required(),
  vehicleId: string().required(),
}).required()

const feedbackSchema = object({token: string().defined(), text: string().defined()}).required()

/** The web pages that the application opens. The token comes with the address. */
export const pages: Family = ({open}, service) => {
  const userOf = (token: string | undefined): User => {
    const user = userOfToken(service, token)
    if (!user) throw new ServiceError(401, {message: 'Please sign in again'})
    return user
  }
  const refuse = (message: string) => page('This does not work', html`<p>${message}</p>`, 403)

  for (const [path, [title, text]] of Object.entries(TEXTS)) {
    open(`GET ${path}`, () => page(title, html`<p>${text}</p>`))
  }

  open('GET /service-news', () => {
    const news = service.data.notices.map(
      ({subject, updates}) =>
        html`<h2>${subject ?? 'News'}</h2>${updates.map(({content}) => html`<p>${content}</p>`).reverse()}`,
    )
    return page(
      'How the service is doing',
      news.length > 0 ? html`${news}` : html`<p>All is well.</p>`,
    )
  })

  open('GET /account', ({query}) => {
    const user = userOfToken(service, query.text('t'))
    if (query.has('t') && !user) return refuse('Please sign in again in the application.')
    if (!user) return page('Your account', html`<p>Sign in with the application to see it.</p>`)
    const devices = user.account.vehicles.flatMap(({vehicleId}) => {
      const vehicle = service.data.vehicles.get(vehicleId)
      const isOwn = vehicle?.primaryUser.userId === user._id && vehicle.imei
      return isOwn ? [vehicle.nickName ?? vehicle.model?.name ?? 'Vehicle'] : []
    })
    const payment = html`<p>The last payment did not go through. Check your card, then try again.</p>
<button class="main">Pay again</button><p role="status"></p>
<script>
const button = document.querySelector('button')
button.onclick = async () => {
  button.disabled = true
  const answer = await fetch('/account/payment', {method: 'POST', body: JSON.stringify({token: ${forScript(query.text('t'))}})})
  document.querySelector('[role=status]').textContent = answer.ok ? 'Thank you, the payment went through.' : 'Please try again later.'
}
</script>`
    const isFailure = query.has('payment-failure')
    return page(
      isFailure ? 'Update your payment' : 'Your account',
      html`${isFailure ? payment : ''}
<dl><dt>Name</dt><dd>${fullNameOf(user)}</dd><dt>E-mail</dt><dd>${user.email}</dd><dt>Subscriptions</dt><dd>${devices.join(', ') || 'none'}</dd></dl>`,
    )
  })

  open('POST /account/payment', ({body}) => {
    const user = userOf(read(object({token: string().required()}).required(), body).token)
    for (const {_id, userId, channel, meta} of service.data.messages.values()) {
      const isSettled = userId === user._id && channel === 'banner' && meta.nextPaymentAttempt
      if (isSettled) service.data.messages.delete(_id)
    }
    service.realtime.toUser(user._id, 'fetchMessages')
  })

  open('GET /activate', ({query}) => {
    const token = query.text('t') ?? ''
    if (!userOfToken(service, token)) return refuse('Please sign in again in the application.')
    const imei = query.text('imei') ?? ''
    const order = {token, imei, vehicleId: query.text('vehicle-id') ?? ''}
    return page(
      'Activate your device',
      html`<p>The device needs a subscription before it can report.</p>
<dl><dt>Device</dt><dd>${imei}</dd><dt>Plan</dt><dd>Monthly, first month free</dd></dl>
<button class="main">Start subscription</button><p role="status"></p>
<script>
const button = document.querySelector('button')
button.onclick = async () => {
  button.disabled = true
  const answer = await fetch('/activate', {method: 'POST', body: JSON.stringify(${forScript(order)})})
  const {message} = await answer.json()
  document.querySelector('[role=status]').textContent = answer.ok ? 'Done. You can return to the application.' : message
  button.disabled = answer.ok
}
</script>`,
    )
  })

  open('POST /activate', ({body}) => {
    const {token, imei, vehicleId} = read(activationSchema, body)
    const user = userOf(token)
    const vehicle = changeableVehicle(service, {user, parameters: {vehicleId}})
    const device = findDevice(service, user, imei)
    device.needsSubscription = false
    bindDevice(service, device, vehicle)
    return {imei: device.imei}
  })

  open('GET /forms/:form', ({parameters, query}) => {
    const form = FORMS[parameters.form]
    if (!form) throw notFound('No such form')
    return page(
      form.title,
      html`<label for="text">${form.question}</label><textarea id="text"></textarea>
<button class="main">Send</button>
<script>
${POST_TO_APPLICATION}
document.querySelector('button').onclick = async () => {
  const body = JSON.stringify({token: ${forScript(query.text('t') ?? '')}, text: document.querySelector('textarea').value})
  await fetch(location.pathname, {method: 'POST', body})
  post('dismissModal')
}
post('loadEnd')
</script>`,
    )
  })

  open('POST /forms/:form', ({parameters, body}) => {
    const {token, text} = read(feedbackSchema, body)
    const userId = userOfToken(service, token)?._id ?? null
    service.data.feedback.push({userId, form: parameters.form, text})
  })

  open('GET /sign-in-provider', ({query}) => {
    const provider = query.text('provider')
    if (!isProvider(provider)) throw notFound('No such provider')
    return signInDialog(service, provider, query.text('origin') ?? OWN_ADDRESS)
  })
}
