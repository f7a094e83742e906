import * as forms from '@/platform/upload';

export interface Uploads {
  /** The fields of each form that was sent. A file is represented by its URI. */
  sent: Record<string, string>[];
  /** Set this to return another response to the next forms, or throw for a network error. */
  answer?: (fields: Record<string, string>) => object | Promise<object>;
}

/** Intercepts all uploads, and responds as the back end does to a meal or a picture. */
export function interceptUploads(): Uploads {
  const uploads: Uploads = { sent: [] };
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  jest.spyOn(forms, 'sendForm').mockImplementation(async (_, parts) => {
    const fields = Object.fromEntries(parts.map((part) => [part.name, 'text' in part ? part.text : part.file]));
    const id = `upload-${uploads.sent.push(fields)}`;
    const { date, time, caption, meal_type: meal } = fields;
    const answer = (await uploads.answer?.(fields)) ?? {
      status: 'ok',
      id,
      food_item: { id, date, time, caption, meal },
    };
    return { status: 200, text: JSON.stringify(answer) };
  });
  return uploads;
}

export const failWithNetworkError = () => Promise.reject(new TypeError('fetch failed'));
