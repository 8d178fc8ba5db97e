import {type RefObject, useRef} from 'react'
import {StyleSheet, View, type ViewInstance} from 'react-native'

import {useActionSheet} from '@/components/ActionSheet/useActionSheet'
import {Button} from '@/components/Button/Button'
import {TextButton} from '@/components/Button/TextButton'
import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useClose} from '@/navigation/commands/useClose'
import {screen} from '@/navigation/rootLayout'
import {showAlert} from '@/platform/dialogs/dialogs'
import {type CareEventRecord, updateCareEvent} from '@/state/careEvents/actions'
import {useRequest} from '@/state/requests/useRequest'
import {useTheme} from '@/themes/useTheme'

/** The actions for a service that is not done yet: complete it, be reminded later, or skip it. */
export function CareEventActions({event}: {event: CareEventRecord}) {
  const ids = {vehicleId: event.vehicleId, careEventId: event._id}
  const theme = useTheme()
  const skipButton = useRef<ViewInstance>(null)
  const askToSkip = useSkipping(ids, skipButton)
  return (
    <View style={styles.actions}>
      <Button
        onPress={() =>
          ThrottleNavigation.showModal({
            stack: {
              id: 'CareEventCompleteStack',
              children: [screen('CareEventCompleteScreen', ids)],
            },
          })
        }
      >
        Complete
      </Button>
      <Button
        onPress={() =>
          ThrottleNavigation.showModal({
            stack: {id: 'CareEventDismissStack', children: [screen('CareEventDismissScreen', ids)]},
          })
        }
        style={{
          backgroundColor: 'transparent',
          borderWidth: 1,
          borderColor: theme['button/secondary'],
          color: theme['button/secondary-text'],
        }}
      >
        Remind me later
      </Button>
      <TextButton
        ref={skipButton}
        onPress={askToSkip}
        style={{color: theme['text/body'], textTransform: 'uppercase'}}
      >
        Skip this Care Event
      </TextButton>
    </View>
  )
}

function useSkipping(
  ids: {vehicleId: string; careEventId: string},
  anchor: RefObject<ViewInstance | null>,
) {
  const showActionSheet = useActionSheet()
  const {send, isSending} = useRequest({
    onSuccess: useClose(),
    onError: () => showAlert('Oops', 'Unable to skip. Please try again.'),
  })
  useBusyOverlay(isSending)
  return () =>
    showActionSheet({
      title: 'Skip Care Event?',
      message: 'Are you sure you want to skip this Care Event?',
      options: [
        {
          title: 'Skip',
          onPress: () => send(updateCareEvent({...ids, values: {status: 'skipped'}})),
        },
      ],
      anchor,
    })
}

const styles = StyleSheet.create({
  actions: {
    marginTop: 'auto',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 500,
    paddingHorizontal: 20,
    paddingBottom: 20,
    gap: 15,
  },
})
