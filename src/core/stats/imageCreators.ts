/*
 * Loads rendered cards into the store and deletes them or their images on the back end. Requests
 * go through `read` or `write`, and the callbacks passed to these hand the results to
 * `StatActions`. Deletions wait for the back end first, so the store drops nothing when a request
 * throws.
 */
import { ApiClient, isFreshResponse, type Outcome, path, rejectUnlessDeleted, unsentFailure } from '@/core/api';
import type { Stat } from './records';
import { read, write } from './requests';
import { StatActions } from './StatActions';

/** How the back end crops and scales a full-screen photo. */
const LARGE = 'w=1200&h=1200&fm=pjpg&crop=entropy&fit=crop&q=55';

const deleteById = (address: string, id: string): Promise<Outcome> =>
  write(async () => {
    await rejectUnlessDeleted(ApiClient.deleteJson(address));
    StatActions.receiveImageDeleted(id);
  });

function deleteStatByIdAndSlug(id: string | undefined, slug: string | undefined): Promise<Outcome> {
  if (!id) return unsentFailure();
  return write(async () => {
    await rejectUnlessDeleted(ApiClient.deleteJson(path`image/stat/${id}`));
    // Without a slug the back end still deletes the stat, but the store isn't told.
    if (slug) StatActions.receiveStatImageDeletion(slug);
  });
}

export const imageActionCreators = {
  fetchLatestStatData: (userId: string, num = 5, force = false): Promise<boolean> =>
    read(
      ApiClient.getJson<{ stats: Stat[] }>(path`data/user/${userId}/latest/stats`, { num }, 18_000, force),
      (response) => {
        const { stats } = response;
        // Fewer stats than asked for means there are no more: with `num` 5, three stats give `all`
        // true, five give false. A response that isn't fresh skips this action but still reaches
        // `receiveViewerStats`.
        if (stats && isFreshResponse(response)) StatActions.receiveLatestStats({ stats, all: stats.length < num });
        StatActions.receiveViewerStats(stats);
      },
    ),
  fetchStatForSlug: (slug: string, large = false): Promise<boolean> =>
    read(
      ApiClient.getJson<{ stats: Stat }>(path`image/stat/${slug}/`, {
        params: large ? LARGE : '',
      }),
      ({ stats }) => {
        StatActions.receiveSingleStat(stats);
      },
    ),

  deleteStat: ({ id, slug }: Stat): Promise<Outcome> => deleteStatByIdAndSlug(id, slug),
  deleteStatByIdAndSlug,
  deleteImage: (id: string): Promise<Outcome> => deleteById(path`image/${id}/`, id),
  /** Deletes the image of a rendered card. */
  deleteRenderImage: (id: string): Promise<Outcome> => deleteById(path`image/delete/stat/${id}/`, id),
};
