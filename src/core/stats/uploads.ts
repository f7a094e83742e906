import { type Answer, ApiClient, isRefused, type Query, refusal } from '@/core/api';
import { noteHttpStatus } from '@/core/api/answer';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { type FormAnswer, type FormFile, sendForm } from '@/platform/upload';
import type { PickedImage } from './records';

/** As the back end sent it: neither keys nor times are converted. */
export type UploadAnswer = Answer<{ id: string }>;

/** Uploads carry the token in their address: never log one. */
export const uploadAddress = (path: string, query?: Query): string =>
  ApiClient.uri(path, { ...query, vantor_token_id: UserStore.getAuthToken() });

/** Undefined unless it is JSON. The error would quote the answer, which may repeat the address. */
export function readAnswer<T extends object>({ status, text }: FormAnswer): Answer<T> | undefined {
  try {
    const answer = JSON.parse(text);
    noteHttpStatus(answer, status);
    return answer;
  } catch {
    return undefined;
  }
}

const extensionOf = (name: string): string => name.slice(name.lastIndexOf('.') + 1).toLowerCase();

/** Photos are sent as JPEG, also where the phone keeps them in a format of its own. */
function getFileNames({ uri, fileName }: PickedImage): { filename: string; imageUri: string } {
  const imageUri = uri.replace('file://', '');
  if (!fileName) return { filename: uri.slice(uri.lastIndexOf('/') + 1), imageUri };
  const converted = ['heif', 'heic'].includes(extensionOf(fileName));
  return { filename: converted ? fileName.replace(/hei[fc]/gi, 'jpg') : fileName, imageUri };
}

/** Fails when the back end refuses the file. */
async function upload(url: string, part: Omit<FormFile, 'file'>, filePath: string): Promise<UploadAnswer> {
  const answer = readAnswer<{ id: string }>(await sendForm(url, [{ ...part, file: filePath }]));
  if (!answer || isRefused(answer)) throw refusal(answer);
  return answer;
}

function uploadPicked(url: string, name: string, image: PickedImage): Promise<UploadAnswer> {
  const { filename, imageUri } = getFileNames(image);
  return upload(url, { name, filename, type: image.type || `image/${extensionOf(filename)}` }, imageUri);
}

const uploadDrawn = (query: Query, filePath: string): Promise<UploadAnswer> =>
  upload(
    uploadAddress('account/images/stat/', query),
    { name: 'img', filename: 'image.png', type: 'image/jpg' },
    filePath,
  );

/** Each gives the answer with the `id` of the stored image, or fails: the caller tells the person. */
export const uploads = {
  getFileNames,
  upload,
  uploadCardBackgroundImage: (slug: string, image: PickedImage): Promise<UploadAnswer> =>
    uploadPicked(uploadAddress('account/images/stat/', { slug }), 'img', image),
  uploadRenderImage: (renderSlug: string, filePath: string): Promise<UploadAnswer> =>
    uploadDrawn({ renderSlug }, filePath),
  uploadChatPhoto: (filePath: string): Promise<UploadAnswer> => uploadDrawn({ slug: `chat${now().unix()}` }, filePath),
  async uploadProfilePicture(image: PickedImage, callback?: () => void): Promise<UploadAnswer> {
    const answer = await uploadPicked(uploadAddress('account/profile-picture/'), 'picture', image);
    callback?.();
    return answer;
  },
};
