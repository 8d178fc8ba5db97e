import {act, renderHook} from '@testing-library/react'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {screen} from '@/navigation/rootLayout'
import {publishSheetTransitions} from '@/navigation/vehicleSwitcher/newlySelectedVehicle'
import {publishCardVehicleIds} from '@/navigation/vehicleSwitcher/switcherCards'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {setSortedVehicleIds} from '@/state/vehicles/actions'

import {NavigationSurroundings} from '../../../../test/NavigationSurroundings'
import {useNewVehicleOpener} from './useNewVehicleOpener'

const reset = jest.fn()
const open = jest.spyOn(ForwardNavigation, 'setStackRoot')
const details = screen('AddVehicleDetailsScreen', {vehicleId: 'new'})

const {store} = createStoreWithTasks(function* () {})

function setUp(cardVehicleIds: readonly string[] | null) {
  reset.mockClear()
  open.mockClear().mockResolvedValue('')
  publishSheetTransitions({
    transitionBottomSheetToSamePointForNewlySelectedVehicle: jest.fn(),
    resetBottomSheetsToVehicleForNewlySelectedVehicle: reset,
  })
  publishCardVehicleIds(cardVehicleIds)
  store.dispatch(setSortedVehicleIds(['a', 'b', 'new']))
  const {result} = renderHook(useNewVehicleOpener, {
    wrapper: ({children}) => (
      <NavigationSurroundings store={store} appInstanceId="test" componentId="AddVehicleScreen">
        {children}
      </NavigationSurroundings>
    ),
  })
  act(() => result.current('new'))
}

test('the map turns to a new vehicle once there is a card for it, wherever that is', () => {
  setUp(['a', 'b'])
  expect(open).not.toHaveBeenCalled()
  act(() => publishCardVehicleIds(['a', 'new', 'b']))
  expect(reset.mock.calls).toEqual([[{vehicleId: 'new', index: 1}]])
  expect(open.mock.calls).toEqual([[expect.anything(), details]])
})

test('without cards nothing is waited for', () => {
  setUp(null)
  expect(reset.mock.calls).toEqual([[{vehicleId: 'new', index: 2}]])
  expect(open).toHaveBeenCalledTimes(1)
})
