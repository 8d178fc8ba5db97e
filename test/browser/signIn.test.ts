/*
 * Plays the ways into and out of an account against the simulated service: registration, password,
 * other providers, biometrics, mailed links and several tabs. The tests act through the visible
 * page and recognise a screen by its test id. Where the order of events matters, holdBack delays
 * an answer until the function it gave is called, and control changes how the service behaves.
 * What the service received is read from its journal and its list of mails.
 */
import type {Page} from 'playwright-core'

import {PEOPLE} from '../../simulator/seed/people'
import {vehicleId} from '../../simulator/seed/vehicles'
import {address, control, journal, open, useApplication, type Visit} from './application'
import {holdBack} from './holdBack'
import {leave} from './returnTo'
import {eventually} from './waiting'

useApplication()

const {morgan, noor} = PEOPLE

/**
 * The exact match also minds capitals: "Sign in" leads from the registration to the form, "Sign
 * In" sends it, and "Sign in with Biometrics" is a third button.
 */
const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true})
const email = (page: Page) => page.getByRole('textbox', {name: 'Enter email address'})
/**
 * Without the exact match, "Password" would also find "New Password" and "Create Password".
 */
const password = (page: Page, placeholder = 'Password') =>
  page.getByPlaceholder(placeholder, {exact: true})
const reached = (page: Page, screen: string) => page.getByTestId(screen).waitFor()
/**
 * Tries again until it fits, since the field may be filled a little after it appears.
 */
const remembersEmail = (page: Page, address: string) =>
  eventually(async () => {
    expect(await email(page).inputValue()).toBe(address)
  })

/** Nobody has signed in on a fresh phone: it starts with the registration. */
async function openSignIn(visit?: Visit) {
  const page = await open(visit)
  await button(page, 'Sign in').click()
  return page
}

/**
 * Takes a whole person, so a test can pass a copy with another password to try a wrong or a
 * changed one.
 */
async function signIn(page: Page, person: typeof morgan | typeof noor) {
  await email(page).fill(person.identity.email)
  await password(page).fill(person.password)
  await button(page, 'Sign In').click()
}

async function answerAlert(page: Page, title: string, answer = 'OK') {
  await page.getByRole('heading', {name: title, exact: true}).waitFor()
  await button(page, answer).click()
}

test('somebody who was invited registers, signs out and signs in again', async () => {
  // The address belongs to an existing account, so the first complete attempt is refused.
  // URLSearchParams also encodes the plus of the phone number, which would otherwise be read as a
  // space.
  const invited = {email: noor.identity.email, phone: '+13125550199', invitationShortId: 'abc'}
  const page = await open({href: `/invitation?${new URLSearchParams(invited)}`})
  await button(page, 'Create Account').click()
  await page.getByText('First name is required.').waitFor()

  await page.getByRole('textbox', {name: 'Enter First Name'}).fill('Kim')
  await page.getByRole('textbox', {name: 'Enter Last Name'}).fill('Doe')
  // The spaces around it are deliberate: the sign-in further down uses the password without them
  // and has to succeed.
  await password(page, 'Create Password').fill(' kims-password ')
  await button(page, 'Create Account').click()
  await answerAlert(page, 'Account already exists')

  await email(page).fill('kim@quorvel.example')
  await button(page, 'Create Account').click()
  await reached(page, 'NoVehiclesScreen')
  // Takes the last request, since the refused attempt may have posted to the same path.
  const registration = (await journal()).findLast(
    ({method, path}) => method === 'POST' && path === '/useraccounts',
  )
  // Neither value was typed in this test, so both must have come from the link.
  expect(registration?.body).toMatchObject({phoneNumber: invited.phone, invitationShortId: 'abc'})
  await page.reload()
  await reached(page, 'NoVehiclesScreen')

  await button(page, 'Log Out').click()
  await remembersEmail(page, 'kim@quorvel.example')
  await password(page).fill('kims-password')
  await button(page, 'Sign In').click()
  await reached(page, 'NoVehiclesScreen')
})

test('the registration does not wait for the formats of phone numbers', async () => {
  const page = await open()
  const letGo = await holdBack(page, '**/__shared*.js')
  // Waiting for the load event, as a reload does by default, could take until the held script
  // arrives.
  await page.reload({waitUntil: 'commit'})
  const number = page.getByPlaceholder('Mobile Number')
  await number.fill('3125550123')
  expect(await number.inputValue()).toBe('3125550123')
  letGo()
  // Once the formats are there, the number that was already typed is formatted too, not lost.
  await eventually(async () => expect(await number.inputValue()).toBe('+1 312-555-0123'))
})

test('the right password leads to the vehicles, after a wrong one to an alert', async () => {
  const page = await openSignIn()
  await signIn(page, {...morgan, password: 'wrong'})
  await answerAlert(page, 'Sign In Unsuccessful')
  // The alert leaves the wrong password in the field, where it can be corrected.
  expect(await password(page).inputValue()).toBe('wrong')

  await password(page).fill(morgan.password)
  await password(page).press('Enter')
  await page.getByTestId('AuthenticationScreen').waitFor({state: 'detached'})
  await reached(page, 'VehiclesScreen')
})

test('an account without vehicles stays signed in until its user logs out', async () => {
  const page = await openSignIn()
  await signIn(page, noor)
  await reached(page, 'NoVehiclesScreen')

  await page.reload()
  await reached(page, 'NoVehiclesScreen')
  // The sign-in screen lies below, and would end the session if it counted as visible.
  await page.getByText('Or continue with').waitFor({state: 'attached'})
  // Shows whether the screen below has ended the session after all: without one, this start would
  // not lead back to the vehicles screen.
  await page.reload()
  await reached(page, 'NoVehiclesScreen')

  await button(page, 'Log Out').click()
  await button(page, 'Sign In').waitFor()
  // The sign-out has to outlast a new start as well, so no session may be left in the storage.
  await page.reload()
  await button(page, 'Sign In').waitFor()
})

// Each row names a person whose account the service knows and the screen that person reaches. Only
// Apple asks for iOS; the others run on the default system.
describe.each<{provider: string; os?: 'ios'; known: string; leadsTo: string}>([
  {provider: 'Google', known: 'Lena Vogt', leadsTo: 'VehiclesScreen'},
  {provider: 'Facebook', known: 'Frida Lund', leadsTo: 'NoVehiclesScreen'},
  {provider: 'Apple', os: 'ios', known: 'Ari Cohen', leadsTo: 'NoVehiclesScreen'},
])('with $provider', ({provider, os, known, leadsTo}) => {
  async function choose(page: Page, choice: string) {
    // Listens before the click, because a popup that opens at once would otherwise be missed.
    const opening = page.waitForEvent('popup')
    await button(page, `Continue with ${provider}`).click()
    const dialog = await opening
    await page.getByLabel('Loading', {exact: true}).waitFor()
    const press = dialog.getByRole('button', {name: choice}).click()
    // It may be gone before the click is reported as done.
    await Promise.all([dialog.waitForEvent('close'), press.catch(() => {})])
  }

  test('somebody with an account signs in, also after having changed their mind', async () => {
    const page = await open({os})
    // A cancelled dialog only ends the loading, while a failed one brings an alert. After both,
    // the same button must work again.
    await choose(page, 'Cancel')
    await page.getByLabel('Loading', {exact: true}).waitFor({state: 'detached'})
    await choose(page, 'Fail')
    await answerAlert(page, 'Sign In Unsuccessful')

    await choose(page, known)
    await reached(page, leadsTo)
  })

  test('somebody without an account gets one', async () => {
    const page = await open({os})
    await choose(page, 'Robin Park')
    await reached(page, 'CreateAccountWithOAuthAuthenticationScreen')
    const mobileNumber = page.getByRole('textbox', {name: 'Mobile Number'})
    // Six digits are too few for a number, so the form has to refuse them.
    await mobileNumber.fill('312 555')
    await button(page, 'Create Account').click()
    await page.getByText('Mobile number must be valid.').waitFor()

    await page.keyboard.press('Escape')
    // Compares only the first digits, so the field is free to format the rest.
    expect(await mobileNumber.inputValue()).toContain('312')
    await mobileNumber.fill('3125550199')
    // Keeps the answer away until the user has tried to go back. The account must still be reached
    // afterwards, so going back may not abandon a registration that is under way.
    const letGo = await holdBack(page, '**/federated-auth-passed*')
    await button(page, 'Create Account').click()
    // Back on the sign-in screen, the answer would sign in somebody who does not see it.
    await page.getByLabel('Loading', {exact: true}).waitFor()
    await page.goBack()
    letGo()
    await reached(page, 'NoVehiclesScreen')
  })
})

test("signs in with the phone's sensor until the service refuses its key", async () => {
  const page = await openSignIn()
  // Chosen before the sign-in, but only completed after it, when the application offers to enable
  // the sensor and asks for a confirmation.
  await page.getByRole('button', {name: 'Set up Biometrics'}).click()
  await signIn(page, noor)
  await button(page, 'Enable').click()
  await answerAlert(page, 'Confirm your biometrics', 'Confirm')
  await reached(page, 'NoVehiclesScreen')

  await button(page, 'Log Out').click()
  await button(page, 'Sign in with Biometrics').click()
  // No password is entered this time: the confirmation alone has to lead to the account.
  await answerAlert(page, 'Sign in to Quorvel', 'Confirm')
  await reached(page, 'NoVehiclesScreen')

  await button(page, 'Log Out').click()
  await button(page, 'Sign in with Biometrics').waitFor()
  // The service forgets all keys.
  await control('reset', {})
  // A start without a session asks by itself.
  await page.reload()
  await answerAlert(page, 'Sign in to Quorvel', 'Confirm')
  await answerAlert(page, "Couldn't use Biometrics")
  // A refused key is of no more use, so the button has to go and the password remains.
  await button(page, 'Sign in with Biometrics').waitFor({state: 'detached'})
})

test('a mailed link lets somebody who has forgotten the password set another', async () => {
  const page = await openSignIn()
  // The address is typed only here. The form that sends the mail has to take it over.
  await email(page).fill(morgan.identity.email)
  await button(page, 'Reset Password').click()
  await button(page, 'Send Email').click()
  await page.getByText('Your password reset email is').waitFor()

  const [mail] = await mails()
  await page.goto(address(mail!.link))
  await page.getByText(morgan.identity.email).waitFor()
  await button(page, 'Save Password').click()
  // Waits for the second of these messages, so both empty fields must complain.
  await page.getByText('Required.').nth(1).waitFor()
  // Seven characters, one too few. The other field stays empty and keeps its own message.
  await password(page, 'New Password').fill('seven77')
  await button(page, 'Save Password').click()
  await page.getByText('Must be at least 8 characters.').waitFor()
  // Such a wait fails when several elements match, so this also proves that the first field no
  // longer says it.
  await page.getByText('Required.').waitFor()

  await password(page, 'New Password').fill('another-password')
  await password(page, 'Re-type password').fill('another-password')
  await button(page, 'Save Password').click()
  await button(page, "Let's Sign In").click()

  // The address comes from the link, and the sign-in form has to show it without any typing.
  await remembersEmail(page, morgan.identity.email)
  await signIn(page, {...morgan, password: 'another-password'})
  await page.getByTestId('AuthenticationScreen').waitFor({state: 'detached'})
})

test('a link to a vehicle leads there once its user has signed in', async () => {
  // Without a session the link cannot be followed yet, so its target has to be kept through the
  // sign-in.
  const page = await openSignIn({href: `/${vehicleId('commuter')}/battery`})
  await signIn(page, morgan)
  await reached(page, 'BatteryStatusScreen')
})

// The first entry of a row only completes the title. The second decides whether the screen is
// closed while the answer is held back.
test.each([
  ['', false],
  [', also when its screen was closed before the answer', true],
])('a link that was used before leads to a new one%s', async (_when, isClosed) => {
  const page = await open({href: '/password-new?token=used'})
  const letGo = await holdBack(page, '**/resetpassword/*')
  await password(page, 'New Password').fill('another-password')
  await password(page, 'Re-type password').fill('another-password')
  await button(page, 'Save Password').click()
  if (isClosed) {
    // Screens lie above one another and each may have such a button; the last in the document is
    // taken.
    await button(page, 'Close').last().click()
    await page.getByTestId('ResetPasswordScreen').waitFor({state: 'detached'})
  }
  letGo()
  await answerAlert(page, 'This link is no longer valid', 'Get New Link')
  await button(page, 'Send Email').click()
  // This link does not tell whose it is, so the address is empty and has to be asked for.
  await page.getByText('Email is required.').waitFor()
  await email(page).last().fill('kim@')
  await button(page, 'Send Email').click()
  await page.getByText('Email must be valid.').waitFor()
  // Neither the empty nor the malformed address may have made the service send anything.
  expect(await mails()).toEqual([])
})

test('a link that does not tell whose it is leaves the remembered address alone', async () => {
  const page = await openSignIn()
  await signIn(page, noor)
  await reached(page, 'NoVehiclesScreen')

  // Has the service accept the new password with an empty answer, which names no address that
  // could replace the remembered one.
  await control('rule', {path: '/useraccounts/resetpassword/*', status: 200, body: {}})
  await button(page, 'Log Out').click()
  await remembersEmail(page, noor.identity.email)
  await page.goto(address('/password-new?token=opaque'))
  await password(page, 'New Password').fill('another-password')
  await password(page, 'Re-type password').fill('another-password')
  await button(page, 'Save Password').click()
  await button(page, "Let's Sign In").waitFor()
  // The form for the new password has served.
  await page.goBack()
  await page.getByText('Or continue with').waitFor()
  await remembersEmail(page, noor.identity.email)
})

test('tells the service what has failed, but no password and no token', async () => {
  const refuse = (path: string) => control('rule', {path, status: 500})
  await refuse('/authentications/local-user-login')
  await refuse('/useraccounts/resetpassword/*')

  const page = await openSignIn()
  await signIn(page, morgan)
  await answerAlert(page, 'Sign In Unsuccessful')
  // Waits for the first report before causing the second failure, so that each failure accounts
  // for one report.
  await findReports(1)

  await page.goto(address('/password-new?token=the-token'))
  // Uses the same password as the failed sign-in, so a single search covers both reports.
  await password(page, 'New Password').fill(morgan.password)
  await password(page, 'Re-type password').fill(morgan.password)
  await button(page, 'Save Password').click()
  await answerAlert(page, 'Unable to reset password')

  const text = JSON.stringify(await findReports(2))
  expect(text).not.toContain(morgan.password)
  expect(text).not.toContain('the-token')
})

/**
 * Reports arrive some time after the alert, so the journal is read again until it holds exactly
 * this many, and those are returned.
 */
const findReports = (count: number) =>
  eventually(async () => {
    const reports = (await journal()).filter(({path}) => path === '/log')
    expect(reports).toHaveLength(count)
    return reports
  })

async function mails() {
  const answer = await fetch(address('/sim/mails'))
  return (await answer.json()) as {to: string; link: string}[]
}

test('signing out, and in as somebody else, reaches every tab', async () => {
  const first = await open({as: 'noor'})
  await reached(first, 'NoVehiclesScreen')
  // A page of the same context shares its storage, so this tab starts with the session of the
  // first.
  const second = await first.context().newPage()
  // Listens before the page is opened, or the response could have passed already.
  const authorized = second.waitForResponse('**/user-authorization*')
  await second.goto(address('/'))
  await authorized
  await reached(second, 'NoVehiclesScreen')
  // Makes the second tab store its session now, and not after the sign-out.
  await leave(second)
  await eventually(async () => {
    const kept = await second.evaluate(() => localStorage.getItem('authorization'))
    expect(kept).toContain('"isAuthorizing":false')
  })

  await button(first, 'Log Out').click()
  await email(second).waitFor()
  // The second tab gets no input at all. It has to show the vehicles of the new user because of
  // what the first one stored.
  await signIn(first, morgan)
  await button(second, 'Blue Comet').first().waitFor()
})

test('a sign-out holds when another tab renews its session in the same moment', async () => {
  const page = await open({as: 'noor'})
  await reached(page, 'NoVehiclesScreen')
  // Lets this tab notice the sign-out while its own session is stored.
  await page.evaluate(() => {
    const newValue = JSON.stringify({version: -1, fields: {data: null}})
    dispatchEvent(new StorageEvent('storage', {key: 'authorization', newValue}))
  })
  await email(page).waitFor()
})
