import {isEmptyObject} from 'es-toolkit'
import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {Page} from '@/components/Layout/Page'
import {LearnMoreLink} from '@/components/Link/LearnMoreLink'
import {ServerData} from '@/components/ServerData/ServerData'
import {useFetch} from '@/components/ServerData/useFetch'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithSwitchAndDisclosureIndicator} from '@/components/TableView/TableViewCellWithSwitchAndDisclosureIndicator'
import {useSwitchInList} from '@/components/TableView/useSwitchInList'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import type {Fence} from '@/state/fences/fence'
import type {RootState} from '@/state/rootReducer'
import {useEveryChange} from '@/state/useEveryChange'
import {useSelector} from '@/state/useSelector'

import {ScheduleSummary} from '../schedules/ScheduleSummary'
import type {FenceKind} from './fenceKinds'

interface FencesListProps<Kept extends Fence> {
  kind: FenceKind<Kept>
  vehicleId: string
}

/** The curfews or geo-zones of a vehicle, each with its switch. */
export function FencesList<Kept extends Fence>({kind, vehicleId}: FencesListProps<Kept>) {
  const {actions, article, buttons, explanation, name} = kind
  const change = useSwitchInList()
  const fetch = useFetch(actions.fetch, [{vehicleId}])
  const isLoading = (request: 'fetch' | 'create') => (state: RootState) =>
    kind.select(state).loading.some(({type}) => type === actions.types[request])
  const isFetching = useSelector(isLoading('fetch'))
  // The user may have left the editor before the new fence was saved.
  useEveryChange(isLoading('create'), isCreating => {
    if (!isCreating) fetch.refresh()
  })
  const fences = useSelector((state: RootState) => kind.select(state).data?.[vehicleId])
  const openEditor = (fenceId?: string) =>
    ThrottleNavigation.showModal({
      stack: {id: kind.stack, children: [kind.editor(vehicleId, fenceId)]},
    })
  useTopBarButtonPress(buttons.create, () => openEditor())

  return (
    <Page contentContainerStyle={{flexGrow: 1}}>
      <View style={[styles.introduction, fences && isEmptyObject(fences) && styles.alone]}>
        <Text style={{textAlign: 'center'}}>{explanation}</Text>
        <LearnMoreLink url={article.url}>{article.title}</LearnMoreLink>
      </View>
      <ServerData
        name={`the ${name}s`}
        fetch={fetch}
        data={fences}
        empty={
          <Button onPress={() => openEditor()} style={{marginHorizontal: '8%'}}>
            Create {name}
          </Button>
        }
      >
        {known => (
          <TableView>
            {Object.values(known).map(fence => (
              <TableViewCellWithSwitchAndDisclosureIndicator
                key={fence._id}
                loading={isFetching}
                value={fence.isActive}
                onValueChange={isActive =>
                  change(
                    actions.switchActive(fence, isActive),
                    `Unable to save ${name} “${fence.name}”. Please try again.`,
                  )
                }
                onPress={() => openEditor(fence._id)}
                style={{paddingVertical: 8}}
              >
                <LabelText>{fence.name}</LabelText>
                <ScheduleSummary schedule={fence.schedule} />
              </TableViewCellWithSwitchAndDisclosureIndicator>
            ))}
          </TableView>
        )}
      </ServerData>
    </Page>
  )
}

const styles = StyleSheet.create({
  introduction: {gap: 10, paddingHorizontal: 15, paddingVertical: 20},
  alone: {minHeight: '30%', justifyContent: 'flex-end'},
})
