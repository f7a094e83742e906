import { ApiClient } from './ApiClient';
import { type Answer, accepted } from './answer';

/** A write that fails when the back end refuses it. */
export const post = <T = object>(path: string, body?: object): Promise<Answer<T>> =>
  accepted(ApiClient.postJson<T>(path, null, body));
