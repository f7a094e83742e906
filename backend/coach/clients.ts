import { type Person, publicUserFields } from '../account/person';
import type { Backend } from '../backend';
import { analysisBacklogOf } from '../food/backlog';
import { maySee } from '../gate';

export const attributeValueOf = ({ attributes }: Person, slug: string): string =>
  attributes.find((attribute) => attribute.slug === slug)?.value ?? '';

/**
 * Returns the coach whom a member had at a time, or undefined if it was none or the automated one. The member's own choice
 * is checked first, because it is newer than the one in the sample data.
 */
export function coachOfMemberAt({ people }: Backend, { attributes, sample }: Person, time: number): Person | undefined {
  const choices = [...attributes, ...sample.attributes].filter(({ slug }) => slug === 'coach_select');
  return people.byId(choices.find(({ created_time }) => Date.parse(created_time) <= time)?.value ?? '');
}

/** A member as listed for a coach. */
function clientOf(backend: Backend, coach: Person, client: Person, origin: string) {
  const { id, name, first_name, photo_url } = publicUserFields(client, origin);
  return {
    id,
    name,
    first_name,
    photo_url,
    coach_unread: Number(attributeValueOf(client, 'coach_unread')) || 0,
    x_unread: Number(attributeValueOf(client, 'x_unread')) || 0,
    x_lastopen: attributeValueOf(client, 'x_lastopen') || undefined,
    idle: attributeValueOf(client, 'idle') === 'true',
    coach: client.user.tags.includes('coach'),
    staff: client.user.tags.includes('admin'),
    ...(maySee(backend, coach, client, 'food') ? analysisBacklogOf(backend, client, origin) : undefined),
  };
}

/**
 * Returns the lists of a coach: members who chose them (`clients`), members without a coach (`unassigned`), and all whom
 * they may help.
 */
export function clientsOf(backend: Backend, coach: Person, origin: string) {
  if (!coach.user.tags.includes('coach')) return { clients: [], all: [], unassigned: [] };
  const newestFirst = backend.people.all().sort((a, b) => b.user.created_time.localeCompare(a.user.created_time));
  const choosing = (coachId: string) =>
    newestFirst
      .filter((member) => member !== coach && member.chosenCoachId === coachId)
      .map((member) => clientOf(backend, coach, member, origin));
  const [clients, unassigned] = [choosing(coach.id), choosing('')];
  const all = [...clients, ...unassigned.filter((one) => !one.coach && !one.staff)];
  if (!coach.user.tags.includes('nutritionist')) return { clients, unassigned, all };
  // The nutrition team analyses all food. So its coaches also get everybody else whose food is still waiting for analysis,
  // such as the clients of other coaches.
  const others = newestFirst
    .filter((member) => member !== coach && !all.some(({ id }) => id === member.id))
    .map((member) => clientOf(backend, coach, member, origin));
  return { clients, unassigned, all: [...all, ...others.filter(({ missing }) => missing)] };
}
