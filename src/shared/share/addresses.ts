import { ApiClient, path } from '@/core/api';
import { toQueryString } from '@/core/api/url';
import type { DateTime } from '@/core/time';
import { alert } from '@/platform/alert';
import { openAddress } from '@/platform/openAddress';
import { settings } from '@/settings';

type Id = string | null | undefined;

/** Where people get the app; the tag tells which invitation led there. */
export const inviteLink = (tag?: string): string =>
  `${ApiClient.getWebviewBase()}app/${tag ? `?${toQueryString({ ref: tag })}` : ''}`;

/** Where a shared card can be seen. */
export function shareAddress(username: Id, renderId: Id, layout: string, date?: DateTime): string {
  const card = path`${username}/${renderId}/${layout}/`;
  return card && date ? `${ApiClient.getWebviewBase()}${card}${date.format('YYYY/MM/DD')}/` : '';
}

/** Where a picture is that somebody has uploaded. */
export function getUrlFromId(userId: Id, imageId: Id): string {
  const image = path`image/orig/${userId}/${imageId}.png`;
  return image && settings.uploadStorage + image;
}

const tellNoMailApp = (text: string): void => alert('', text);

/** Opens a mail to write. People need not wait for it, but are told when no mail app takes it. */
export function writeMail(subject: string, body: string, { to = '', tell = tellNoMailApp } = {}): void {
  openAddress(`mailto:${to}?${toQueryString({ subject, body })}`).then((opened) => {
    if (opened) return;
    console.error('No app opens mails');
    tell('An error occured opening email');
  });
}
