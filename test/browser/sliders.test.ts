/*
 * Tests the sliders of the gallery, an arc, a straight one and the colour picker, with mouse,
 * finger and keys. Most checks read aria-valuetext, so they cover what assistive technology is
 * told along with the value. takeHandle begins a drag and leaves the mouse button down; the test
 * moves on from the returned point and has to release it.
 */
import type {Page} from 'playwright-core'

import {address, open, useApplication} from './application'
import {untilPressesCount} from './hands'
import {eventually, restingPlace} from './waiting'

useApplication()

const slider = (page: Page, name: string) => page.getByRole('slider', {name}).first()

/** Waits until a screen reader would say so. */
async function expectValue(page: Page, name: string, value: string) {
  // The handle stands for this one element. If the page replaced it during the wait, the new value
  // would not be seen.
  const element = await slider(page, name).elementHandle()
  await page.waitForFunction(
    wanted => wanted.element?.getAttribute('aria-valuetext') === wanted.value,
    {element, value},
  )
}

async function takeHandle(page: Page, name: string) {
  const handle = slider(page, name)
  // Has to come before measuring, since the mouse works with coordinates of the window and
  // scrolling moves the handle.
  await handle.scrollIntoViewIfNeeded()
  const {x, y, width, height} = await restingPlace(handle)
  const at = {x: x + width / 2, y: y + height / 2}
  await page.mouse.move(at.x, at.y)
  await page.mouse.down()
  return at
}

test('the handle of an arc follows the mouse from where it is, and the keys, up to its limits', async () => {
  const page = await open({href: '/?gallery=1'})
  // A press without a movement must leave the value alone, even if it does not hit the exact
  // middle of the handle.
  await takeHandle(page, 'Fuel level')
  await page.mouse.up()
  await expectValue(page, 'Fuel level', '42 %')

  // Below the arc the nearer end counts.
  const start = await takeHandle(page, 'Fuel level')
  // Fast hands leave it with a single movement.
  await page.mouse.move(start.x + 250, start.y + 300)
  await expectValue(page, 'Fuel level', '100 %')
  await page.mouse.move(start.x - 250, start.y + 300, {steps: 5})
  await page.mouse.up()
  await expectValue(page, 'Fuel level', '0 %')

  // Already at the lower end, so the key may not go below 0.
  await slider(page, 'Fuel level').press('ArrowLeft')
  await expectValue(page, 'Fuel level', '0 %')
  // With Shift a key moves by 10, without it by 1: 0 + 10 + 1 makes 11.
  await page.keyboard.press('Shift+ArrowRight')
  await page.keyboard.press('ArrowUp')
  await expectValue(page, 'Fuel level', '11 %')

  // A drag begins where the keys have brought the handle, so a short one is a small change.
  const moved = await takeHandle(page, 'Fuel level')
  await page.mouse.move(moved.x + 1, moved.y - 4, {steps: 2})
  await page.mouse.up()
  await expectValue(page, 'Fuel level', '12 %')
})

test('a drag draws no component anew', async () => {
  const page = await open()
  // React reports to developer tools each time it has drawn something.
  await page.addInitScript(() => {
    const report = {drawings: 0}
    Object.assign(window, {
      report,
      __REACT_DEVTOOLS_GLOBAL_HOOK__: {
        supportsFiber: true,
        inject: () => 1,
        onCommitFiberRoot: () => report.drawings++,
        onCommitFiberUnmount() {},
      },
    })
  })
  await page.goto(address('/?gallery=1'))
  const drawings = () => page.evaluate<number>('report.drawings')
  // Something else on the page may be drawn meanwhile, but not each time.
  await eventually(async () => {
    const start = await takeHandle(page, 'Fuel level')
    const before = await drawings()
    // Proves that the hook is connected; otherwise the comparison below would hold with 0 on both
    // sides.
    expect(before).toBeGreaterThan(0)
    await page.mouse.move(start.x + 250, start.y + 300, {steps: 10})
    await expectValue(page, 'Fuel level', '100 %')
    await page.mouse.move(start.x - 250, start.y + 300, {steps: 10})
    await expectValue(page, 'Fuel level', '0 %')
    // Counted before the release, because letting go may draw something. The release comes before
    // the check, so a failed attempt does not leave the button down for the next.
    const after = await drawings()
    await page.mouse.up()
    expect(after).toBe(before)
  })
})

test('a step button steps once, goes on while it is held, and stops when the finger leaves it', async () => {
  const page = await open({href: '/?gallery=1', motion: true})
  const increase = page.getByRole('button', {name: 'Increase'}).first()
  await increase.tap()
  await expectValue(page, 'Fuel level', '43 %')

  const value = async () =>
    Number.parseInt((await slider(page, 'Fuel level').getAttribute('aria-valuetext'))!)
  const {x, y} = await restingPlace(increase)
  const phone = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove', left: number) =>
    phone.send('Input.dispatchTouchEvent', {type, touchPoints: [{x: left, y: y + 20}]})
  await touch('touchStart', x + 20)
  // The tap led to 43 and one more step would give 44, so a value above 45 needs repeated steps.
  await eventually(async () => expect(await value()).toBeGreaterThan(45))
  // Both points lie to the left of the button. The finger is never lifted, so only its leaving can
  // end the steps.
  await touch('touchMove', x - 20)
  await touch('touchMove', x - 60)
  // It may have reached the end by now, where it would stop anyway.
  await slider(page, 'Fuel level').focus()
  // Ten times 10 reaches 0 from any value. A button that still stepped would raise it again.
  for (let steps = 0; steps < 10; steps++) await page.keyboard.press('Shift+ArrowLeft')
  await restingPlace(slider(page, 'Fuel level'))
  expect(await value()).toBe(0)
})

test('a straight slider is set by a press, a drag and keys, in its steps', async () => {
  const page = await open({href: '/?gallery=1'})
  const time = slider(page, 'Time')
  await time.scrollIntoViewIfNeeded()
  const {x, y, width, height} = await restingPlace(time)
  await untilPressesCount(page)
  // The track spans three hours, so a quarter of it is 0:45 and the middle 1:30. The 3 points
  // added below vanish in steps of five minutes.
  await page.mouse.move(x + width / 4, y + height / 2)
  await page.mouse.down()
  await expectValue(page, 'Time', '0:45')
  await page.mouse.move(x + width / 2 + 3, y + 80, {steps: 5})
  await expectValue(page, 'Time', '1:30')
  await page.mouse.move(x + width + 50, y, {steps: 5})
  await page.mouse.up()
  await expectValue(page, 'Time', '3:00')
  await time.press('ArrowLeft')
  await expectValue(page, 'Time', '2:55')
  // Ten steps of five minutes: 2:55 less 0:50 is 2:05.
  await page.keyboard.press('Shift+ArrowLeft')
  await expectValue(page, 'Time', '2:05')
})

test('the colour follows the pad and the slider of the picker', async () => {
  const page = await open({href: '/?gallery=Screen'})
  await page.getByText('Pick a colour').click()
  const hue = slider(page, 'Hue')
  await page.getByRole('button', {name: 'Red', exact: true}).click()
  const {x, y, width, height} = await restingPlace(hue)
  // A third of the 360 degrees of the hue is 120.
  await page.mouse.click(x + width / 3, y + height / 2)
  await page.waitForFunction(
    element => element?.getAttribute('aria-valuenow') === '120',
    await hue.elementHandle(),
  )
  const pad = slider(page, 'Saturation and brightness')
  const surface = await restingPlace(pad)
  await page.mouse.move(surface.x + 40, surface.y + 40)
  await page.mouse.down()
  // Ends beyond the upper right corner, where both values have to stop at 100%.
  await page.mouse.move(surface.x + surface.width + 30, surface.y - 30, {steps: 5})
  await page.mouse.up()
  await expectValue(page, 'Saturation and brightness', '100%, 100%')
  // Down lowers the brightness by 10 with Shift, and left the saturation by 1.
  await pad.press('Shift+ArrowDown')
  await page.keyboard.press('ArrowLeft')
  await expectValue(page, 'Saturation and brightness', '99%, 90%')
})
