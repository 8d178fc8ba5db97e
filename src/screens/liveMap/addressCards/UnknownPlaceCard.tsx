import {useRef} from 'react'

import {
  type BottomCardSheetHandle,
  BottomCardSheetOverlay,
} from '@/components/BottomCardSheetOverlay/BottomCardSheetOverlay'
import {Header} from '@/components/Sheet/Header'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {HEADER_HEIGHT} from './AddressCard'

/** For a vehicle that has not reported its position yet. */
export function UnknownPlaceCard({title}: {title: string}) {
  const card = useRef<BottomCardSheetHandle>(null)
  const {bottom} = useSafeAreaInsets()
  return (
    <BottomCardSheetOverlay ref={card} name={title} height={HEADER_HEIGHT + bottom}>
      <Header
        title={title}
        subtitle="The vehicle has not reported its position yet."
        onClosePress={() => card.current?.dismiss()}
        style={{height: HEADER_HEIGHT}}
      />
    </BottomCardSheetOverlay>
  )
}
