import {StyleSheet, View} from 'react-native'

import {DeleteButton} from '@/components/Button/DeleteButton'
import {LabelWithRequiredIndicator} from '@/components/Form/LabelWithRequiredIndicator'
import {Page} from '@/components/Layout/Page'
import {TextInput} from '@/components/TextInput/TextInput'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {FenceEditor} from '../fences/FenceEditor'
import {curfewKind} from '../fences/fenceKinds'
import {editorTopBar} from '../fences/topBars'
import {ScheduleForm} from '../schedules/ScheduleForm'

/** Edits a curfew: hours in which a vehicle should not be driven. */
export const CurfewScreen: NavigationComponent = () => {
  const {vehicleId, curfewId} = useGlobalNavigationProps('CurfewScreen')
  return (
    <FenceEditor kind={curfewKind} vehicleId={vehicleId} fenceId={curfewId}>
      {({draft, edit, askToDelete}) => (
        <Page keyboardShouldPersistTaps="handled" contentContainerStyle={styles.column}>
          <View style={styles.name}>
            <LabelWithRequiredIndicator>Name</LabelWithRequiredIndicator>
            <TextInput
              value={draft.name}
              onChangeText={name => edit({name})}
              placeholder="Curfew Name"
              accessibilityLabel="Text input field"
              accessibilityHint="Enter Curfew Name"
              autoCorrect={false}
              autoFocus={draft.name === ''}
            />
          </View>
          <ScheduleForm schedule={draft.schedule} onChange={schedule => edit({schedule})} />
          {draft._id && <DeleteButton onPress={askToDelete}>Delete {curfewKind.name}</DeleteButton>}
        </Page>
      )}
    </FenceEditor>
  )
}
CurfewScreen.navigationOptions = editorTopBar(curfewKind)

const styles = StyleSheet.create({
  column: {paddingVertical: 30},
  name: {gap: 5, marginHorizontal: 30, marginBottom: 25},
})
