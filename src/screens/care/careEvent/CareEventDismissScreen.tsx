import {useState} from 'react'

import {
  AnimatedCheckedValueProvider,
  useAnimatedCheckedValue,
} from '@/components/AnimatedCheckedValue/AnimatedCheckedValueProvider'
import type {Edited} from '@/components/Form/EditedRecord'
import {RadioButton} from '@/components/RadioButton/RadioButton'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewCellWithDatePicker} from '@/components/TableView/TableViewCellWithDatePicker'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useCloseButton} from '@/components/TopBarButton/closeButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useUnsavedChanges} from '@/navigation/host/unsavedChanges'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {now} from '@/platform/clock/clock'
import {showAlert} from '@/platform/dialogs/dialogs'
import {type CareEventRecord, updateCareEvent} from '@/state/careEvents/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'

import {EditedCareEvent} from './EditedCareEvent'
import {startOfDay} from './startOfDay'

const CANCEL = 'cancelCareEventDismissButton'

/** "Remind me later": postpones a care event. */
export const CareEventDismissScreen: NavigationComponent = () => {
  const ids = useGlobalNavigationProps('CareEventDismissScreen')
  const close = useCloseButton(CANCEL)
  return (
    <EditedCareEvent {...ids} close={close}>
      {edited => (
        <AnimatedCheckedValueProvider initialValue={'tomorrow' satisfies Choice}>
          <ReminderForm {...ids} edited={edited} onDone={close} />
        </AnimatedCheckedValueProvider>
      )}
    </EditedCareEvent>
  )
}
CareEventDismissScreen.displayName = 'CareEventDismissScreen'
CareEventDismissScreen.navigationOptions = {
  topBar: {title: {text: 'Care Event Reminder'}, leftButtons: [cancelButton(CANCEL)]},
}

type Choice = 'tomorrow' | 'nextWeek' | 'custom'

interface ReminderFormProps {
  vehicleId: string
  careEventId: string
  edited: Edited<CareEventRecord>
  onDone: () => void
}

function ReminderForm({edited, onDone, ...ids}: ReminderFormProps) {
  const [, check] = useAnimatedCheckedValue()
  const [choice, setChoice] = useState<Choice>('tomorrow')
  const [customDate, setCustomDate] = useState(() => new Date(now()))
  const [isPicking, setIsPicking] = useState(false)
  useUnsavedChanges(choice !== 'tomorrow')
  const {send, isSending} = useRequest({
    onSuccess: onDone,
    onError(error) {
      if (!edited.leaveIfGone(error)) showAlert('Oops', 'Unable to dismiss. Please try again.')
    },
  })

  const choose = (next: Choice) => {
    check(next)
    setChoice(next)
    setCustomDate(new Date(now()))
    setIsPicking(next === 'custom')
  }
  const save = () => {
    const dates = {tomorrow: startOfDay(1), nextWeek: startOfDay(7), custom: customDate}
    const notifyDate = dates[choice].toISOString()
    send(updateCareEvent({...ids, values: {status: 'pending', notifyDate}}))
  }
  useTopBarButton({
    id: 'dismissCareEventButton',
    text: 'Save',
    state: isSending ? 'busy' : 'enabled',
    onPress: save,
  })

  const radioButton = (value: Choice, label: string) => (
    <RadioButton
      value={value}
      label={label}
      onPress={() => choose(value)}
      controlRadius={22}
      innerRadius={8}
      style={{flexGrow: 1}}
    />
  )
  return (
    <>
      <TableViewHeading style={{marginTop: 15}}>Would you like to be reminded?</TableViewHeading>
      <TableView>
        <TableViewCell>{radioButton('tomorrow', 'Tomorrow')}</TableViewCell>
        <TableViewCell>{radioButton('nextWeek', 'Next Week')}</TableViewCell>
        <TableViewCellWithDatePicker
          accessible={false}
          value={customDate}
          earliest={startOfDay(0)}
          onChange={setCustomDate}
          shouldShowValueLabel={choice === 'custom'}
          shouldShow={isPicking}
          onPress={() => choose('custom')}
          onDismiss={() => setIsPicking(false)}
        >
          {radioButton('custom', 'Custom Date')}
        </TableViewCellWithDatePicker>
      </TableView>
    </>
  )
}
