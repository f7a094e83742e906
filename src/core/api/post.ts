import { ApiClient } from './ApiClient';
import { type ApiResponse, rejectIfRefused } from './response';

/** A POST that rejects if the back end refuses it. See `postJson` for `affectedUrls`. */
export const post = <T = object>(
  path: string,
  body?: object,
  affectedUrls?: readonly string[],
): Promise<ApiResponse<T>> => rejectIfRefused(ApiClient.postJson<T>(path, null, body, affectedUrls));
