import {useState} from 'react'

/** Lets only one picker of a screen be open at a time. Pass `picker.of('itsName')` to each row. */
export function useOpenPicker<Name extends string>() {
  const [openName, setOpenName] = useState<Name | null>(null)
  return {
    close: () => setOpenName(null),
    of: (name: Name) => ({
      shouldShow: openName === name,
      onPress: () => setOpenName(openName === name ? null : name),
      // A dialog may report that it has closed after another one has opened.
      onDismiss: () => setOpenName(current => (current === name ? null : current)),
    }),
  }
}
