/** One fact about the day in the animation: its hours, its ring on the dial, and its text. */
export interface Moment {
  value: string;
  label: string;
  /** From and to, in hours on the 24-hour dial. A night that begins before midnight has a negative start. */
  spans: readonly (readonly [from: number, to: number])[];
  ring: number;
  color: string;
}

export const MOMENTS: readonly Moment[] = [
  { value: '7.8', label: 'hours asleep', spans: [[-0.9, 6.9]], ring: 0, color: '#6f8dff' },
  { value: '5.2', label: 'miles run', spans: [[7.4, 8.3]], ring: 1, color: '#29befc' },
  {
    value: '4.6',
    label: 'hours in focus',
    spans: [
      [9, 12.1],
      [13.6, 17.2],
    ],
    ring: 2,
    color: '#5fe0d8',
  },
  {
    value: '11,480',
    label: 'steps',
    spans: [
      [7.4, 8.3],
      [12.2, 13.3],
      [17.4, 19.2],
    ],
    ring: 1,
    color: '#29befc',
  },
  { value: '58', label: 'resting heart rate', spans: [[19.8, 22.6]], ring: 0, color: '#a9c7ff' },
];
