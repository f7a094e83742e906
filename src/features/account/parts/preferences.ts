import { type Outcome, unsent } from '@/core/api';
import { inTurn, isOnItsWay } from '@/core/user/inTurn';
import type { DisplayPreferences, VaultConfiguration, Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { useChoiceWrite } from '@/shared/hooks/useChoiceWrite';

type Send<T> = (viewer: Viewer, change: T) => Promise<Outcome>;

/**
 * These records are sent whole, so a second write would carry the old values and undo the first: each waits for the
 * one before. They wait for the record and not for a screen, as the person may have gone on to another that writes it.
 */
function useRecordWrite<T extends object>(record: keyof Viewer, send: Send<T>) {
  const { choose, busy } = useChoiceWrite();
  /** `whenBusy` runs instead while an earlier change of the same record has no answer yet. */
  const change = (members: T, whenBusy?: () => void): void => {
    const sendLatest = () => {
      const viewer = UserStore.getViewer();
      return viewer ? send(viewer, members) : unsent();
    };
    if (whenBusy && isOnItsWay(record)) whenBusy();
    else
      choose(`${record} ${Object.keys(members)}`, JSON.stringify(members), () => inTurn(record, sendLatest), {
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

/** The units, and what the person hides from themselves. */
export const useDisplayWrite = () =>
  useRecordWrite<DisplayPreferences>('displayPreferences', ({ displayPreferences }, change) =>
    UserActionCreators.setDisplayPreferences({ ...displayPreferences, ...change }),
  );
