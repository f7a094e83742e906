import { alert } from '../alert';
import { deviceStore } from '../deviceStore';

const QUESTIONS = {
  microphone: ['Let Quorvel use the microphone?', 'It records the sound of the videos that you send to your coach.'],
  location: ['Let Quorvel use your location?', 'It puts the places that you visit on your timeline.'],
  backgroundLocation: ['Always let Quorvel use your location?', 'Visits are then added while the app is closed too.'],
  motion: ['Let Quorvel read your motion and fitness activity?', 'It tells walks, rides and drives apart.'],
  notifications: ['Let Quorvel send you notifications?', 'Reminders show over the page while it is open.'],
  health: ['Let Quorvel read your health data?', 'Sleep, heart, weight, workouts and steps join your timeline.'],
} as const;

export type Topic = keyof typeof QUESTIONS;

const isTopic = (name: string): name is Topic => Object.hasOwn(QUESTIONS, name);
const keyOf = (topic: Topic) => `consent.${topic}` as const;
const pending = new Map<Topic, Promise<boolean>>();

async function askUser(topic: Topic): Promise<boolean> {
  const [title, message] = QUESTIONS[topic];
  const allowed = await new Promise<boolean>((answer) =>
    alert(title, message, [
      { text: 'Don’t Allow', style: 'cancel', onPress: () => answer(false) },
      { text: 'Allow', onPress: () => answer(true) },
    ]),
  );
  await deviceStore.set(keyOf(topic), allowed ? 'yes' : 'no').catch(() => {});
  return allowed;
}

/** Replaces a phone's permission dialogs with an alert of the app, and stores the answers. */
export const simulatedPermissions = {
  /** Resolves to the stored answer, or to undefined if the user was never asked. */
  async given(topic: Topic): Promise<boolean | undefined> {
    const stored = await deviceStore.get(keyOf(topic)).catch(() => null);
    return stored === null ? undefined : stored === 'yes';
  },
  /** Asks the user. If the alert is open already, resolves to the answer to that alert. */
  ask(topic: Topic): Promise<boolean> {
    const asking = pending.get(topic) ?? askUser(topic).finally(() => pending.delete(topic));
    pending.set(topic, asking);
    return asking;
  },
  askOnce: async (topic: Topic): Promise<boolean> =>
    (await simulatedPermissions.given(topic)) ?? simulatedPermissions.ask(topic),
  /** Asks again for every permission that was refused. Resolves to false if none was refused. */
  async reconsider(): Promise<boolean> {
    let asked = false;
    for (const topic of Object.keys(QUESTIONS).filter(isTopic)) {
      if ((await simulatedPermissions.given(topic)) !== false) continue;
      asked = true;
      await simulatedPermissions.ask(topic);
    }
    return asked;
  },
};
