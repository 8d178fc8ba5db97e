import {isAvailableAsync, requestReview} from 'expo-store-review'

/** Asks for a review in the store. The system decides whether the user sees it. */
export async function requestStoreReview(): Promise<void> {
  if (await isAvailableAsync()) await requestReview()
}
