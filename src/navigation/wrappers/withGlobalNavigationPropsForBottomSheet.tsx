import {type Context, useContext, useLayoutEffect} from 'react'

import {GlobalNavigationPropsComponentIdContext} from '@/state/globalNavigationProps/componentId'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'

import {createWrapper} from './createWrapper'

interface DismissibleSheet {
  /** Unique in the application: a sheet's props are kept under it. */
  name: string
  /** Called whenever the sheet has been dismissed. */
  onDismiss?: () => void
}

/** Gives a sheet a record of its own. It ends with each dismissal, so that the sheet opens without what
 * it showed before. */
export const withGlobalNavigationPropsForBottomSheet = <Sheet extends DismissibleSheet>(
  SheetContext: Context<Sheet>,
) =>
  createWrapper('GlobalNavigationPropsContainer', ({children}) => {
    const sheet = useContext(SheetContext)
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
