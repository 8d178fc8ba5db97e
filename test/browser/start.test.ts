import {open, useApplication} from './application'

useApplication()

test.each([['/', 'VehiclesScreen']])('the address %s opens %s', async (href, name) => {
  const page = await open({href, as: 'sam'})
  await page.getByRole('heading', {name}).first().waitFor()
})
