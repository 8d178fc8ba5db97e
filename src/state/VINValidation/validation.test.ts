import {createStoreWithTasks} from '../createStoreWithTasks'
import {watchForms} from '../forms/sagas'
import {clearErrors, reset, validate} from './actions'

async function check(vin: string) {
  const {store, start} = createStoreWithTasks(watchForms)
  start()
  store.dispatch(validate(vin))
  await new Promise(process.nextTick)
  return {store, read: () => store.getState().VINValidation}
}

test.each([
  {vin: ' 1hgcv1f34ma512345 ', value: '1HGCV1F34MA512345'},
  {vin: '1HGCV1F34-A512345', value: '1HGCV1F34-A512345'},
])('"$vin" is a VIN', async ({vin, value}) => {
  expect((await check(vin)).read()).toEqual({
    errors: [],
    errorMessage: null,
    fieldValues: {vin: value},
    fieldErrors: {vin: {}},
    isDirty: true,
  })
})

test.each(['1HGCV1F34MA51234', '1HGCV1F34MA5123456', '-----------------'])(
  '"%s" is none',
  async vin => {
    const {read, store} = await check(vin)
    expect(read()).toMatchObject({errors: [expect.any(String)], fieldValues: {vin}})
    expect(read().fieldErrors.vin).toHaveLength(1)
    store.dispatch(clearErrors())
    expect(read()).toMatchObject({errors: [], fieldValues: {vin}, isDirty: true})
    store.dispatch(reset())
    expect(read()).toMatchObject({fieldValues: {}, isDirty: false})
  },
)
