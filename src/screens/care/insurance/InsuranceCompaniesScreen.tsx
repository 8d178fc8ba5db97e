import {useState} from 'react'
import {FlatList, StyleSheet} from 'react-native'
import {useDispatch} from 'react-redux'

import {usePageStyle} from '@/components/Layout/Page'
import {ServerData} from '@/components/ServerData/ServerData'
import {useFetch} from '@/components/ServerData/useFetch'
import {useSearchRow} from '@/components/TableView/useSearchRow'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useClose} from '@/navigation/commands/useClose'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {fetchCompanies, removeCustomCompany} from '@/state/insurance/actions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {CompanyRow} from './CompanyRow'
import {findCompanies} from './companies'

const ADD = 'addInsuranceCompanyButton'

/** Selects the insurance company. */
export const InsuranceCompaniesScreen: NavigationComponent = () => {
  const {selectedCompany, onChoose} = useGlobalNavigationProps('InsuranceCompaniesScreen')
  const close = useClose()
  const listStyle = usePageStyle({paddingBottom: 25})
  const dispatch = useDispatch()
  const [chosen, setChosen] = useState(selectedCompany)
  const {searchText, searchRow} = useSearchRow({
    placeholder: 'Search',
    hint: 'Enter Insurance Company Name',
  })
  const fetch = useFetch(fetchCompanies, [])
  const {data, customCompanies} = useSelector(({insurance}: RootState) => insurance)
  useTopBarButtonPress(ADD, () =>
    ThrottleNavigation.showModal({
      stack: {id: 'addInsuranceCompanyStack', children: [screen('AddInsuranceCompanyScreen')]},
    }),
  )

  const choose = (name: string) => {
    onChoose(name)
    close()
  }
  const remove = (name: string) => {
    dispatch(removeCustomCompany(name))
    onChoose('')
    setChosen('')
  }
  const askToRemove = (name: string) =>
    showAlert(`Delete ${name}?`, 'Are you sure you want to delete this insurance company?', [
      {text: 'Delete', style: 'destructive', onPress: () => remove(name)},
      {text: 'Cancel', style: 'cancel'},
    ])

  return (
    <ServerData name="the insurance companies" fetch={fetch} data={data}>
      {offered => (
        <>
          {searchRow}
          <FlatList
            data={findCompanies(customCompanies, offered, searchText)}
            // The same name may appear twice.
            keyExtractor={({name}, index) => `${index} ${name}`}
            windowSize={5}
            keyboardShouldPersistTaps="handled"
            renderItem={({item: {name, isOwn}}) => (
              <CompanyRow
                name={name}
                isSelected={name === chosen}
                onPress={() => choose(name)}
                onDelete={isOwn ? () => askToRemove(name) : undefined}
              />
            )}
            ListEmptyComponent={<Text style={styles.empty}>No companies found</Text>}
            contentContainerStyle={listStyle}
          />
        </>
      )}
    </ServerData>
  )
}
InsuranceCompaniesScreen.navigationOptions = {
  topBar: {
    title: {text: 'Insurance Companies'},
    rightButtons: [{id: ADD, icon: 'plus', accessibilityLabel: 'Add Insurance Company'}],
  },
}

const styles = StyleSheet.create({
  empty: {margin: 30, textAlign: 'center'},
})
