export async function copyText(text: string): Promise<void> {
  // Pages without HTTPS have no clipboard, but they may still copy what is selected.
  if (!navigator.clipboard) return copySelected(text)
  await navigator.clipboard.writeText(text)
}

function copySelected(text: string) {
  const field = document.createElement('textarea')
  field.value = text
  document.body.append(field)
  field.select()
  document.execCommand('copy')
  field.remove()
}
