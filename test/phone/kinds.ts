import type {View} from './views'

export const isScreen = ({viewName}: View) => /^RNS(Modal)?Screen$/.test(viewName)
export const isField = ({viewName}: View) => /TextInput(View)?$/.test(viewName)
/** It lies in a window of its own. */
export const isModal = ({viewName}: View) => viewName === 'ModalHostView'
export const isScroller = ({viewName}: View) => viewName.endsWith('ScrollView')
/** iOS shows it as a sheet, below whose upper edge the last screen can be seen. */
export const isPageSheet = ({props}: View) =>
  /^(pageSheet|formSheet|modal)$/.test(String(props.stackPresentation))
export const isWritten = (view: View) => view.viewName === 'RCTText' || isField(view)
/** It hears the gestures on what it surrounds. */
export const isDetector = ({viewName}: View) => viewName === 'RNGestureHandlerDetector'
