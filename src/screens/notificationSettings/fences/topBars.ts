import {cancelButton} from '@/components/TopBarButton/cancelButton'
import type {ScreenOptions} from '@/navigation/host/host.types'
import type {Fence} from '@/state/fences/fence'

import type {FenceKind} from './fenceKinds'

export const listTopBar = <Kept extends Fence>({
  buttons,
  name,
}: FenceKind<Kept>): ScreenOptions => ({
  topBar: {
    title: {text: `${name}s`},
    rightButtons: [{id: buttons.create, icon: 'plus', accessibilityLabel: `Create ${name}`}],
  },
})

/** `FenceEditor` adds the save button. */
export const editorTopBar = <Kept extends Fence>({
  buttons,
  name,
}: FenceKind<Kept>): ScreenOptions => ({
  topBar: {title: {text: name}, leftButtons: [cancelButton(buttons.cancel)]},
})
