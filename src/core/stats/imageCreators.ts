import { ApiClient, path, stored } from '@/core/api';
import { attempt } from './attempt';
import type { Stat } from './records';
import { StatActions } from './StatActions';

/** How the back end is to cut a photo that fills a screen. */
const LARGE = 'w=1200&h=1200&fm=pjpg&crop=entropy&fit=crop&q=55';

const deleteById = (address: string, id: string): Promise<void> =>
  attempt(async () => {
    await stored(ApiClient.deleteJson(address));
    StatActions.receiveImageDeleted(id);
  });

async function deleteStatByIdAndSlug(id: string | undefined, slug: string | undefined): Promise<void> {
  if (!id) return;
  try {
    await stored(ApiClient.deleteJson(path`image/stat/${id}`));
    if (slug) StatActions.receiveStatImageDeletion(slug);
  } catch (error) {
    console.log('Deleting a card failed', error);
  }
}

export const imageCreators = {
  fetchLatestStatData: (userId: string, num = 5, force = false): Promise<void> =>
    attempt(async () => {
      const { stats } = await ApiClient.getJson<{ stats: Stat[] }>(
        path`data/user/${userId}/latest/stats`,
        { num },
        18_000,
        force,
      );
      StatActions.receiveViewerStats(stats);
    }),
  fetchStatForSlug: (slug: string, large = false): Promise<void> =>
    attempt(async () => {
      const { stats } = await ApiClient.getJson<{ stats: Stat }>(path`image/stat/${slug}/`, {
        params: large ? LARGE : '',
      });
      StatActions.receiveSingleStat(stats);
    }),

  deleteStat: ({ id, slug }: Stat): Promise<void> => deleteStatByIdAndSlug(id, slug),
  deleteStatByIdAndSlug,
  deleteImage: (id: string): Promise<void> => deleteById(path`image/${id}/`, id),
  /** Of a drawn card. */
  deleteRenderImage: (id: string): Promise<void> => deleteById(path`image/delete/stat/${id}/`, id),
};
