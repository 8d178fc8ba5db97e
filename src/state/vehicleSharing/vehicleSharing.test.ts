import {signedInApplication} from '../../../test/startSignedIn'
import {getSortedVehicleIdsList, getVehicleByVehicleId} from '../vehicles/selectors'
import {
  cancelInvite,
  fetchSharedUsers,
  removeUserAccess,
  shareVehicle,
  unlinkVehicle,
  updateShareRole,
} from './actions'
import {
  getShareVehicleInvitationsListByVehicleId,
  getShareVehicleUsersListByVehicleId,
} from './selectors'

const application = signedInApplication()

test('a vehicle is shared, and taken back', async () => {
  const {send, state, userId, vehicleId} = application()
  const vehicle = () => getVehicleByVehicleId(state(), {vehicleId})!
  const people = () => getShareVehicleUsersListByVehicleId(state(), {vehicleId})
  const invitations = () => getShareVehicleInvitationsListByVehicleId(state(), {vehicleId})
  const share = (email: string) =>
    shareVehicle({
      vehicleId,
      email,
      vehicleName: vehicle().displayName,
      role: 'viewer',
      shouldCloneAlertSettings: false,
    })
  await send(fetchSharedUsers(vehicleId))
  const before = [people(), invitations()]

  const [sam, newcomer] = ['sam@quorvel.example', 'newcomer@quorvel.example'] as const
  await Promise.all([sam, newcomer].map(email => send(share(email))))
  const user = people().find(({email}) => email === sam)!
  const invitation = invitations().find(({invitationEmailTo}) => invitationEmailTo === newcomer)!
  await send(updateShareRole(vehicleId, user._id, 'admin'))
  const shown = people().map(({_id, role}) => ({_id, role}))
  await send(fetchSharedUsers(vehicleId))
  expect(people()).toMatchObject(shown)
  expect(invitations()).toContainEqual(invitation)

  await send(removeUserAccess(vehicleId, user._id))
  await send(cancelInvite(vehicleId, invitation._id))
  expect([people(), invitations()]).toEqual(before)
  await send(fetchSharedUsers(vehicleId))
  expect([people(), invitations()]).toEqual(before)

  const shared = getSortedVehicleIdsList(state()).find(
    id => state().vehicleRoles.data![id]!.role === 'viewer',
  )!
  await send(unlinkVehicle(shared, userId))
  expect(getSortedVehicleIdsList(state())).not.toContain(shared)
  expect(state().vehicleRoles.data).not.toHaveProperty(shared)
})
