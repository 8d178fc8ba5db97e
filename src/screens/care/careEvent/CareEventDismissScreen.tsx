import {useState} from 'react'

import {
  AnimatedCheckedValueProvider,
  useAnimatedCheckedValue,
} from '@/components/AnimatedCheckedValue/AnimatedCheckedValueProvider'
import type {Edited} from '@/components/Form/EditedRecord'
import {useRequestForm} from '@/components/Form/useRequestForm'
import {RadioButton} from '@/components/RadioButton/RadioButton'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewCellWithDatePicker} from '@/components/TableView/TableViewCellWithDatePicker'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {now} from '@/platform/clock/clock'
import {showAlert} from '@/platform/dialogs/dialogs'
import {type CareEventRecord, updateCareEvent} from '@/state/careEvents/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {EditedCareEvent} from './EditedCareEvent'
import {startOfDay} from './startOfDay'

/** "Remind me later": postpones a care event. */
export const CareEventDismissScreen: NavigationComponent = () => {
  const ids = useGlobalNavigationProps('CareEventDismissScreen')
  const close = useClose('modal')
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
CareEventDismissScreen.navigationOptions = {
  topBar: {
    title: {text: 'Care Event Reminder'},
    leftButtons: [cancelButton('cancelCareEventDismissButton')],
  },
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
  const [isPicking, setIsPicking] = useState(false)
  const [today] = useState(() => new Date(now()))
  const form = useRequestForm({
    initialValues: {choice: 'tomorrow' as Choice, customDate: today},
    toRequest({choice, customDate}) {
      const dates = {tomorrow: startOfDay(1), nextWeek: startOfDay(7), custom: customDate}
      const notifyDate = dates[choice].toISOString()
      return updateCareEvent({...ids, values: {status: 'pending', notifyDate}})
    },
    onSuccess: onDone,
    onError(error) {
      if (!edited.leaveIfGone(error)) showAlert('Oops', 'Unable to dismiss. Please try again.')
    },
  })

  const choose = (next: Choice) => {
    check(next)
    form.setValue('choice', next)
    form.setValue('customDate', today)
    setIsPicking(next === 'custom')
  }
  useTopBarButton({
    id: 'dismissCareEventButton',
    text: 'Save',
    state: form.isSubmitting ? 'busy' : 'enabled',
    onPress: form.submit,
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
          {...form.control('customDate')}
          earliest={startOfDay(0)}
          shouldShowValueLabel={form.values.choice === 'custom'}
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
