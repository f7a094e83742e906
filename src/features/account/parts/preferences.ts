import type { Outcome } from '@/core/api';
import type { DisplayPreferences, VaultConfiguration, Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { useWrite } from '@/shared/hooks/useWrite';

type Send<T> = (viewer: Viewer, change: T) => Promise<Outcome>;

/**
 * These records are sent whole, so a second write would carry the old values and undo the first. The guard
 * belongs to the record and not to a screen: the person may have gone on to another one that writes it too.
 */
const onTheirWay = new Set<keyof Viewer>();

function useRecordWrite<T>(record: keyof Viewer, send: Send<T>) {
  const write = useWrite();
  /** `whenBusy` runs instead while an earlier change of the same record has no answer yet. */
  const change = (members: T, whenBusy?: () => void): void => {
    const viewer = UserStore.getViewer();
    if (onTheirWay.has(record)) whenBusy?.();
    else if (viewer)
      write.run(
        () => {
          onTheirWay.add(record);
          return send(viewer, members).finally(() => onTheirWay.delete(record));
        },
        { alert: 'Your change was not saved' },
      );
  };
  return { busy: write.busy, change };
}

/** What friends may see, which notifications come, and how walks count. */
export const useVaultWrite = () =>
  useRecordWrite<VaultConfiguration>('vaultConfiguration', ({ vaultConfiguration }, change) =>
    UserActionCreators.setVaultPreferences(UserActionCreators.unCamelCaseVault({ ...vaultConfiguration, ...change })),
  );

/** The units, and what the person hides from themselves. */
export const useDisplayWrite = () =>
  useRecordWrite<DisplayPreferences>('displayPreferences', ({ displayPreferences }, change) =>
    UserActionCreators.setDisplayPreferences({ ...displayPreferences, ...change }),
  );
