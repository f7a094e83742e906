/*
 * Builds the energy form as HTML, together with the script that computes the result in the
 * browser. The server only fills in starting values; the script finds the fields by their ids, so
 * both strings must change together.
 */
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { attributeValueOf } from '../coach/clients';
import { dayRecords } from '../days/records';
import { addDays, daysFrom } from '../life';

const levels: readonly [factor: number, text: string][] = [
  [1.3, 'I sit for most of the day'],
  [1.45, 'I walk a lot'],
  [1.6, 'I also train three times a week'],
  [1.8, 'I train nearly every day'],
];

/** A form that computes how much energy the reader uses, filled in with the known values. */
export function energyCalculator(backend: Backend, reader: Person | undefined): { body: string; script: string } {
  const { user, life } = reader ?? {};
  const days = life ? daysFrom(addDays(life.today(), -180), life.today()) : [];
  // Days run from old to new, so the last entry is the latest weight of the past 180 days.
  const pounds = days.flatMap((day) => (reader ? dayRecords(backend, reader, day).weights() : [])).at(-1)?.pounds;
  // A height that isn't a number gives NaN, which fails the comparison below and leaves 172 cm.
  const inches = reader ? Number.parseInt(attributeValueOf(reader, 'height'), 10) : 0;
  const age = user?.birthday ? Math.floor((Date.now() - Date.parse(user.birthday)) / 31_556_952_000) : 35;
  const field = (name: string, label: string, value: number) =>
    `<label>${label}<input id="${name}" type="number" inputmode="decimal" value="${Math.round(value)}"></label>`;
  const body = `<p class="big" id="energy" role="status"></p><div class="fields">${field('kg', 'Weight in kg', pounds ? pounds * 0.4536 : 72)}${field('cm', 'Height in cm', inches > 40 ? inches * 2.54 : 172)}${field('age', 'Age', age)}<label>Sex<select id="sex"><option value="-161">Female</option><option value="5"${user?.gender === 'male' ? ' selected' : ''}>Male</option></select></label></div><label>Your days<select id="level">${levels
    .map(([factor, text], i) => `<option value="${factor}"${i === 1 ? ' selected' : ''}>${text}</option>`)
    .join('')}</select></label>`;
  // With the defaults, 720 + 1075 - 175 - 161 = 1459 at rest; times 1.45 that is 2115.55, shown as
  // 2,120.
  const script = `const at=(id)=>Number(document.getElementById(id).value);
const count=()=>{const rest=10*at('kg')+6.25*at('cm')-5*at('age')+at('sex');
document.getElementById('energy').textContent=Math.max(0,Math.round(rest*at('level')/10)*10).toLocaleString('en-US')+' kcal a day'};
addEventListener('input',count);count()`;
  return { body, script };
}
