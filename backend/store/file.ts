import { mkdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import Database from 'libsql';
import type { Disk } from './store';

export const dataFile = (folder = process.env.DATA_DIR || '.data'): string => join(folder, 'quorvel.sqlite');

/** The version of the file's format. Increase it when the code can no longer read the rows of earlier versions. */
const VERSION = 1;

export class InUseError extends Error {}

/**
 * Opens the SQLite file of a store, and locks it for this process: two processes would each respond from their own copy in
 * memory. The system releases the lock when the process ends, even after a crash. Throws `InUseError` if another process
 * has locked the file. Any other error means that the file can't be used; it stays as it is.
 */
export function openFile(path: string): Disk & { close(): void } {
  mkdirSync(dirname(path), { recursive: true, mode: 0o700 });
  const database = new Database(path);
  const prepared = (sql: string) => {
    const statement = database.prepare(sql).raw();
    return (...values: string[]): unknown[][] => statement.all(values).filter(Array.isArray);
  };
  const single = (sql: string) => prepared(sql)()[0]?.[0];

  // Deleted data, above all a deleted account, must be overwritten in the file and not stay in its journal.
  database.exec('PRAGMA busy_timeout = 1000; PRAGMA secure_delete = ON');
  try {
    database.exec('PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = TRUNCATE; BEGIN EXCLUSIVE; COMMIT');
  } catch (error) {
    throw error instanceof Database.SqliteError && error.code === 'SQLITE_BUSY' ? new InUseError() : error;
  }
  if (single('SELECT count(*) FROM sqlite_master') === 0)
    database.exec(`BEGIN;
      CREATE TABLE kept (name TEXT NOT NULL, key TEXT NOT NULL, json TEXT NOT NULL, bytes BLOB, UNIQUE (name, key));
      PRAGMA user_version = ${VERSION};
      COMMIT`);
  if (single('PRAGMA user_version') !== VERSION) throw new Error('another version has written it');

  const bytes = prepared('SELECT bytes FROM kept WHERE name = ? AND key = ?');

  return {
    rows: () =>
      prepared('SELECT name, key, json FROM kept ORDER BY rowid')().map(([table, key, json]) => ({
        table: String(table),
        key: String(key),
        json: String(json),
      })),
    bytes(table, key) {
      const found = bytes(table, key)[0]?.[0];
      return Buffer.isBuffer(found) ? new Uint8Array(found).buffer : undefined;
    },
    save(rows) {
      database.exec('BEGIN IMMEDIATE');
      try {
        const remove = database.prepare('DELETE FROM kept WHERE name = ? AND key = ?');
        const put = database.prepare(
          'INSERT INTO kept VALUES (?, ?, ?, ?) ON CONFLICT DO UPDATE SET json = excluded.json, bytes = excluded.bytes',
        );
        for (const { table, key, json, bytes } of rows)
          if (json === undefined) remove.run([table, key]);
          else put.run([table, key, json, bytes ? Buffer.from(bytes) : null]);
        database.exec('COMMIT');
      } catch (error) {
        if (database.inTransaction) database.exec('ROLLBACK');
        throw error;
      }
    },
    close() {
      // The prepared statements keep the connection open after `close`, so the file would stay locked. In the normal
      // locking mode, SQLite releases the lock after the next query.
      database.exec('PRAGMA locking_mode = NORMAL');
      single('SELECT count(*) FROM sqlite_master');
      database.close();
    },
  };
}
