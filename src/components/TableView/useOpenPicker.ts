import {useState} from 'react'

/** Lets one picker of a screen be open at a time. Each row gets `picker.of('itsName')`. */
export function useOpenPicker<Name extends string>() {
  const [openName, setOpenName] = useState<Name | null>(null)
  return {
    close: () => setOpenName(null),
    of: (name: Name) => ({
      shouldShow: openName === name,
      onPress: () => setOpenName(openName === name ? null : name),
      // A dialog may report its end after another one has opened.
      onDismiss: () => setOpenName(current => (current === name ? null : current)),
    }),
  }
}
