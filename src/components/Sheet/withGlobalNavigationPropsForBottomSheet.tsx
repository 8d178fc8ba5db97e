import {useLayoutEffect} from 'react'
import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {GlobalNavigationPropsComponentIdContext} from '@/state/globalNavigationProps/componentId'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import type {BottomSheet} from './bottomSheet.types'

/** Gives a sheet a record of its own. It ends with each dismissal, so that the sheet opens without what
 * it showed before. */
export const withGlobalNavigationPropsForBottomSheet = (useSheet: () => BottomSheet) =>
  createWrapper('GlobalNavigationPropsContainer', ({children}) => {
    const sheet = useSheet()
    const {dissocProps} = useGlobalNavigationPropsActions()
    useLayoutEffect(() => {
      sheet.onDismiss = () => dissocProps(sheet.name)
    }, [sheet, dissocProps])
    return (
      <GlobalNavigationPropsComponentIdContext value={sheet.name}>
        {children}
      </GlobalNavigationPropsComponentIdContext>
    )
  })
