import RNShake from 'react-native-shake'

/** Calls the listener each time the phone is shaken; answers with the way to stop. */
export function onShake(listener: () => void): () => void {
  const subscription = RNShake.addListener(listener)
  return () => subscription.remove()
}
