/** Does work that nobody waits for. A failure, such as a full disk, would otherwise end the service. */
export async function inBackground(work: () => unknown) {
  try {
    await work()
  } catch (error) {
    console.error('Work in the background has failed:', error)
  }
}
