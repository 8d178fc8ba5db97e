import {isEqual, pickBy} from 'es-toolkit'
import {useRef} from 'react'
import {StyleSheet, type ViewInstance} from 'react-native'

import {useActionSheet} from '@/components/ActionSheet/useActionSheet'
import {TextButton} from '@/components/Button/TextButton'
import {ColorPickerWithSample} from '@/components/ColorPicker/ColorPicker'
import {usePickedColor} from '@/components/ColorPicker/usePickedColor'
import {type Edited, EditedRecord} from '@/components/Form/EditedRecord'
import {FormPage} from '@/components/Form/FormPage'
import {useRecordForm} from '@/components/Form/useRecordForm'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {DeleteText} from '@/components/Text/DeleteText'
import {RightAlignedTextInput} from '@/components/TextInput/RightAlignedTextInput'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'
import type {TripTag} from '@/state/user/account'
import {createTag, deleteTag, fetchAccount, updateTag} from '@/state/user/actions'
import {selectTripLegTags} from '@/state/user/selectors'
import {useTheme} from '@/themes/useTheme'

/** Creates or edits a trip tag. */
export const TripTagEditScreen: NavigationComponent = () => {
  const tagId = useGlobalNavigationProps('TripTagEditScreen', 'tagId')
  const close = useClose('modal')
  if (!tagId) return <TagForm onDone={close} />
  return (
    <EditedRecord
      name="tag"
      read={fetchAccount}
      select={state => selectTripLegTags(state)?.[tagId]}
      close={close}
    >
      {edited => <TagForm edited={edited} onDone={close} />}
    </EditedRecord>
  )
}
TripTagEditScreen.navigationOptions = {
  topBar: {title: {text: 'Trip Tag'}, leftButtons: [cancelButton('tripTagEditScreenCancelButton')]},
}

interface TagFormProps {
  /** Absent for a new one. */
  edited?: Edited<TripTag>
  onDone: () => void
}

function TagForm({edited, onDone}: TagFormProps) {
  const defaultColor = useTheme()['generic/blue']
  const form = useRecordForm({
    edited,
    toValues: (tag?: TripTag) => ({name: tag?.name, color: tag?.color ?? defaultColor}),
    toRequest: (values, tag) =>
      tag
        ? updateTag({id: tag.id, ...pickBy(values, (value, field) => value !== tag[field])})
        : createTag(values),
    onSuccess: onDone,
    onError: () => showFailure(edited ? 'Update' : 'Create'),
  })
  const {initialValues, values} = form
  const picked = usePickedColor(initialValues.color)
  const deletion = useRequest({onSuccess: onDone, onError: () => showFailure('delete')})
  const isBusy = form.isSubmitting || deletion.isSending
  useTopBarButton({
    id: 'tripTagEditScreenSaveButton',
    text: 'Save',
    state: isBusy ? 'busy' : 'enabled',
    onPress() {
      const color = picked.readHex()
      form.setValue('color', color)
      if (edited && isEqual({...values, color}, initialValues)) onDone()
      else form.submit()
    },
  })
  return (
    <FormPage>
      <TableView>
        <TableViewCell>
          <LabelText>Tag Name</LabelText>
          <RightAlignedTextInput {...form.input('name')} placeholder="Name" />
        </TableViewCell>
      </TableView>
      <TableViewHeading style={styles.heading}>Tag Color</TableViewHeading>
      <TableView>
        <TableViewCell style={styles.picker}>
          <ColorPickerWithSample color={picked} />
        </TableViewCell>
      </TableView>
      {edited && (
        <DeleteButton
          disabled={isBusy}
          onConfirm={() => deletion.send(deleteTag({id: edited.record.id}))}
        />
      )}
    </FormPage>
  )
}

const showFailure = (verb: string) =>
  showAlert(`Unable to ${verb} tag`, `Unable to ${verb} tag, please try again.`)

function DeleteButton({disabled, onConfirm}: {disabled: boolean; onConfirm: () => void}) {
  const anchor = useRef<ViewInstance>(null)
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
