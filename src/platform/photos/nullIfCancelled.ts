/** Asks a piece of react-native-image-crop-picker, which fails when the user backs out. */
export async function nullIfCancelled<Answer>(ask: () => Promise<Answer>): Promise<Answer | null> {
  try {
    return await ask()
  } catch (failure) {
    if (isCancellation(failure)) return null
    throw failure
  }
}

const isCancellation = (failure: unknown) =>
  failure instanceof Error &&
  'code' in failure &&
  String(failure.code).toLowerCase() === 'e_picker_cancelled'
