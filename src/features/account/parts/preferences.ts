import type { Outcome } from '@/core/api';
import type { DisplayPreferences, User, VaultConfiguration } from '@/core/user/records';
import { isPending, runInSequence } from '@/core/user/runInSequence';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { useChoiceWrite } from '@/shared/hooks/useChoiceWrite';

type Send<T> = (account: User, change: T) => Promise<Outcome>;

/**
 * These records are sent whole, so old values in them would undo what another device has stored. Each write therefore
 * fetches the record first, and waits for the previous write of the same record. The queue belongs to the record and not to
 * a screen, since the user may have moved on to another screen that writes it.
 */
function useRecordWrite<T extends object>(record: keyof User, send: Send<T>) {
  const { choose, busy } = useChoiceWrite();
  /** `whenBusy` runs instead while an earlier write of the same record is pending. */
  const change = (fields: T, whenBusy?: () => void): void => {
    const sendLatest = async () => {
      const account = await UserActionCreators.requestAccount();
      return account.ok ? send(account.value, fields) : account;
    };
    if (whenBusy && isPending(record)) whenBusy();
    else
      choose(`${record} ${Object.keys(fields)}`, JSON.stringify(fields), () => runInSequence(record, sendLatest), {
        alert: 'Your change was not saved',
      });
  };
  return { busy, change };
}

/** What friends may see, which notifications come, and how walks count. */
export const useVaultWrite = () =>
  useRecordWrite<VaultConfiguration>('vaultConfiguration', ({ vaultConfiguration }, change) =>
    UserActionCreators.setVaultPreferences(UserActionCreators.unCamelCaseVault({ ...vaultConfiguration, ...change })),
  );

/** The units, and what users hide from themselves. */
export const useDisplayWrite = () =>
  useRecordWrite<DisplayPreferences>('displayPreferences', ({ displayPreferences }, change) =>
    UserActionCreators.setDisplayPreferences({ ...displayPreferences, ...change }),
  );
