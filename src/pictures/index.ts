import { app } from './app';
import { arrows } from './arrows';
import { controls } from './controls';
import type { Drawing } from './drawing';
import { gradients } from './gradients';
import { icons } from './icons';
import { nav } from './nav';

export type { Drawing, Shape, ShapeName } from './drawing';
export { TINT_PLACEHOLDER } from './drawing';

/** Small folders that are needed at once, so they are part of the start-up bundle. */
const atHand = { arrows, controls, gradients, icons, nav };

/** Larger folders, for screens that load later. A folder is loaded when its first picture is shown. */
const onDemand = {
  academy: () => import('./academy').then(({ academy }) => academy),
  account: () => import('./account').then(({ account }) => account),
  add: () => import('./add').then(({ add }) => add),
  algo: () => import('./algo').then(({ algo }) => algo),
  backgrounds: () => import('./backgrounds').then(({ backgrounds }) => backgrounds),
  cards: () => import('./cards').then(({ cards }) => cards),
  coach: () => import('./coach').then(({ coach }) => coach),
  fasting: () => import('./fasting').then(({ fasting }) => fasting),
  devices: () => import('./devices').then(({ devices }) => devices),
  dna: () => import('./dna').then(({ dna }) => dna),
  goals: () => import('./goals').then(({ goals }) => goals),
  grades: () => import('./grades').then(({ grades }) => grades),
  groups: () => import('./groups').then(({ groups }) => groups),
  header: () => import('./header').then(({ header }) => header),
  healthscore: () => import('./healthscore').then(({ healthscore }) => healthscore),
  helix: () => import('./helix').then(({ helix }) => helix),
  insights: () => import('./insights').then(({ insights }) => insights),
  labs: () => import('./labs').then(({ labs }) => labs),
  layouts: () => import('./layouts').then(({ layouts }) => layouts),
  logos: () => import('./logos').then(({ logos }) => logos),
  meals: () => import('./meals').then(({ meals }) => meals),
  mindfulness: () => import('./mindfulness').then(({ mindfulness }) => mindfulness),
  places: () => import('./places').then(({ places }) => places),
  screenshots: () => import('./screenshots').then(({ screenshots }) => screenshots),
  signup: () => import('./signup').then(({ signup }) => signup),
  sleep: () => import('./sleep').then(({ sleep }) => sleep),
  social: () => import('./social').then(({ social }) => social),
  sync: () => import('./sync').then(({ sync }) => sync),
  team: () => import('./team').then(({ team }) => team),
  tour: () => import('./tour').then(({ tour }) => tour),
  workouts: () => import('./workouts').then(({ workouts }) => workouts),
  years: () => import('./years').then(({ years }) => years),
};

type Folders = typeof atHand & { [F in keyof typeof onDemand]: Awaited<ReturnType<(typeof onDemand)[F]>> };

/** The path of a picture that ships with the app. A name that doesn't exist is a type error. */
export type PictureName =
  { [F in keyof Folders]: `${F}/${keyof Folders[F] & string}` }[keyof Folders] | keyof typeof app;

const loaded = new Map<string, Record<string, Drawing>>(Object.entries({ '': app, ...atHand }));

function split(name: PictureName): [folder: string, file: string] {
  const slash = name.indexOf('/');
  return slash < 0 ? ['', name] : [name.slice(0, slash), name.slice(slash + 1)];
}

/** Returns the drawing if its folder is loaded. */
export function findDrawing(name: PictureName): Drawing | undefined {
  const [folder, file] = split(name);
  return loaded.get(folder)?.[file];
}

async function loadFolder(folder: string): Promise<void> {
  const load = (onDemand as Record<string, () => Promise<Record<string, Drawing>>>)[folder];
  if (load && !loaded.has(folder)) loaded.set(folder, await load());
}

/** Loads the folder of a picture, after which `findDrawing` finds it. */
export const loadDrawing = (name: PictureName): Promise<void> => loadFolder(split(name)[0]);

/** Loads all folders, and returns the names of all pictures. */
export async function loadAllPictures(): Promise<PictureName[]> {
  await Promise.all(Object.keys(onDemand).map(loadFolder));
  return [...loaded].flatMap(([folder, pictures]) =>
    Object.keys(pictures).map((file) => (folder ? `${folder}/${file}` : file) as PictureName),
  );
}
