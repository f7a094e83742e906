import { existsSync, rmSync } from 'node:fs';
import { dataFile } from '../backend/store/file';

const file = dataFile();
const wasThere = existsSync(file);
// Only these files: DATA_DIR may name a folder that contains other things too.
for (const path of [file, `${file}-journal`]) rmSync(path, { force: true });
console.log(
  wasThere
    ? `Deleted ${file}. The back end begins afresh at its next start; if it is running, start it again.`
    : 'Nothing has been written yet.',
);
