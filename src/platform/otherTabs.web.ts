export async function unlessInOtherTab(task: string, work: () => Promise<void>): Promise<void> {
  let isKnown = false;
  // Browsers have locks for pages with a secure address only, and refuse them where a page may keep nothing.
  await navigator.locks
    ?.request(task, { ifAvailable: true }, async (lock) => {
      isKnown = true;
      if (lock) await work();
    })
    .catch(console.log);
  if (!isKnown) await work();
}
