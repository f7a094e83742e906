/*
 * Checks what the user sees when feedback or a photo is sent, and when sending fails or is not
 * allowed. The tests open a whole screen with scripted answers, act through its labels and
 * buttons, and then compare the alerts, the requests or the text on the screen. Spies stand in for
 * links, permissions and the photo picker.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { images } from '@/platform/images';
import * as addresses from '@/platform/openUrl';
import { permissions } from '@/platform/permissions';
import { offline, settled } from '@/testing/backend';
import { failWithNetworkError, interceptUploads } from '@/testing/foodUploads';
import { advanceTime } from '@/testing/openApp';
import { alertTitles, open, resetBeforeEach, respondInSequence, tap, type, VIEWER_ID } from '@/testing/screens';

resetBeforeEach();

const MEMBER = { firstName: 'Ann', email: 'ann@example.com', verified: true, sendEmail: true };

test('feedback is sent once, and its text stays until the back end has said "ok"', async () => {
  const answers = { 'feedback/': respondInSequence(offline, { status: 'later' }, { status: 'ok' }) };
  const { posted } = await open('Feedback', { from: 'account' }, answers, MEMBER);
  await tap('Send Feedback');
  type('Your message', 'More runs, please');
  // The passes meet the answers in order: offline, 'later', 'ok'. Only the last counts as sent, so
  // the first two each raise an alert. The first alert in the list below comes from the tap on the
  // empty form.
  for (let attempt = 0; attempt < 3; attempt++) await tap('Send Feedback', 2);
  expect(alertTitles()).toEqual(['Please enter a message', 'Your message was not sent', 'Your message was not sent']);
  // The text was typed once, so three equal bodies show that it outlived both failures. A fourth
  // body would mean that one pass had sent twice.
  expect(posted().map(({ body }) => body)).toEqual(
    Array(3).fill({ text: 'More runs, please', source: 'tarrow', data: {} }),
  );
  screen.getByText(/Your message has been submitted/);
});

test.each([
  [{ sendEmail: false }, /^Receiving emails is currently turned off for your account. Please send/],
  [{ verified: false }, /^Your email address has not been verified/],
])('a user with %j is referred to the support address', async (lack, notice) => {
  const opening = jest.spyOn(addresses, 'openUrl').mockResolvedValue(true);
  await open('Feedback', {}, {}, { ...MEMBER, ...lack });
  screen.getByText(notice);
  expect(screen.queryByLabelText('Your message')).toBeNull();
  fireEvent.press(screen.getByRole('link'));
  await advanceTime(0);
  // `\S+` cannot match a space, so the part of the subject up to the name must be percent-encoded.
  // The body starts with two encoded line breaks.
  expect(opening).toHaveBeenCalledWith(
    expect.stringMatching(/^mailto:support@\S+\?subject=Quorvel%20app\S+Ann&body=%0A%0AMore/),
  );
});

// Columns: the permission, the size in bytes, the alert, and the number of upload forms sent. The
// first two rows must stop before any upload.
test.each([
  ['blocked', 1000, 'Missing photos permissions', 0],
  ['granted', 6_000_000, 'This file is too big', 0],
  ['granted', 1000, 'Your photo was not uploaded', 1],
] as const)(
  'with the photos %s, one of %d bytes that is not stored says "%s"',
  async (access, fileSize, said, uploads) => {
    jest.spyOn(permissions, 'check').mockResolvedValue(access);
    jest.spyOn(permissions, 'request').mockResolvedValue(access);
    jest
      .spyOn(images, 'pickPhoto')
      .mockResolvedValue({ uri: 'file://a.jpg', fileName: 'a.jpg', type: 'image/jpeg', fileSize });
    const forms = interceptUploads();
    forms.answer = failWithNetworkError;
    await open('AvatarUpload', {});
    await tap('Upload a photo of yourself');
    expect(alertTitles()).toEqual([said]);
    expect(forms.sent).toHaveLength(uploads);
    screen.getByLabelText('Upload a photo of yourself');
  },
);

test('a new photo shows as soon as it is stored', async () => {
  jest.spyOn(permissions, 'check').mockResolvedValue('granted');
  jest.spyOn(images, 'pickPhoto').mockImplementation(async () => {
    // Choosing a photo takes a while, and earlier requests have finished by then.
    await settled();
    // Has no `fileSize`, so a photo of unknown size must still be uploaded.
    return { uri: 'file://a.jpg', fileName: 'a.jpg', type: 'image/jpeg' };
  });
  const { sent } = interceptUploads();
  // A function, so that the answer depends on `sent`: before the upload, spreading 0 adds nothing,
  // and afterwards the user has a `photo_url`.
  const account = () => ({
    status: 'ok',
    user: { id: VIEWER_ID, ...(sent.length && { photo_url: 'https://a.b/a.jpg' }) },
  });
  await open('AvatarUpload', {}, { 'account/': account });
  await tap('Upload a photo of yourself');
  await advanceTime(0);
  screen.getByLabelText('Upload a new photo of yourself');
});
