/** An alert that explains why an entry is not sent. */
export interface Objection {
  title: string;
  message?: string;
  /** Whether the value is unlikely, but possible. Such a value is sent once the user confirms it. */
  doubt?: boolean;
}

export type CheckResult<Body> = { body: Body } | { objection: Objection };

export const NO_VALUE_OBJECTION: Objection = { title: 'Please enter a value' };
export const END_BEFORE_START_OBJECTION: Objection = {
  title: 'The end needs to be after the start. Do you have them flipped?',
};

export const implausible = (message: string): Objection => ({ title: '⚠️', message });
