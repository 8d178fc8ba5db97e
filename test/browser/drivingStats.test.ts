import {seededTags} from '../../simulator/seed/people'
import {control, journal, open, useApplication} from './application'
import {eventually} from './waiting'

useApplication()

test('statistics that cannot be loaded say so, and then tell of the chosen trips only', async () => {
  // After a failure that may pass, the application would try again by itself.
  await control('rule', {path: '*/drive/aggregate', status: 400, times: 1})
  const page = await open({as: 'morgan'})
  await page.getByRole('button', {name: 'Menu', exact: true}).nth(1).click()
  await page.getByRole('button', {name: 'Driving Stats'}).click()
  await page.getByText('The driving stats could not be loaded.').waitFor()
  await page.getByRole('button', {name: 'Try Again'}).click()
  const title = page.getByRole('heading', {name: /^Driving: \d+ Trips$/})
  const ofAll = await title.textContent()

  await page.getByRole('button', {name: 'Filter by Tags'}).click()
  await page.getByRole('button', {name: 'Business'}).click()
  await page.getByRole('button', {name: 'Last 90 days'}).click()
  await page.getByRole('button', {name: 'Week'}).click()
  await page.getByRole('button', {name: 'Save'}).click()
  await page.getByRole('button', {name: 'Viewing Last 90 Days'}).waitFor()
  await page.getByText('Avg (Week)').first().waitFor()
  await eventually(async () => expect(await title.textContent()).not.toBe(ofAll))
  const asked = (await journal()).filter(({path}) => path.endsWith('/drive/aggregate'))
  expect(asked.at(-1)?.query).toMatchObject({tags: seededTags.business})
})
