/*
 * Compares two back ends that run side by side, one without records and one with 10,000. The store
 * is filled once, and each of seven rounds then starts both servers, sends them requests in turn
 * and stops them again. A round gives one ratio for the start and one for the answers, and the
 * medians of these must not exceed the limit.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { sampleId } from '../../backend/account/samplePeople';
import { addDays, fullAndShortDay } from '../../backend/life';
import { dataFile, openFile } from '../../backend/store/file';
import { Store } from '../../backend/store/store';
import { killServer, startServer } from '../../backend/store/testing';
import { signIn } from '../../backend/testing';
import { newRecordId, WrittenRecords } from '../../backend/written';
import { isWithinLimit, median } from './measure';

const RECORDS = 10_000;
const ROUNDS = 7;
const LIMIT = 1.5;
const { full } = fullAndShortDay(new Date().toLocaleDateString('sv'));

/** Writes readings of the sample person, spread over many days, including the day that is requested later. */
async function fill(folder: string): Promise<void> {
  const file = openFile(dataFile(folder));
  const store = new Store(file);
  const written = new WrittenRecords(store);
  const kinds = ['weight', 'bodyfat', 'heartrate', 'hrv', 'bloodsugar'] as const;
  await store.transaction(async () => {
    for (let i = 0; i < RECORDS; i++) {
      // `full` gets the records 0 to 4, the day before it 5 to 9, and so on for 400 days. After
      // 2000 records it begins again, so each day ends up with five records of each kind.
      const day = addDays(full, -(Math.floor(i / kinds.length) % 400));
      const record = { id: newRecordId(day), time: `${day}T12:00:00Z`, value: i, service: 'quorvel' };
      written.add({ id: sampleId('maya') }, kinds[i % kinds.length] ?? 'weight', day, record);
    }
    return true;
  });
  file.close();
}

async function start(folder: string) {
  const started = performance.now();
  const server = await startServer(folder);
  // The time ends here, so the sign-in below isn't part of it.
  const ready = performance.now() - started;
  return { child: server.child, ready, maya: await signIn('maya', server), answers: [] as number[] };
}

/**
 * Returns how many times longer a back end with many records takes than an empty one. The requests alternate, so that a
 * busy moment of the machine affects both.
 */
async function measure(folder: string) {
  const running: Awaited<ReturnType<typeof start>>[] = [];
  try {
    // Each server is added as soon as it runs, so that the `finally` block stops the first one
    // even if the second fails to start. The order matters, too: `ratio` expects the back end
    // without records first.
    for (const name of ['none', 'full']) running.push(await start(join(folder, name)));
    for (let i = 0; i < 100; i++)
      for (const { maya, answers } of running) {
        const asked = performance.now();
        const { status } = await maya.get(`v1/data/user/${maya.id}/date/${full}/tarrow/`);
        if (status !== 'ok') throw new Error('The day was refused');
        answers.push(performance.now() - asked);
      }
    // 4 ms without records and 5 ms with them give 1.25. A missing time gives NaN, which fails the
    // limit.
    const ratio = ([none = Number.NaN, many = Number.NaN]: number[]) => many / none;
    return {
      ready: ratio(running.map(({ ready }) => ready)),
      day: ratio(running.map(({ answers }) => median(answers))),
    };
  } finally {
    for (const { child } of running) await killServer(child);
  }
}

/** Whether the back end is as fast with many records as with none. */
export async function benchmarkManyRecords(): Promise<boolean> {
  const folder = mkdtempSync(join(tmpdir(), 'quorvel-'));
  try {
    await fill(join(folder, 'full'));
    const rounds = [];
    for (let i = 0; i < ROUNDS; i++) rounds.push(await measure(folder));
    // The array holds both results before `every` looks at them, so both figures are printed even
    // if the first is too high.
    return [
      isWithinLimit(
        'start of the back end with 10,000 records, against none',
        median(rounds.map(({ ready }) => ready)),
        LIMIT,
      ),
      isWithinLimit('a day’s answer with 10,000 records, against none', median(rounds.map(({ day }) => day)), LIMIT),
    ].every(Boolean);
  } finally {
    rmSync(folder, { recursive: true });
  }
}
