/*
 * Measures whether the back end starts and answers as quickly with 10,000 records as with none. It
 * writes the records straight into a store in a temporary folder, closes the file, and then starts
 * a server seven times on each of two folders. The ratios are taken within each round, and their
 * medians are compared with the limit.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { sampleId } from '../../backend/account/samplePeople';
import { addDays, sampleDays } from '../../backend/life';
import { dataFile, openFile } from '../../backend/store/file';
import { Store } from '../../backend/store/store';
import { kill, startServer } from '../../backend/store/testing';
import { signIn } from '../../backend/testing';
import { newId, Written } from '../../backend/written';
import { holds, median } from './measure';

const RECORDS = 10_000;
const ROUNDS = 7;
const LIMIT = 1.5;
/**
 * The Swedish locale writes a date as year, month and day with hyphens.
 */
const { full } = sampleDays(new Date().toLocaleDateString('sv'));

/** Readings of the sample person, spread over her days, the one that is asked for among them. */
async function fill(folder: string): Promise<void> {
  const file = openFile(dataFile(folder));
  const store = new Store(file);
  const written = new Written(store);
  const kinds = ['weight', 'bodyfat', 'heartrate', 'hrv', 'bloodsugar'];
  await store.together(async () => {
    for (let i = 0; i < RECORDS; i++) {
      // Five records in a row share a day, one of each kind. Record 7 falls one day before `full`,
      // and record 1999 falls 399 days before it. Record 2000 starts at `full` again, so each of
      // the 400 days gets 25 records.
      const day = addDays(full, -(Math.floor(i / kinds.length) % 400));
      const record = { id: newId(day), time: `${day}T12:00:00Z`, value: i, service: 'quorvel' };
      written.add({ id: sampleId('maya') }, kinds[i % kinds.length] ?? '', day, record);
    }
    return true;
  });
  file.close();
}

async function measure(folder: string) {
  const started = performance.now();
  const server = await startServer(folder);
  // Taken before the sign-in, so that only the start counts.
  const ready = performance.now() - started;
  try {
    const maya = await signIn('maya', server);
    const answers: number[] = [];
    for (let i = 0; i < 50; i++) {
      const asked = performance.now();
      const { status } = await maya.get(`v1/data/user/${maya.id}/date/${full}/tarrow/`);
      // A refusal could come faster than an answer and would distort the median.
      if (status !== 'ok') throw new Error('The day was refused');
      answers.push(performance.now() - asked);
    }
    return { ready, day: median(answers) };
  } finally {
    await kill(server.child);
  }
}

/** Whether the back end is as quick with much written to it as with nothing. */
export async function lastingData(): Promise<boolean> {
  const folder = mkdtempSync(join(tmpdir(), 'quorvel-'));
  try {
    await fill(join(folder, 'full'));
    const rounds = [];
    for (let i = 0; i < ROUNDS; i++)
      rounds.push({ none: await measure(join(folder, 'none')), many: await measure(join(folder, 'full')) });
    let held = true;
    for (const [what, words] of [
      ['ready', 'start of the back end'],
      ['day', 'a day’s answer'],
    ] as const) {
      const ratio = median(rounds.map(({ none, many }) => many[what] / none[what]));
      // The call comes before `held`, so the second ratio is checked even if the first was too
      // high.
      held = holds(`${words} with 10,000 records, against none`, ratio, LIMIT) && held;
    }
    return held;
  } finally {
    rmSync(folder, { recursive: true });
  }
}
