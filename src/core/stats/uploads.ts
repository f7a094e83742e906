import {
  ApiClient,
  type ApiResponse,
  createRequestHelpers,
  type Outcome,
  type Query,
  rejectIfRefused,
} from '@/core/api';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import type { FormFile, FormPart } from '@/platform/upload';
import type { PickedImage } from './records';

/** The response as the back end sent it: neither keys nor times are converted. */
export type UploadResponse = ApiResponse<{ id: string }>;

/** The URLs of uploads contain the token: never log one. */
export const uploadUrl = (path: string, query?: Query): string =>
  ApiClient.uri(path, { ...query, vantor_token_id: UserStore.getAuthToken() });

const extensionOf = (name: string): string => name.slice(name.lastIndexOf('.') + 1).toLowerCase();

/** Photos are sent as JPEG, even if the device stores them as HEIF. */
function getFileNames({ uri, fileName }: PickedImage): { filename: string; imageUri: string } {
  const imageUri = uri.replace('file://', '');
  if (!fileName) return { filename: uri.slice(uri.lastIndexOf('/') + 1), imageUri };
  const converted = ['heif', 'heic'].includes(extensionOf(fileName));
  return { filename: converted ? fileName.replace(/hei[fc]/gi, 'jpg') : fileName, imageUri };
}

/** Throws unless the back end accepts the form. */
export const postForm = <T extends object>(
  url: string,
  parts: readonly FormPart[],
  headers?: Record<string, string>,
): Promise<ApiResponse<T>> => rejectIfRefused(ApiClient.postForm<T>(url, parts, headers));

/** Logs only the message, because the rest of an error may contain the URL, and with it the token. */
export const { write: runUpload } = createRequestHelpers((error) =>
  console.warn('upload errored', error instanceof Error ? error.message : error),
);

const upload = (url: string, part: Omit<FormFile, 'file'>, filePath: string): Promise<Outcome<UploadResponse>> =>
  runUpload(() => postForm<{ id: string }>(url, [{ ...part, file: filePath }]));

function uploadPicked(url: string, name: string, image: PickedImage): Promise<Outcome<UploadResponse>> {
  const { filename, imageUri } = getFileNames(image);
  return upload(url, { name, filename, type: image.type || `image/${extensionOf(filename)}` }, imageUri);
}

const uploadDrawn = (query: Query, filePath: string): Promise<Outcome<UploadResponse>> =>
  upload(uploadUrl('account/images/stat/', query), { name: 'img', filename: 'image.png', type: 'image/jpg' }, filePath);

/**
 * The value of each outcome is the response, with the `id` of the stored image. Callers have to tell the user about a
 * failure.
 */
export const uploadActionCreators = {
  getFileNames,
  upload,
  uploadCardBackgroundImage: (slug: string, image: PickedImage): Promise<Outcome<UploadResponse>> =>
    uploadPicked(uploadUrl('account/images/stat/', { slug }), 'img', image),
  uploadRenderImage: (renderSlug: string, filePath: string): Promise<Outcome<UploadResponse>> =>
    uploadDrawn({ renderSlug }, filePath),
  uploadChatPhoto: (filePath: string): Promise<Outcome<UploadResponse>> =>
    uploadDrawn({ slug: `chat${now().unix()}` }, filePath),
  async uploadProfilePicture(image: PickedImage, callback?: () => void): Promise<Outcome<UploadResponse>> {
    const outcome = await uploadPicked(uploadUrl('account/profile-picture/'), 'picture', image);
    if (outcome.ok) callback?.();
    return outcome;
  },
};
