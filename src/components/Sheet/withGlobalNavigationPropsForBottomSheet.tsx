import {useLayoutEffect} from 'react'

import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {GlobalNavigationPropsComponentIdContext} from '@/state/globalNavigationProps/componentId'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'

import type {BottomSheet} from './bottomSheet.types'

/** Gives a sheet inputs of its own. They are removed when it closes, so that it opens without its former
 * content. */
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
