import {launch} from 'puppeteer-core'

import {PATIENCE} from '../browser/waiting'
import {type Tab, WINDOW} from './Tab'

export async function openFirefox(executablePath: string): Promise<Tab> {
  const browser = await launch({
    browser: 'firefox',
    executablePath,
    defaultViewport: WINDOW,
    timeout: PATIENCE,
    protocolTimeout: PATIENCE,
  })
  const page = await browser.newPage()
  return {
    open: async address => void (await page.goto(address)),
    read: <Value>(expression: string) => page.evaluate(expression) as Promise<Value>,
    tap: ({x, y}) => page.mouse.click(x, y, {delay: 50}),
    type: text => page.keyboard.type(text),
    // Within the application no page is loaded, which Puppeteer would wait for.
    goBack: () => page.evaluate('void setTimeout(() => history.back())') as Promise<void>,
    reload: async () => void (await page.reload()),
    close: () => browser.close(),
  }
}
