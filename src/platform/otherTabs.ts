/**
 * Runs `work` unless another tab of the browser is running it at the moment. A tab that closes no longer counts. On phones
 * there are no tabs.
 */
export async function unlessInOtherTab(_task: string, work: () => Promise<void>): Promise<void> {
  await work();
}
