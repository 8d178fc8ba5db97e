import {mapValues} from 'es-toolkit'
import {type ComponentType, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {makeMutable, type SharedValue, useDerivedValue} from 'react-native-reanimated'

import type {Form} from '@/components/Form/useForm'
import {useRequestForm} from '@/components/Form/useRequestForm'
import {Page} from '@/components/Layout/Page'
import {LearnMoreLink} from '@/components/Link/LearnMoreLink'
import {useSharedState} from '@/components/Motion/useSharedState'
import {ServerData} from '@/components/ServerData/ServerData'
import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {useClose} from '@/navigation/commands/useClose'
import {useUnsavedChanges} from '@/navigation/host/unsavedChanges'
import {useKept} from '@/navigation/host/useKept'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {changeDriveAlerts} from '@/state/driveAlerts/actions'
import type {DriveAlertSettings} from '@/state/driveAlerts/settings'
import type {NameAboutVehicle} from '@/state/globalNavigationProps/inputs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {PatchOperation} from '@/state/requests/patchOperation'

import {useDriveAlertSettings} from './useDriveAlertSettings'

/** The values of the form, in the user's units. */
interface Values<Choices, Amount extends string> {
  choices: Choices
  /** The values of sliders. */
  amounts: Record<Amount, number>
}

export interface NotificationRuleControlsProps<
  Choices extends object,
  Amount extends string = never,
> {
  /** The name of controls without a label, for screen readers. */
  title: string
  form: Pick<Form<Choices>, 'values' | 'setValue'>
  /** They follow the sliders, and are read when the user saves. */
  amounts: Record<Amount, SharedValue<number>>
  units: PreferredUnits
}

export interface NotificationRule<Choices extends object, Amount extends string = never> {
  /** Undefined while the service has no such rule for the vehicle. */
  read: (settings: DriveAlertSettings, units: PreferredUnits) => Values<Choices, Amount> | undefined
  /** Gets the stored values too, so that a value which the user has not changed is sent back exactly and not
   * rounded. */
  write: (
    values: Values<Choices, Amount>,
    units: PreferredUnits,
    before: DriveAlertSettings,
  ) => readonly PatchOperation[]
  Controls: ComponentType<NotificationRuleControlsProps<Choices, Amount>>
}

interface Surroundings {
  title: string
  /** The first part of the ids of the buttons. */
  buttons: string
  explanation: string
  article?: {url: string; text: string}
  layout: keyof typeof layouts
  /** The message when the change could not be saved. */
  failure?: string
}

/** Creates the screen on which the user changes one notification rule of a vehicle. */
export function createNotificationRuleScreen<Choices extends object, Amount extends string>(
  name: NameAboutVehicle,
  rule: NotificationRule<Choices, Amount> & Surroundings,
): NavigationComponent {
  const {article, buttons, explanation, layout, read, title} = rule
  const closeId = `${buttons}CancelButton`

  const NotificationRuleScreen: NavigationComponent = () => {
    const {vehicleId} = useGlobalNavigationProps(name)
    const {settings, fetch} = useDriveAlertSettings({vehicleId})
    const units = usePreferredUnits()
    const close = useClose('modal')
    const link = article && <LearnMoreLink url={article.url}>{article.text}</LearnMoreLink>
    const isAboveForm = layout === 'sentence' || layout === 'paragraphs'
    return (
      <Page contentContainerStyle={styles.screen}>
        <ServerData name="the settings" fetch={fetch} data={settings}>
          {settings => {
            const stored = read(settings, units)
            return (
              <>
                <Text style={[styles.explanation, layouts[layout]]}>{explanation}</Text>
                {isAboveForm && link}
                {stored && (
                  <RuleForm
                    rule={rule}
                    settings={settings}
                    stored={stored}
                    units={units}
                    close={close}
                  />
                )}
                {!isAboveForm && link}
              </>
            )
          }}
        </ServerData>
      </Page>
    )
  }
  NotificationRuleScreen.navigationOptions = {
    topBar: {title: {text: title}, leftButtons: [cancelButton(closeId)]},
  }
  return NotificationRuleScreen
}

interface RuleFormProps<Choices extends object, Amount extends string> {
  rule: NotificationRule<Choices, Amount> & Surroundings
  settings: DriveAlertSettings
  stored: Values<Choices, Amount>
  units: PreferredUnits
  close: () => void
}

function RuleForm<Choices extends object, Amount extends string>({
  close,
  rule: {buttons, Controls, failure, title, write},
  ...atFirst
}: RuleFormProps<Choices, Amount>) {
  // Kept from the first render: the units and the stored values must not change while the user edits.
  const [{settings, stored, units}] = useState(atFirst)
  const amounts = useKept('amounts', () => mapValues(stored.amounts, amount => makeMutable(amount)))
  const form = useRequestForm({
    initialValues: stored.choices,
    toRequest(choices) {
      // A slider may still be moving to the next value.
      const shown = mapValues(amounts, amount => Math.round(amount.get()))
      return changeDriveAlerts(settings, write({choices, amounts: shown}, units, settings))
    },
    onSuccess: close,
    onError: responseError => showConditionalVehicleErrorAlert({responseError, message: failure}),
  })
  const isMoved = useSharedState(
    useDerivedValue(() =>
      Object.entries(amounts).some(
        ([name, amount]) =>
          (amount as SharedValue<number>).get() !== stored.amounts[name as Amount],
      ),
    ),
  )
  useUnsavedChanges(isMoved)
  useTopBarButton({
    id: `${buttons}SaveButton`,
    text: 'Save',
    state: form.isSubmitting ? 'busy' : 'enabled',
    onPress: form.submit,
  })
  return (
    <View style={styles.form}>
      <Controls title={title} form={form} amounts={amounts} units={units} />
    </View>
  )
}

const layouts = StyleSheet.create({
  sentence: {textAlign: 'center'},
  paragraphs: {textAlign: 'left'},
  slider: {textAlign: 'center', width: '70%', alignSelf: 'center'},
  switch: {textAlign: 'center'},
})

const styles = StyleSheet.create({
  screen: {flexGrow: 1, paddingVertical: 30, gap: 10},
  explanation: {paddingHorizontal: 15, lineHeight: 20},
  form: {gap: 25, marginVertical: 15},
})
