/*
 * Follows notifications in the browser from their arrival to their removal: as push messages, as
 * banners and notices, and as rows in the tabs of a list. A test prepares the simulated service
 * with `control`, acts on the page through `row`, `tab`, `press` and `choose`, and reads the
 * journal through `changes` or `isAnswered`. Several tests use `holdBack` to delay an answer, so
 * that they can see what the application shows before the service has replied. Where an absence is
 * checked, the test first waits for an event after which the thing would have been visible.
 */
import type {Page} from 'playwright-core'

import {PEOPLE} from '../../simulator/seed/people'
import {vehicleId} from '../../simulator/seed/vehicles'
import {namedId} from '../../simulator/service/random'
import {answerAlert} from './answerAlert'
import {
  address,
  control,
  dropRules,
  journal,
  open,
  pressAsServiceRecovers,
  serviceBehind,
  useApplication,
} from './application'
import {holdBack} from './holdBack'
import {openMenu, openVehicleMenu} from './menu'
import {canReceive, countReached} from './pushMessages'
import {returnTo} from './returnTo'
import {eventually, restingPlace} from './waiting'

useApplication()

const user = 'morgan@quorvel.example'
const car = vehicleId('commuter')

/** The changes of messages that the service has received, once there are that many. */
const changes = (count: number) =>
  eventually(async () => {
    // A call counts only once it has a status, so one that still waits for its answer is left out.
    const told = (await journal()).filter(
      ({method, path, status}) => method !== 'GET' && path.startsWith('/messages/') && status,
    )
    // More calls than wanted are accepted here. Tests that allow no further one check the length
    // themselves.
    expect(told.length).toBeGreaterThanOrEqual(count)
    return told
  })

/** Resolves when the service has answered such a call with the wanted status. */
const isAnswered = (call: string, wanted: number) =>
  eventually(async () => {
    // One answer with the wanted status is enough, so an earlier failure of the same call does no
    // harm.
    const answers = (await journal()).filter(({path}) => path.endsWith(call))
    expect(answers.map(({status}) => status)).toContain(wanted)
  })

/** From then on, the test controls the time. */
async function stopClock(page: Page) {
  // After `install` the clock still runs. It can only be paused at a time that has not passed yet,
  // so the target lies a second ahead of the page's own time and is worked out anew for each
  // attempt.
  await page.clock.install()
  // A busy machine may need longer than that to say so.
  await eventually(async () => page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000))
}

/** Scrolls from the top through hundreds of rows as fast as possible, and returns in how many frames a row was
 * missing. The end of the list does not count, because older rows are still loading there. */
const SCROLL = `new Promise(resolve => {
  const isRow = y => document.elementFromPoint(200, y)?.closest('[role=button]')
  const isFull = () => [150, 350, 550, 750].every(isRow)
  let list = isRow(400)
  while (list.scrollHeight <= list.clientHeight) list = list.parentElement
  const isDone = () => list.textContent.includes('Notification 600One')
  let blankFrames = 0
  const look = () => {
    const isAtEnd = list.scrollTop + list.clientHeight > list.scrollHeight - 100
    if (!isAtEnd && !isFull()) blankFrames += 1
    if (isDone()) return resolve(blankFrames)
    list.scrollTop += 200
    requestAnimationFrame(look)
  }
  const begin = () => (isFull() && !isDone() ? look() : requestAnimationFrame(begin))
  list.scrollTop = 0
  begin()
})`

/**
 * Waits for a row, so that the list is there when a test goes on. Tests that add hundreds of
 * messages name the newest one, since it is the one at the top.
 */
async function openNotifications(awaited = 'Impact detected') {
  const page = await open({as: 'morgan'})
  await page.getByRole('button', {name: 'Notifications'}).first().click()
  await row(page, awaited).waitFor()
  return page
}

/** A row of the open tab: the others cannot be reached. */
const row = (page: Page, name: string) =>
  page.getByRole('button', {name}).and(page.locator(':not([inert] *)'))
/**
 * Part of the label is enough: 'Drive' also finds a tab labelled 'Drive, 12 new'.
 */
const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', {name})
/**
 * The name has to match exactly, because 'Pin' is also part of 'Unpin', and 'Clear' of 'Clear
 * All'. Playwright refuses to click when several elements match.
 */
const press = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).click()

/** Through the sheet that a press opens. */
async function choose(page: Page, notification: string, action: string) {
  await row(page, notification).click()
  await press(page, action)
  // 'Multi-select' belongs to the sheet. While that is still closing, it could catch the next
  // press.
  await page.getByText('Multi-select').waitFor({state: 'detached'})
}

describe('a push message', () => {
  const message = {
    title: 'Battery low',
    body: '11.6 volts',
    href: `/${car}/battery`,
    vehicleId: car,
  }

  test('is offered to a busy user, who can follow it', async () => {
    await control('banner', {
      user,
      message: {title: 'Payment failed', body: 'Please check your card', href: '/payment-failure'},
    })
    const page = await open({as: 'morgan'})
    // The phone has to be registered before the push is sent, or there would be nowhere to deliver
    // it.
    await canReceive()
    const {_id} = (await control('push', {user, message})) as {_id: string}
    await page.getByText(message.body).waitFor()
    await page.getByText('Show', {exact: true}).click()
    await page.getByTestId('BatteryStatusScreen').waitFor()
    // The body is the list of viewed ids. It holds the push message alone, so the banner that is
    // still waiting has not been marked.
    expect((await changes(1))[0]!.body).toEqual([_id])
    // The screens were rebuilt, and the waiting banner has been shown again.
    await page.getByText('Please check your card').waitFor()
  })

  test('waits for whoever types, and takes none of the keys', async () => {
    const page = await open({as: 'morgan'})
    // The application asks for messages only on the map.
    await canReceive()
    await openVehicleMenu(page)
    await press(page, 'Vehicle Details')
    await page.getByRole('button', {name: 'Edit', exact: true}).first().click()
    const name = page.getByRole('dialog').getByRole('textbox').first()
    await name.fill('Red')
    // With the clock stopped, the last key stays recent however slow the machine is, and the
    // message has to keep waiting.
    await stopClock(page)
    await page.keyboard.type(' ')
    // The application asks for this count when the push arrives. Only after that answer does the
    // missing text prove that the message is being held back, and not merely late.
    const counted = page.waitForResponse('**/unviewed-count*')
    await control('push', {user, message})
    await (await counted).finished()
    await page.keyboard.type('Comet')
    expect(await name.inputValue()).toMatch(/^Red\sComet$/)
    expect(await page.getByText(message.body).count()).toBe(0)

    await page.clock.resume()
    await page.getByText(message.body).waitFor()
    // The space comes just after the message has appeared. It must neither press a button of the
    // alert nor reach the field, so the alert can still be answered and the name has no space at
    // its end.
    await page.keyboard.type(' ')
    await answerAlert(page, message.body, 'Cancel')
    expect(await name.inputValue()).toMatch(/^Red\sComet$/)
  })

  test('that is opened leads on, and its banner has served its purpose', async () => {
    // Banner and push lead to different screens and have different ids. What connects them is the
    // event 'E', found in the banner's `meta` and in the address of the push.
    const {_id: bannerId} = (await control('banner', {
      user,
      message: {
        title: 'Impact',
        body: 'Is everyone all right?',
        href: `/${car}/drive/trip-incident?eventId=E`,
      },
      meta: {eventId: 'E'},
    })) as {_id: string}
    const page = await open({as: 'morgan'})
    await canReceive()
    await page.getByText('Is everyone all right?').waitFor()
    const href = `/${car}/care?eventId=E`
    const {_id} = (await control('push', {user, message: {...message, href}, opened: true})) as {
      _id: string
    }
    await page.getByTestId('CareScreen').waitFor()
    await page.getByText('Is everyone all right?').waitFor({state: 'detached'})
    const told = (await changes(2)).map(({body}) => body)
    // The two changes may arrive in either order. `arrayContaining` would accept further entries,
    // so the length is checked as well.
    expect(told).toHaveLength(2)
    expect(told).toEqual(expect.arrayContaining([[_id], [bannerId]]))
  })

  test('of the support team leads to the messenger', async () => {
    const page = await open({as: 'morgan'})
    await canReceive()
    // There is no address in this message, so `isSupport` alone has to decide where it leads.
    const answer = {title: 'Kim from Quorvel', body: 'Have you tried this?', isSupport: true}
    await control('push', {user, message: answer})
    await page.getByText('Show', {exact: true}).click()
    await page.getByText('your conversations with our support team').waitFor()
  })

  test('that started the application is marked viewed', async () => {
    const {_id} = (await control('push', {user, message})) as {_id: string}
    const data = {href: message.href, pennacoveMessageId: _id}
    const page = await open({as: 'morgan'})
    // The first visit has to be signed in completely before the address is opened anew. The second
    // start then gets the notification as JSON in the `push` parameter, as if it had been tapped
    // while the application was closed.
    await page.getByRole('button', {name: 'Blue Comet'}).first().waitFor()
    const notification = encodeURIComponent(JSON.stringify({messageId: _id, data}))
    await page.goto(address(`/?push=${notification}`))
    await page.getByTestId('BatteryStatusScreen').waitFor()
    expect((await changes(1)).map(({body}) => body)).toEqual([[_id]])
  })
})

test('after a sign-out that the service has not heard of, the phone receives nothing more', async () => {
  const page = await open({as: 'morgan'})
  await canReceive()
  // The service refuses to hear of the sign-out, so it still takes the phone for registered. The
  // phone itself has to make sure that nothing reaches it.
  await control('rule', {method: 'PUT', path: '/notifications/phoneregistration', status: 500})
  await openMenu(page)
  await press(page, 'Log Out')
  await answerAlert(page, 'Are you sure?', 'Log Out')
  await eventually(() => expect(countReached()).toBe(0))

  // Without this, the registration after the next sign-in would be refused too. The two buttons
  // pressed below differ only in a capital letter, which an exact name distinguishes.
  await dropRules()
  await press(page, 'Sign in')
  await page.getByRole('textbox', {name: 'Enter email address'}).fill(user)
  await page.getByPlaceholder('Password', {exact: true}).fill(PEOPLE.morgan.password)
  await press(page, 'Sign In')
  await canReceive()
})

describe('a change', () => {
  test('that is refused is taken back by itself, however fast others follow', async () => {
    await control('messages', {user, vehicleId: car, count: 1})
    const page = await openNotifications()
    // The id is looked up in the data of the service, so that the rule refuses the deletion of
    // this one message and lets the other pass.
    const {_id} = [...serviceBehind().data.messages.values()].find(
      ({content}) => content.title === 'Impact detected',
    )!
    await control('rule', {method: 'DELETE', path: `/messages/${_id}`, status: 500})
    // Both deletions are held, so both rows have to leave the list before any answer is there. The
    // refusal then brings back only its own row.
    const letGo = await holdBack(page, '**/messages/*')
    await choose(page, 'Impact detected', 'Clear')
    await choose(page, 'Notification 1', 'Clear')
    await row(page, 'Impact detected').waitFor({state: 'detached'})
    letGo()
    await answerAlert(page, 'Unable to delete alert', 'OK')
    await row(page, 'Impact detected').waitFor()
    expect(await row(page, 'Notification 1').count()).toBe(0)
    // Two calls in all: the refused deletion is not repeated by itself.
    expect(await changes(2)).toHaveLength(2)
  })

  test('waits for the one before it, also when the user has left', async () => {
    const page = await openNotifications()
    // Only the pinning is held back. The PATCH that unpins does not match this pattern and would
    // overtake it if the application did not keep the order itself.
    const letGo = await holdBack(page, '**/messages/mark-archived*')
    await choose(page, 'Impact detected', 'Pin')
    await row(page, 'Impact detected').waitFor({state: 'detached'})
    await tab(page, 'Pinned').click()
    await choose(page, 'Impact detected', 'Unpin')
    await page.goBack()
    letGo()
    const told = (await changes(2)).map(({method, path}) => `${method} ${path}`)
    expect(told).toEqual([
      'POST /messages/mark-archived',
      expect.stringContaining('PATCH /messages/'),
    ])
    // The last change wins: the notification is back in its first tab.
    await page.getByRole('button', {name: 'Notifications'}).first().click()
    await row(page, 'Impact detected').waitFor()
  })

  test('can be made to several notifications, and to all of a tab', async () => {
    await control('messages', {user, vehicleId: car, count: 1})
    const page = await openNotifications()
    await press(page, 'Edit')
    await row(page, 'Impact detected').click()
    await row(page, 'Notification 1').click()
    await page.getByText('2 Selected').waitFor()
    await press(page, 'Pin')
    await row(page, 'Impact detected').waitFor({state: 'detached'})
    await tab(page, 'Pinned').click()
    await row(page, 'Impact detected').waitFor()

    await tab(page, 'Care').click()
    // Only the first attempt to clear is refused. Its answer is held until the empty tab has been
    // seen, so the rows must go at once and return with the alert.
    await control('rule', {path: '*/messages/markDeleted', status: 500, times: 1})
    const letGo = await holdBack(page, '**/messages/markDeleted*')
    const clearAll = async () => {
      await press(page, 'Clear All')
      await page.getByText('Would you like to clear all Care Notifications?').waitFor()
      await press(page, 'Clear')
      await page.getByText('No Care Notifications').waitFor()
    }
    await clearAll()
    letGo()
    await answerAlert(page, 'Unable to clear all alerts', 'OK')
    await row(page, 'Oil change coming up').waitFor()
    await clearAll()
    // The page may be loaded again only after the service has accepted the change, since leaving
    // could break off the request. After that the list comes from the service, which shows that
    // the change was kept.
    await isAnswered('/markDeleted', 200)
    await page.reload()
    await tab(page, 'Care').click()
    await page.getByText('No Care Notifications').waitFor()
  })
})

test('what arrives while the user is asked is cleared with all others', async () => {
  const page = await openNotifications()
  await press(page, 'Clear All')
  await page.getByText('Would you like to clear all Drive Notifications?').waitFor()
  // The message arrives while the question is open, and `returnTo` makes the application fetch it.
  // The confirmation has to cover the list as it is then, not as it was when the question was
  // asked.
  await control('messages', {user, vehicleId: car, count: 1})
  await returnTo(page)
  await page.getByText('Notification 1', {exact: true}).waitFor()
  await press(page, 'Clear')
  await page.getByText('No Driving Notifications').waitFor()
})

test('on a small iPhone the name of the vehicle ends before the buttons beside it', async () => {
  const page = await open({as: 'morgan', os: 'ios'})
  await page.setViewportSize({width: 320, height: 568})
  await page.getByRole('button', {name: 'Notifications'}).first().click()
  const title = await restingPlace(page.getByRole('heading', {name: 'Blue Comet Notifications'}))
  const edit = await restingPlace(page.getByRole('button', {name: 'Edit'}))
  const back = await restingPlace(page.getByRole('button', {name: 'Back'}))
  expect(title.right).toBeLessThanOrEqual(edit.left)
  expect(title.left).toBeGreaterThanOrEqual(back.right)
})

test('a banner closes when the notification about the same event was opened, and stays when that failed', async () => {
  // The event's id goes into the address and into `meta`. The ids from `namedId` are those of the
  // seeded notifications, which ties each banner to a row of the list.
  const sendNotification = (eventId: string, body: string, href: string) =>
    control('banner', {
      user,
      message: {title: 'Please look', body, href: `${href}?eventId=${eventId}`},
      meta: {eventId},
    })
  const payment = 'Please check your card'
  const impact = 'Do you need help?'
  const page = await openNotifications()
  await tab(page, 'Vehicle').click()
  await sendNotification(namedId('payment failure'), payment, '/payment-failure')
  await page.getByText(payment).waitFor()
  await row(page, 'Payment failed').click()
  await press(page, 'View')
  // `count` does not wait, so the list has to be gone first. Otherwise the banner could be counted
  // before opening the notification had any effect on it.
  await page.getByTestId('AlertsScreen').waitFor({state: 'detached'})
  expect(await page.getByText(payment).count()).toBe(1)
  await press(page, 'Close')

  await sendNotification(namedId('impact'), impact, `/${car}/drive/trip-incident`)
  await page.getByText(impact).waitFor()
  await page.getByRole('button', {name: 'Notifications'}).first().click()
  await row(page, 'Impact detected').click()
  await press(page, 'View')
  await page.getByRole('heading', {name: 'Possible Impact'}).waitFor()
  await page.getByText(impact).waitFor({state: 'detached'})
})

test('new notifications stay marked until the user has seen them, in all places alike', async () => {
  const page = await openNotifications()
  // Reads the number from the label: 'Drive, 12 new' gives 12. A label without digits has no match
  // and gives 0.
  const count = async (name: string) =>
    Number((await tab(page, name).getAttribute('aria-label'))?.match(/\d+/) ?? 0)
  // There must be something new at first, or the zero expected later would prove nothing.
  await eventually(async () => expect(await count('Drive')).toBeGreaterThan(0))
  const vehicle = await count('Vehicle')
  await tab(page, 'Vehicle').click()
  // Leaving a tab is what takes its marks off: Drive falls to 0 when Vehicle opens, while Vehicle
  // keeps its number until Care is opened.
  await eventually(async () => expect(await count('Drive')).toBe(0))
  expect(await count('Vehicle')).toBe(vehicle)
  await tab(page, 'Care').click()
  await eventually(async () => expect(await count('Vehicle')).toBe(0))
  await page.goBack()
  await eventually(async () => expect(await page.title()).not.toMatch(/^\(\d+\)/))
  const card = page.getByRole('button', {name: 'Notifications'}).first()
  await card.getByRole('img', {name: 'new'}).waitFor({state: 'detached'})
})

test('new notifications stay marked while their tab is open, whatever else the user opens meanwhile', async () => {
  const page = await openNotifications()
  const isNew = row(page, 'Impact detected').getByRole('img', {name: 'new'})
  // Listens for the batch that contains messages before it acts, and waits until the answer is
  // complete. Otherwise the mark seen afterwards could still be that of the old list.
  const isFetchedAgain = async (action: () => Promise<unknown>) => {
    const batch = page.waitForResponse(
      response =>
        response.url().includes('/batch') && !!response.request().postData()?.includes('messages'),
    )
    await action()
    await (await batch).finished()
  }
  await isNew.waitFor()
  // From here on the service holds these messages as viewed. When they are fetched again, the
  // application has to remember by itself that they were new when the tab was opened.
  await isAnswered('/markViewed', 200)
  const count = await tab(page, 'Drive').getAttribute('aria-label')

  await row(page, 'Impact detected').click()
  await press(page, 'View')
  await page.getByRole('heading', {name: 'Possible Impact'}).waitFor()
  await isFetchedAgain(() => press(page, 'Close'))
  await isNew.waitFor()
  await isFetchedAgain(() => returnTo(page))
  await isNew.waitFor()
  expect(await tab(page, 'Drive').getAttribute('aria-label')).toBe(count)
})

test('of many new notifications, those that leave the list are taken off', async () => {
  await control('messages', {user, vehicleId: car, count: 300})
  const page = await openNotifications('Notification 300')
  const countOf = async () =>
    Number((await tab(page, 'Drive').getAttribute('aria-label'))?.match(/\d+/) ?? 0)
  // Marking as viewed has to be over before the number is taken, so that nothing but the three
  // removals can change it.
  await isAnswered('/markViewed', 200)
  const before = await countOf()
  await press(page, 'Edit')
  await row(page, 'Notification 300').click()
  await row(page, 'Notification 299').click()
  await row(page, 'Notification 298').click()
  await page.getByText('3 Selected').waitFor()

  // He clears one of them on another phone.
  const {data} = serviceBehind()
  for (const {_id, content} of data.messages.values()) {
    if (content.title === 'Notification 299') data.messages.delete(_id)
  }
  await returnTo(page)
  // The message that was cleared elsewhere also has to leave the selection, or Pin would be
  // applied to something that no longer exists.
  await page.getByText('2 Selected').waitFor()
  await press(page, 'Pin')
  // One is gone from the service and two are pinned: a count of 301 would become 298.
  await eventually(async () => expect(await countOf()).toBe(before - 3))
})

test('notifications that the service could not mark as viewed stay new', async () => {
  // The rule has no limit, so a repeated attempt fails as well and the mark on the card has to
  // stay.
  await control('rule', {path: '*/messages/markViewed', status: 500})
  const page = await openNotifications()
  await isAnswered('/markViewed', 500)
  await page.goBack()
  const card = page.getByRole('button', {name: 'Notifications'}).first()
  await card.getByRole('img', {name: 'new'}).waitFor()
})

test('the Drive tab says when it could not be loaded, stays new, and comes when asked again', async () => {
  // Only the fences fail, not the messages, yet the Drive tab has to say that it could not be
  // loaded.
  await control('rule', {path: '*/fences', status: 500})
  const page = await open({as: 'morgan'})
  await page.getByRole('button', {name: 'Notifications'}).first().click()
  await page.getByText('The notifications could not be loaded.').waitFor()
  expect(await page.getByRole('button', {name: 'Clear All'}).isDisabled()).toBe(true)
  await tab(page, 'Vehicle').click()
  await eventually(async () => {
    const viewed = (await journal()).filter(({path}) => path.endsWith('/markViewed'))
    // The list must have exactly one entry, that of the Vehicle tab. A call for Drive, whose
    // notifications nobody has seen, would be a second one.
    expect(viewed.map(({query}) => query!.source)).toEqual([expect.stringContaining('telematic')])
  })
  await tab(page, 'Drive').click()
  await pressAsServiceRecovers(page.getByRole('button', {name: 'Try Again'}))
  await row(page, 'Impact detected').waitFor()
})

test('a thousand notifications scroll by without a blank row', async () => {
  await control('messages', {user, vehicleId: car, count: 1000})
  const page = await openNotifications('Notification 1000')
  // The label gives a number from 1000 to 1999 once the thousand have been counted. `SCROLL`
  // begins when the screen is full and the row of notification 600 is not there yet. It then moves
  // 200 pixels in each frame until that row appears, and returns the number of frames with a gap.
  await tab(page, /^Drive, 1\d\d\d new$/).waitFor()
  // A busy machine may miss a frame now and then, and a list that does not keep up misses some each time.
  await eventually(async () => expect(await page.evaluate(SCROLL)).toBe(0))
})

test('a banner that has just appeared takes no press that was meant for the screen below', async () => {
  const message = {
    title: 'Payment failed',
    body: 'Please check your card',
    href: '/payment-failure',
  }
  const page = await open({as: 'morgan'})
  await canReceive()
  await stopClock(page)
  await control('banner', {user, message})
  const close = page.getByRole('alert').getByRole('button', {name: 'Close'})
  // Moves the time on by 50 milliseconds per attempt, until the button has just come in from above
  // the screen. `toJSON` turns the rectangle into a plain object that can leave the page.
  const {x, y} = await eventually(async () => {
    await page.clock.runFor(50)
    const place = await close.evaluate(node => node.getBoundingClientRect().toJSON())
    expect(place.y).toBeGreaterThan(0)
    return place
  })
  // Clicks at a point instead of on the element, because Playwright would otherwise wait until the
  // button stands still, and the early press would come too late.
  const press = () => page.mouse.click(x + 25, y + 25)
  await press()
  // A second later the banner is still there, so the first press was ignored. The next one counts,
  // and the clock has to run again for the card to close.
  await page.clock.runFor(1000)
  await close.waitFor()
  await press()
  await page.clock.resume()
  await close.waitFor({state: 'detached'})
})

test('a banner that is closed comes back a day later', async () => {
  const message = {
    title: 'Payment failed',
    body: 'Please check your card',
    href: '/payment-failure',
  }
  await control('banner', {user, message})
  const page = await open({as: 'morgan'})
  await press(page, 'Close')
  await page.getByText(message.body).waitFor({state: 'detached'})
  // The banner is delivered again after the reload, so its absence below is due to the application
  // and not to a missing answer.
  const fetched = page.waitForResponse(response => response.url().includes('channel=banner'))
  await page.reload()
  await (await fetched).finished()
  // By then it would have been drawn.
  await restingPlace(page.getByRole('button', {name: 'Blue Comet'}).first())
  expect(await page.getByText(message.body).count()).toBe(0)

  // 25 hours are an hour more than the day for which a closed banner stays away.
  await page.clock.setFixedTime(Date.now() + 25 * 60 * 60 * 1000)
  await page.reload()
  // A press also counts while the card is closing, and the banner does not come back.
  await page.getByText(message.body).evaluate(card => {
    document.querySelector<HTMLElement>('[aria-label=Close]')!.click()
    card.closest<HTMLElement>('[role=button]')!.click()
  })
  await page.getByTestId('MyQuorvelAccountScreen').waitFor()
  // This is the first change the service was told of, so closing the banner on the day before was
  // not reported as viewing it.
  expect((await changes(1))[0]!.path).toBe('/messages/mark-viewed')
  await eventually(async () => {
    const kept = await page.evaluate(() => localStorage.getItem('banners'))
    // The stored record of closed banners must be empty again. Until it is written, reading it
    // throws or differs, and `eventually` tries again.
    expect(JSON.parse(kept!).fields.snoozedIndex).toEqual({})
  })
})

test('a notice that is dismissed comes back with news, one card after the other', async () => {
  const {id} = (await control('notice', {subject: 'Outage', text: 'Trips arrive late.'})) as {
    id: string
  }
  // Of two notices the later one is shown first, and the earlier one follows when it has been
  // dismissed.
  await control('notice', {subject: 'Holiday', text: 'Support answers on Monday.'})
  const page = await open()
  await page.getByText('Support answers on Monday.').waitFor()
  await press(page, 'DISMISS')
  await page.getByText('Trips arrive late.').waitFor()
  await page.getByText('Support answers on Monday.').waitFor({state: 'detached'})
  await press(page, 'DISMISS')
  await page.getByText('Trips arrive late.').waitFor({state: 'detached'})
  // The same id with another text counts as news, so this notice returns although it was
  // dismissed. The unchanged one has to stay away.
  await control('notice', {id, subject: 'Outage', text: 'All trips are there.'})
  // The notice may be about the service itself.
  await control('rule', {path: '/statuscheck', status: 503})
  await page.reload()
  await page.getByText('All trips are there.').waitFor()
  expect(await page.getByText('Support answers on Monday.').count()).toBe(0)
})
