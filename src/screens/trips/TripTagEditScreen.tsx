import {useRef, useState} from 'react'
import {StyleSheet, type View} from 'react-native'
import {useSharedValue} from 'react-native-reanimated'
import {useSelector} from 'react-redux'

import {useActionSheet} from '@/components/ActionSheet/useActionSheet'
import {TextButton} from '@/components/Button/TextButton'
import {FormPage} from '@/components/Form/FormPage'
import {AnimatedHsvPickerWithHsvDisplayView} from '@/components/HsvPicker/AnimatedHsvPickerView'
import {hexToHsv, hsvToHex} from '@/components/HsvPicker/hsvColor'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {DeleteText} from '@/components/Text/DeleteText'
import {RightAlignedTextInput} from '@/components/TextInput/RightAlignedTextInput'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useCloseButton} from '@/components/TopBarButton/closeButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {createTag, deleteTag, updateTag} from '@/state/user/actions'
import {selectTripLegTags} from '@/state/user/selectors'
import {useTheme} from '@/themes/useTheme'

const CANCEL = 'tripTagEditScreenCancelButton'

/** Makes a new tag for trips, or changes one. */
export const TripTagEditScreen: NavigationComponent = () => {
  const theme = useTheme()
  const tagId = useGlobalNavigationProps('TripTagEditScreen', 'tagId')
  // What comes from the service meanwhile must not take the place of what the user has typed.
  const [tag] = useState(
    useSelector((state: RootState) => (tagId ? selectTripLegTags(state)?.[tagId] : undefined)),
  )
  const [name, setName] = useState(tag?.name)
  const color = useSharedValue(hexToHsv(tag?.color ?? theme['generic/blue']))

  const close = useCloseButton(CANCEL)
  const saving = useRequest({
    onSuccess: close,
    onError: () => showFailure(tagId ? 'Update' : 'Create'),
  })
  const deletion = useRequest({onSuccess: close, onError: () => showFailure('delete')})
  const isBusy = saving.isSending || deletion.isSending
  useTopBarButton({
    id: 'tripTagEditScreenSaveButton',
    text: 'Save',
    state: isBusy ? 'busy' : 'enabled',
    onPress() {
      const values = {name, color: hsvToHex(color.get())}
      saving.send(tagId ? updateTag({id: tagId, ...values}) : createTag(values))
    },
  })
  return (
    <FormPage>
      <TableView>
        <TableViewCell>
          <LabelText>Tag Name</LabelText>
          <RightAlignedTextInput value={name} onChangeText={setName} placeholder="Name" />
        </TableViewCell>
      </TableView>
      <TableViewHeading style={styles.heading}>Tag Color</TableViewHeading>
      <TableView>
        <TableViewCell style={styles.picker}>
          <AnimatedHsvPickerWithHsvDisplayView animatedSelectedHsvObject={color} />
        </TableViewCell>
      </TableView>
      {tagId && (
        <DeleteButton disabled={isBusy} onConfirm={() => deletion.send(deleteTag({id: tagId}))} />
      )}
    </FormPage>
  )
}
TripTagEditScreen.displayName = 'TripTagEditScreen'
TripTagEditScreen.navigationOptions = {
  topBar: {title: {text: 'Trip Tag'}, leftButtons: [cancelButton(CANCEL)]},
}

const showFailure = (verb: string) =>
  showAlert(`Unable to ${verb} tag`, `Unable to ${verb} tag, please try again.`)

function DeleteButton({disabled, onConfirm}: {disabled: boolean; onConfirm: () => void}) {
  const anchor = useRef<View>(null)
  const showActionSheet = useActionSheet()
  const title = 'Delete Tag'
  return (
    <TextButton
      ref={anchor}
      disabled={disabled}
      onPress={() =>
        showActionSheet({
          title,
          message: 'Are you sure you want to delete this tag?',
          options: [{title, isDestructive: true, onPress: onConfirm}],
          anchor,
        })
      }
      style={styles.delete}
    >
      <DeleteText>{title}</DeleteText>
    </TextButton>
  )
}

const styles = StyleSheet.create({
  heading: {marginTop: 10},
  picker: {justifyContent: 'center', paddingVertical: 20},
  delete: {alignSelf: 'center', marginTop: 10, padding: 15},
})
