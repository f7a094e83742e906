import { ApiClient, type ApiResponse, createRequestHelpers, type Outcome, type Query, stored } from '@/core/api';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import type { FormFile, FormPart } from '@/platform/upload';
import type { PickedImage } from './records';

/** As the back end sent it: neither keys nor times are converted. */
export type UploadAnswer = ApiResponse<{ id: string }>;

/** Uploads carry the token in their address: never log one. */
export const uploadAddress = (path: string, query?: Query): string =>
  ApiClient.uri(path, { ...query, vantor_token_id: UserStore.getAuthToken() });

const extensionOf = (name: string): string => name.slice(name.lastIndexOf('.') + 1).toLowerCase();

/** Photos are sent as JPEG, also where the phone keeps them in a format of its own. */
function getFileNames({ uri, fileName }: PickedImage): { filename: string; imageUri: string } {
  const imageUri = uri.replace('file://', '');
  if (!fileName) return { filename: uri.slice(uri.lastIndexOf('/') + 1), imageUri };
  const converted = ['heif', 'heic'].includes(extensionOf(fileName));
  return { filename: converted ? fileName.replace(/hei[fc]/gi, 'jpg') : fileName, imageUri };
}

/** Throws unless the back end took the form. */
export const postForm = <T extends object>(
  url: string,
  parts: readonly FormPart[],
  headers?: Record<string, string>,
): Promise<ApiResponse<T>> => stored(ApiClient.postForm<T>(url, parts, headers));

/** Only the message is logged: the rest of an error may name the address. */
export const { write: uploading } = createRequestHelpers((error) =>
  console.warn('upload errored', error instanceof Error ? error.message : error),
);

const upload = (url: string, part: Omit<FormFile, 'file'>, filePath: string): Promise<Outcome<UploadAnswer>> =>
  uploading(() => postForm<{ id: string }>(url, [{ ...part, file: filePath }]));

function uploadPicked(url: string, name: string, image: PickedImage): Promise<Outcome<UploadAnswer>> {
  const { filename, imageUri } = getFileNames(image);
  return upload(url, { name, filename, type: image.type || `image/${extensionOf(filename)}` }, imageUri);
}

const uploadDrawn = (query: Query, filePath: string): Promise<Outcome<UploadAnswer>> =>
  upload(
    uploadAddress('account/images/stat/', query),
    { name: 'img', filename: 'image.png', type: 'image/jpg' },
    filePath,
  );

/** The value of each outcome is the answer, with the `id` of the stored image. The caller tells the person of a failure. */
export const uploads = {
  getFileNames,
  upload,
  uploadCardBackgroundImage: (slug: string, image: PickedImage): Promise<Outcome<UploadAnswer>> =>
    uploadPicked(uploadAddress('account/images/stat/', { slug }), 'img', image),
  uploadRenderImage: (renderSlug: string, filePath: string): Promise<Outcome<UploadAnswer>> =>
    uploadDrawn({ renderSlug }, filePath),
  uploadChatPhoto: (filePath: string): Promise<Outcome<UploadAnswer>> =>
    uploadDrawn({ slug: `chat${now().unix()}` }, filePath),
  async uploadProfilePicture(image: PickedImage, callback?: () => void): Promise<Outcome<UploadAnswer>> {
    const outcome = await uploadPicked(uploadAddress('account/profile-picture/'), 'picture', image);
    if (outcome.ok) callback?.();
    return outcome;
  },
};
