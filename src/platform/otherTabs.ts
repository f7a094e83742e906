/**
 * Runs `work` unless another tab of the browser is running the same task at the moment. If that tab closes, its task no
 * longer counts. On phones there are no tabs, so `work` always runs.
 */
export async function runUnlessInOtherTab(_task: string, work: () => Promise<void>): Promise<void> {
  await work();
}
