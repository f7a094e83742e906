import type { Outcome } from '@/core/api';
import type { DisplayPreferences, VaultConfiguration, Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { useWrite } from '@/shared/useWrite';

type Send<T> = (viewer: Viewer, change: T) => Promise<Outcome>;

export interface RecordWrite<T> {
  busy: boolean;
  /** `whenBusy` runs instead while an earlier change of the same record has no answer yet. */
  change(members: T, whenBusy?: () => void): void;
}

/**
 * These records are sent whole, so a second write would carry the old values and undo the first. The guard
 * belongs to the record and not to a screen: the person may have gone on to another one that writes it too.
 */
function oneWriteAtATime<T>(send: Send<T>): () => RecordWrite<T> {
  let onItsWay = false;
  return function useRecordWrite() {
    const write = useWrite();
    return {
      busy: write.busy,
      change(members, whenBusy) {
        const viewer = UserStore.getViewer();
        if (!viewer) return;
        if (onItsWay) return whenBusy?.();
        const sendAlone = async () => {
          onItsWay = true;
          try {
            return await send(viewer, members);
          } finally {
            onItsWay = false;
          }
        };
        write.run(sendAlone, { alert: 'Your change was not saved' });
      },
    };
  };
}

/** What friends may see, which notifications come, and how walks count. */
export const useVaultWrite = oneWriteAtATime<VaultConfiguration>(({ vaultConfiguration }, change) =>
  UserActionCreators.setVaultPreferences(UserActionCreators.unCamelCaseVault({ ...vaultConfiguration, ...change })),
);

/** The units, and what the person hides from themselves. */
export const useDisplayWrite = oneWriteAtATime<DisplayPreferences>(({ displayPreferences }, change) =>
  UserActionCreators.setDisplayPreferences({ ...displayPreferences, ...change }),
);
