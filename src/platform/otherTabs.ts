/**
 * Does what only one of a browser's tabs should be doing, unless another one is at it. A tab that has closed is at nothing
 * any more, and a phone has no tabs.
 */
export async function unlessInOtherTab(_task: string, work: () => Promise<void>): Promise<void> {
  await work();
}
