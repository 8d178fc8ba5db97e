import {useThemedActionSheetDefault} from '@/components/ActionSheet/useThemedActionSheetDefault'
import {copyText} from '@/platform/clipboard/clipboard'
import {showActionSheet} from '@/platform/dialogs/dialogs'
import {Logger} from '@/platform/logger/Logger'

import {useMapApplications} from './useMapApplications'

interface Place {
  latitude: number
  longitude: number
  address?: string
  /** The native tag of the view that an iPad lets the sheet point at. */
  anchor?: number
}

/** Lets the user take a place to another application. */
export function useShowMapAppsActionSheetCallback({latitude, longitude, address, anchor}: Place) {
  const applications = useMapApplications({latitude, longitude})
  const look = useThemedActionSheetDefault()
  return () => {
    const choices = [
      ...applications.map(({name, open}) => ({label: `Open in ${name}`, run: open})),
      {
        label: address ? 'Copy Address' : 'Copy Location',
        run: () => copyText(address || `${latitude}, ${longitude}`),
      },
      {label: 'Cancel', run: async () => {}},
    ]
    showActionSheet(
      {
        ...look,
        options: choices.map(({label}) => label),
        cancelButtonIndex: choices.length - 1,
        anchor,
      },
      index => {
        const choice = choices[index]
        if (choice) choice.run().catch(Logger.error)
        else Logger.error(new Error('buttonIndex not specified'))
      },
    )
  }
}
