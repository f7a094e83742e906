import type { Outcome } from '@/core/api';
import type { DisplayPreferences, User, VaultConfiguration } from '@/core/user/records';
import { hasPendingWrite, runInSequence } from '@/core/user/runInSequence';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { useChoiceWriteRequest } from '@/shared/hooks/useChoiceWriteRequest';

type Send<T> = (account: User, change: T) => Promise<Outcome>;

/**
 * Returns a function that changes some fields of a record of the account. The request contains the whole record, so
 * outdated fields in it would undo changes from other devices. Each write therefore fetches the record first. It also waits
 * for the previous write of the same record, which may come from a screen that is closed by now.
 */
function useRecordWrite<T extends object>(record: keyof User, send: Send<T>) {
  const { choose, busy } = useChoiceWriteRequest();
  /** If an earlier write of the record is pending and `whenBusy` is given, runs only `whenBusy`. */
  const change = (fields: T, whenBusy?: () => void): void => {
    const sendLatest = async () => {
      const account = await UserActionCreators.requestAccount();
      return account.ok ? send(account.value, fields) : account;
    };
    if (whenBusy && hasPendingWrite(record)) whenBusy();
    else
      choose(`${record} ${Object.keys(fields)}`, JSON.stringify(fields), () => runInSequence(record, sendLatest), {
        alert: 'Your change was not saved',
      });
  };
  return { busy, change };
}

/** Writes what friends may see, which notifications the user gets, and whether walks count as workouts. */
export const useSaveVaultConfiguration = () =>
  useRecordWrite<VaultConfiguration>('vaultConfiguration', ({ vaultConfiguration }, change) =>
    UserActionCreators.setVaultPreferences(UserActionCreators.unCamelCaseVault({ ...vaultConfiguration, ...change })),
  );

/** Writes the units, and whether the app hides weight and age from the user. */
export const useSaveDisplayPreferences = () =>
  useRecordWrite<DisplayPreferences>('displayPreferences', ({ displayPreferences }, change) =>
    UserActionCreators.setDisplayPreferences({ ...displayPreferences, ...change }),
  );
