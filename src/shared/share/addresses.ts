import { ApiClient, path } from '@/core/api';
import { toQueryString } from '@/core/api/url';
import type { DateTime } from '@/core/time';
import { alert } from '@/platform/alert';
import { openUrl } from '@/platform/openUrl';
import { settings } from '@/settings';

type Id = string | null | undefined;

/** Returns the URL where the app can be installed. The tag identifies the invitation that contains this URL. */
export const inviteLink = (tag?: string): string =>
  `${ApiClient.getWebviewBase()}app/${tag ? `?${toQueryString({ ref: tag })}` : ''}`;

export function getSharedCardUrl(username: Id, renderId: Id, layout: string, date?: DateTime): string {
  const card = path`${username}/${renderId}/${layout}/`;
  return card && date ? `${ApiClient.getWebviewBase()}${card}${date.format('YYYY/MM/DD')}/` : '';
}

/** The URL of an uploaded picture. */
export function getUrlFromId(userId: Id, imageId: Id): string {
  const image = path`image/orig/${userId}/${imageId}.png`;
  return image && settings.uploadStorage + image;
}

const tellNoMailApp = (text: string): void => alert('', text);

/** Opens a draft in the mail app. Returns at once, and calls `tell` later if no mail app opens. */
export function openMailDraft(subject: string, body: string, { to = '', tell = tellNoMailApp } = {}): void {
  openUrl(`mailto:${to}?${toQueryString({ subject, body })}`).then((opened) => {
    if (opened) return;
    console.error('No app opens mails');
    tell('An error occurred opening email');
  });
}
