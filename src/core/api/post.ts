import { ApiClient } from './ApiClient';
import { type ApiResponse, stored } from './response';

/** A write that fails when the back end refuses it. `only` is as for `postJson`. */
export const post = <T = object>(path: string, body?: object, only?: readonly string[]): Promise<ApiResponse<T>> =>
  stored(ApiClient.postJson<T>(path, null, body, only));
