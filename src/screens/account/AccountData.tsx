import type {ReactNode} from 'react'

import {AwaitedView} from '@/components/ServerData/AwaitedView'
import {useFetch} from '@/components/ServerData/useFetch'
import type {UserAccount} from '@/state/user/account'
import {fetchAccount} from '@/state/user/actions'
import {selectUserAccount} from '@/state/user/selectors'
import {useSelector} from '@/state/useSelector'

interface AccountDataProps {
  children: (account: UserAccount) => ReactNode
}

/** Renders its children with the account. The phone stores the account, so it is missing only right after an
 * update from an old version. */
export function AccountData({children}: AccountDataProps) {
  const account = useSelector(selectUserAccount)
  return account ? children(account) : <AwaitedAccount />
}

const AwaitedAccount = () => <AwaitedView name="your account" fetch={useFetch(fetchAccount, [])} />
