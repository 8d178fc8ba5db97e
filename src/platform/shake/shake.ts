import RNShake from 'react-native-shake'

/** Answers whether the user lets the application feel how the phone is moved. */
export const askToFeelShakes = async () => true

/** Calls the listener each time the phone is shaken; answers with the way to stop. */
export function onShake(listener: () => void): () => void {
  const subscription = RNShake.addListener(listener)
  return () => subscription.remove()
}
