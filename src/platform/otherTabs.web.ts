export async function runUnlessInOtherTab(task: string, work: () => Promise<void>): Promise<void> {
  let isSupported = false;
  // Browsers have the Web Locks API only in secure contexts. They reject the request if the page may not store anything. In
  // both cases, `work` runs without a lock.
  await navigator.locks
    ?.request(task, { ifAvailable: true }, async (lock) => {
      isSupported = true;
      if (lock) await work();
    })
    .catch(console.log);
  if (!isSupported) await work();
}
