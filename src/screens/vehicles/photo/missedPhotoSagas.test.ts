import {hostState} from '@/navigation/host/hostState'
import {screenHost} from '@/navigation/host/screenHost'
import {getDefaultRootLayout} from '@/navigation/rootLayout'
import {photoLibrary} from '@/platform/photos/photoLibrary'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {reconstructed} from '@/state/router/actions'
import {defineStore, getStore} from '@/state/store'
import {setSortedVehicleIds} from '@/state/vehicles/actions'

const {missedPhotoSagas} =
  jest.requireActual<typeof import('./missedPhotoSagas')>('./missedPhotoSagas.ts')

for (const name of ['VehiclesScreen', 'VehicleScreen', 'ImageCropPickerScreen']) {
  screenHost.register(name, () => () => null, {})
}

test.each([
  {owner: 'the user', subject: 'V1', opened: ['VehicleScreen', 'ImageCropPickerScreen']},
  {owner: 'somebody else by now', subject: 'V2', opened: []},
])('a photo for a vehicle of $owner', async ({subject, opened}) => {
  const photo = {path: 'content://photos/car', subject}
  jest.spyOn(photoLibrary, 'takeMissed').mockResolvedValue(photo)
  defineStore(() => createStoreWithTasks(missedPhotoSagas))
  await screenHost.setRoot(getDefaultRootLayout())
  getStore().dispatch(setSortedVehicleIds(['V1']))
  getStore().dispatch(reconstructed())
  // Everything follows in microtasks.
  await new Promise(resolve => setTimeout(resolve))
  const {root, modals} = hostState().tree
  const screens = [...root!.screens, ...modals.flatMap(modal => modal.screens)]
  expect(screens.map(({name}) => name)).toEqual(['VehiclesScreen', ...opened])
})
