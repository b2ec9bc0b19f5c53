/** Asks the browser not to clear the app's data when space runs low. Some browsers ask the user. */
export async function requestLastingStorage(): Promise<void> {
  if (!(await navigator.storage.persisted())) await navigator.storage.persist()
}
