import type {RefObject} from 'react'
import type {ViewInstance} from 'react-native'

import {useActionSheet} from '@/components/ActionSheet/useActionSheet'
import {copyText} from '@/platform/clipboard/clipboard'
import {Logger} from '@/platform/logger/Logger'

import {useMapApplications} from './useMapApplications'

interface Place {
  latitude: number
  longitude: number
  address?: string
  /** The control beside which the sheet opens. */
  anchor?: RefObject<ViewInstance | null>
}

/** Returns the function that lets the user open a place in another map application. */
export function useShowMapAppsActionSheetCallback({latitude, longitude, address, anchor}: Place) {
  const applications = useMapApplications({latitude, longitude})
  const showActionSheet = useActionSheet()
  return () =>
    showActionSheet({
      options: [
        ...applications.map(({name, open}) => ({
          title: `Open in ${name}`,
          onPress: () => void open().catch(Logger.error),
        })),
        {
          title: address ? 'Copy Address' : 'Copy Location',
          onPress: () => void copyText(address || `${latitude}, ${longitude}`).catch(Logger.error),
        },
      ],
      anchor,
    })
}
