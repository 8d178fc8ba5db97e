import {useRef} from 'react'

import {
  type BottomCardSheetHandle,
  BottomCardSheetOverlay,
} from '@/components/BottomCardSheetOverlay/BottomCardSheetOverlay'
import {Header} from '@/components/Sheet/Header'
import {useTextHeight} from '@/platform/text/textHeight'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {ADDRESS_HEIGHT} from './AddressCard'

/** For a vehicle that has not reported its position yet. */
export function UnknownPlaceCard({title}: {title: string}) {
  const card = useRef<BottomCardSheetHandle>(null)
  const {bottom} = useSafeAreaInsets()
  const headerHeight = useTextHeight(ADDRESS_HEIGHT)
  return (
    <BottomCardSheetOverlay ref={card} name={title} height={headerHeight + bottom}>
      <Header
        title={title}
        subtitle="The vehicle has not reported its position yet."
        onClosePress={() => card.current?.dismiss()}
        style={{height: headerHeight}}
      />
    </BottomCardSheetOverlay>
  )
}
