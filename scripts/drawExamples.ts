/*
 * Draws example pictures by steering a browser through the app's gallery, the sample person's
 * website and a blank page, and saves them as WebP files. A table links each picture's name to a
 * function that does not run until the main loop hands it the three open pages. These functions
 * click, navigate and resize the shared pages, so they have to run one after another, and one that
 * leaves the gallery has to return to it. Each result passes through the blank page once more for
 * its conversion.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { sampleId, sampleToken } from '../backend/account/samplePeople';
import { rect } from '../backend/drawing/svg';
import { fullAndShortDay } from '../backend/life';
import { seededRandom } from '../backend/life/seed';
import { type ExampleScreenshotName, exampleFile } from '../backend/media/examples';
import { workoutPicture } from '../backend/media/gear';
import { landscape } from '../backend/media/landscape';
import { findBrowser } from '../e2e/browser';
import type { cardSubjects } from '../gallery/cards/sampleCards';
import type { LayoutKey } from '../src/features/cards/layoutKeys';
import { dataUrlOf, screenshotOf } from './still';

const APP = `http://localhost:${process.env.PORT ?? 8081}/`;
const SITE = `http://localhost:${process.env.BACKEND_PORT ?? 4000}/`;
/** How long to wait before a screenshot, in milliseconds: charts and maps appear later than the card that contains them. */
const DRAWN_MS = 3000;

/**
 * `cards` is the gallery's section of cards, and `site` is the website for the sample person. `table` is a blank page, on
 * which the script arranges and converts pictures.
 */
type Pages = Record<'cards' | 'site' | 'table', Page>;
type Take = (pages: Pages) => Promise<Buffer>;
/** The part of a picture that is kept: its top and its height, as fractions of the width. */
type Part = readonly [top: number, height: number];

/**
 * The Swedish locale writes a date as year-month-day with leading zeros. The helper below swaps
 * the hyphens for slashes, for use in the website's paths.
 */
const today = new Date().toLocaleDateString('sv');
const daysAgo = (count: number) =>
  new Date(Date.now() - count * 86_400_000).toLocaleDateString('sv').replaceAll('-', '/');

/** Takes a picture of one of the app's cards. Layouts with a photo get a drawing in its place. */
const card =
  (
    subject: keyof typeof cardSubjects,
    layout: LayoutKey,
    { photo, part }: { photo?: string; part?: Part } = {},
  ): Take =>
  async ({ cards, table }) => {
    // The exact match matters: otherwise, sleep would also match a button named sleep_week, and
    // last() could choose the wrong one.
    const button = (name: string) => cards.getByRole('button', { name, exact: true }).last();
    await button(subject).click();
    await button(layout).click();
    await cards.waitForTimeout(DRAWN_MS);
    // All layouts of a subject share one photo, which an earlier layout may have added already.
    if (photo && (await button('ADD A PHOTO').count())) {
      // Starts to wait before the click, as the event could otherwise pass before anyone listens.
      // It is awaited only when the file is ready.
      const chooser = cards.waitForEvent('filechooser');
      await button('ADD A PHOTO').click();
      // The drawing is SVG markup, but the file chooser is given a PNG, so the blank page renders
      // it and takes a screenshot of the svg element alone.
      await table.setContent(`<body style="margin:0">${photo}`);
      const buffer = await table.locator('svg').first().screenshot();
      await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer });
      await cards.waitForTimeout(DRAWN_MS * 2);
    }
    // Finds the card by its position: it is the element directly before the one with the test id
    // layouts. A new element between the two would be photographed instead.
    const box = await cards.getByTestId('layouts').locator('xpath=preceding-sibling::*[1]').boundingBox();
    if (!box) throw new Error(`There is no card ${layout}`);
    const { x, y, width } = box;
    const [top, height] = part ?? [0, 1];
    // Both fractions refer to the width, so the default of 0 and 1 gives a square from the top.
    // For a card 300 wide, the part [0.16, 0.42] starts 48 below its top and is 126 high.
    return cards.screenshot({ clip: { x, y: y + top * width, width, height: height * width } });
  };

const [WIDE, WIDE_HEIGHT] = [640, 440];

/** Takes a picture of a chart or map on the website, with a title above it. */
const chart =
  (title: string, path: string, height = WIDE_HEIGHT): Take =>
  async ({ site, table }) => {
    // Leaves 76 pixels for the title that is put above the screenshot later: a picture 440 high
    // gets a page 364 high.
    await site.setViewportSize({ width: WIDE, height: height - 76 });
    await site.goto(SITE + path);
    // Has to follow the navigation, which would discard the added style.
    await site.addStyleTag({ content: 'html{background:#0b1828}' });
    await site.waitForTimeout(DRAWN_MS / 2);
    const shot = await site.screenshot();
    return screenshotOf(
      table,
      WIDE,
      height,
      `<h1>${title}</h1><img width="${WIDE}" src="${dataUrlOf(shot, 'image/png')}">`,
    );
  };

/** Draws a list of the songs that the sample person has listened to lately. */
const songs =
  (title: string, width: number, height: number, columns: number): Take =>
  async ({ site, table }) => {
    const answer = await site.request.get(`${SITE}v1/data/user/${sampleId('maya')}/latest/songs/?num=80`);
    const played: { title: string; artist: { name: string }; album: { album_art: string } }[] = (await answer.json())
      .songs;
    const once = played.filter((song, i) => played.findIndex((other) => other.title === song.title) === i);
    // Takes as many songs as fit: 80 pixels are kept for the title, and each row needs 60 for the
    // cover and 14 for the gap. With a height of 598 and 3 columns, 518 / 74 gives 7 rows, so 21
    // songs at most.
    const rows = once
      .slice(0, columns * Math.floor((height - 80) / 74))
      .map(
        ({ title, artist, album }) =>
          `<div style="display:flex;align-items:center;gap:14px"><img width="60" style="border-radius:8px" src="${album.album_art}"><span>${title}<small>${artist.name}</small></span></div>`,
      );
    const list = `<div style="display:grid;gap:14px 26px;margin:0 30px;grid-template-columns:repeat(${columns},1fr)">${rows.join('')}</div>`;
    return screenshotOf(table, width, height, `<h1>${title}</h1>${list}`);
  };

/** The lengths of the chromosomes, in percent of the first. */
const CHROMOSOMES = [
  100, 97, 80, 77, 73, 69, 64, 58, 56, 54, 54, 54, 46, 43, 41, 36, 33, 32, 24, 26, 19, 20, 63,
] as const;

/** Draws the pairs of chromosomes, with bands for their genes. */
const chromosomes =
  (width: number, height: number, columns: number): Take =>
  ({ table }) => {
    // The 23 pairs need 3 rows in 8 columns. At 440 by 440, each pair then has a cell 50 wide and
    // about 117 high.
    const rows = Math.ceil(CHROMOSOMES.length / columns);
    const [step, tall] = [(width - 40) / columns, (height - 90) / rows];
    const pairs = CHROMOSOMES.map((length, i) => {
      const luck = seededRandom('chromosome', i);
      // Keeps 44 pixels of the cell free for the number and the gap. In a cell 175 high, the
      // longest chromosome gets 131 pixels, and the one with length 19 about 25.
      const long = (length / 100) * (tall - 44);
      const bands = Array.from({ length: 7 }, () => {
        const color = luck.pick(['#29befc', '#8f9cff', '#3ddc84', '#0d3b5c']);
        // A band starts at a share of the length but has a height in pixels, so it can reach past
        // the end of a short chromosome. The rounded box around the bands cuts it off there.
        return rect(0, luck.between(0.04, 0.9) * long, 12, luck.between(3, 9), color);
      }).join('');
      const one = `<div style="width:12px;height:${long}px;border-radius:6px;overflow:hidden;background:#5f7fa8"><svg width="12" height="${long}">${bands}</svg></div>`;
      const name = i === 22 ? 'X' : i + 1;
      // Uses the same drawing twice, so both halves of a pair have the same bands. The number
      // takes the full width, which makes it wrap to a line below them.
      return `<div style="width:${step}px;height:${tall}px;display:flex;flex-wrap:wrap;align-content:flex-end;justify-content:center;gap:4px">${one}${one}<small style="width:100%;text-align:center">${name}</small></div>`;
    });
    const sheet = `<div style="display:flex;flex-wrap:wrap;margin:0 20px">${pairs.join('')}</div>`;
    return screenshotOf(table, width, height, `<h1>Your chromosomes</h1>${sheet}`);
  };

/** Draws the year's reports as a bound book with a map on its cover. */
const book: Take = async (pages) => {
  const cover = dataUrlOf(await card('Year', 'steps_year')(pages), 'image/png');
  const pagesBelow = [10, 7, 4].map((x) => `${x}px ${x}px 0 #d9dfe4,${x + 1}px ${x + 1}px 0 #aab4bc`).join();
  return screenshotOf(
    pages.table,
    WIDE,
    400,
    `<img src="${cover}" style="display:block;width:330px;margin:32px auto;border-left:16px solid #0a1a2a;border-radius:5px;transform:rotate(-5deg);box-shadow:${pagesBelow},26px 34px 40px #000b">`,
  );
};

/** Takes a picture of a meal's screen, with its calories. */
const calories: Take = async ({ cards }) => {
  // Remembers the gallery's address, because the cards drawn later expect this page to show the
  // gallery again.
  const gallery = cards.url();
  await cards.goto(`${APP}?link=quorvel://meal/${fullAndShortDay(today).full}/dinner`);
  const sum = cards.getByText(/^Around .* calories$/).first();
  await sum.waitFor({ timeout: 60_000 });
  await cards.waitForTimeout(DRAWN_MS);
  const { y } = (await sum.boundingBox()) ?? { y: 0 };
  // Cuts a square as wide as the page, placed by the line with the calories: if that is at 700,
  // the picture runs from 430 to 820.
  const shot = await cards.screenshot({ clip: { x: 0, y: y - 270, width: 390, height: 390 } });
  await cards.goto(gallery);
  return shot;
};

/**
 * The week and the year end in a slash, so a query is added with a question mark. The season
 * already has one, so more parameters follow with an ampersand.
 */
const week = `${daysAgo(7)}/7/`;
const season = `${daysAgo(60)}/60/?dark=true&base=dark`;
const year = `${daysAgo(364)}/365/`;
/**
 * Shared by two layouts of the same subject, since the photo that the first one adds stays for the
 * second.
 */
const lake = landscape('lake run', 'lake');
const hills = landscape('mountains run', 'mountains');

/**
 * The type demands an entry for each name, so a new example without a take fails the type check.
 * The order here is also the order of drawing.
 */
const takes: Record<ExampleScreenshotName, Take> = {
  'day-cards': card('Day', 'cards'),
  'day-sleep': card('Day', 'sleep'),
  'day-helix': card('Day', 'helix'),
  'day-computer': card('Day', 'computer1'),
  'day-apps': card('Day', 'computer2'),
  'day-heart': card('Day', 'heart1'),
  'day-photo': card('Day', 'steps_photo', { photo: landscape('skyline run', 'skyline') }),
  'day-meditation': card('Day', 'mindfulness'),
  'day-water': card('Day', 'water'),
  'day-friends': card('Day', 'leaderboard'),
  'weight-month': card('Day', 'weight30'),
  'weight-helix': card('Day', 'helix_weight'),
  'bodyfat-quarter': card('Day', 'bodyfat90'),
  'week-report': card('Week', 'week'),
  'week-sleep': card('Week', 'sleep_week'),
  'week-mindmap': card('Week', 'mindmap_week'),
  'week-computer': card('Week', 'computer_week'),
  'week-heart': card('Week', 'heart_week'),
  'week-places': card('Week', 'map1_week'),
  'week-runs': card('Week', 'running_map'),
  'week-mood': card('Week', 'mood_week', { part: [0.02, 0.68] }),
  'gym-heart': card('Week', 'heartgym'),
  'month-sleep': card('Month', 'sleep_month'),
  'month-computer': card('Month', 'computer_month'),
  'month-steps': card('Month', 'steps_month'),
  'month-places': card('Month', 'map2_month'),
  'city-map': chart('Lisbon', `maya/map_webview/${year}?cluster=city&cityname=Lisbon`, WIDE),
  'run-heart': card('Run', 'sport_cardio'),
  'run-photo': card('Run', 'sport_photo2', { photo: lake }),
  'run-photo-heart': card('Run', 'sport_photo4', { photo: lake }),
  'run-donuts': card('Run', 'sport_donuts'),
  'run-map-dark': card('Run', 'sport_map2'),
  'run-pizza': card('Marathon', 'sport_pizza'),
  'run-map': card('Marathon', 'sport_map1'),
  'gym-photo': card('Gym', 'sport_photo4', { photo: workoutPicture('gym_1') }),
  'gym-cookies': card('Gym', 'sport_cookies'),
  'gym-donuts': card('Gym', 'sport_donuts'),
  'ride-photo': card('Ride', 'sport_photo2', { photo: hills }),
  'ride-photo-heart': card('Ride', 'sport_photo4', { photo: hills }),
  'ride-heart': card('Ride', 'sport_cardio'),
  'ride-stats': card('Ride', 'sport_stats'),
  'ride-map': card('Ride', 'sport_map1'),
  'ride-map-dark': card('Ride', 'sport_map2'),
  'ride-map-satellite': card('Ride', 'sport_map3'),
  'ride-cookies': card('Ride', 'sport_cookies'),
  'site-donuts': card('Year', 'donuts_runs', { part: [0.16, 0.42] }),
  book,
  'meal-calories': calories,
  'site-sleep': chart('Sleep in 60 nights', `maya/trend_webview/${season}&type=sleep`),
  'site-heart': chart('Heart rate, day by day', `maya/heartday_webview/${week}?base=dark`),
  'site-computer': chart('A week at the computer', `maya/mindmap_webview/${daysAgo(7)}/?base=dark`),
  'site-weight': chart('A year of weight', `maya/weight_webview/${year}`),
  'site-steps': chart('Steps in 60 days', `maya/trend_webview/${season}&type=steps`),
  'site-workouts': chart('Workouts in 60 days', `maya/trend_webview/${season}&type=workouts`),
  'site-rides': chart('A year of rides', `maya/map_webview/${year}?travel=bike&cluster=motion&places=skip`),
  'site-day': chart('Where Maya is today', `maya/map_webview/${daysAgo(1)}/2/?cluster=smart`),
  'site-places': chart('Places of the week', `maya/map_webview/${week}?cluster=smart&label=number&travel=none`),
  'site-travels': chart('A year of travels', `maya/map_webview/${year}?cluster=global`),
  'site-runs': chart('A year of runs', `maya/trend_webview/${year}?dark=true&base=dark&type=runs`, 270),
  'songs-latest': songs('Latest songs', 450, 450, 1),
  'songs-year': songs('Songs of the year', WIDE, 454, 2),
  'songs-albums': songs('Your music', 860, 598, 3),
  'dna-pairs': chromosomes(440, 440, 8),
  'dna-bands': chromosomes(WIDE, WIDE_HEIGHT, 12),
};

/** Converts a picture to WebP, which takes about half as much space as JPEG for such flat colours. */
const lighter = (table: Page, shot: Buffer): Promise<Buffer> =>
  table
    .evaluate(
      async (address) => {
        // This function runs in the browser, where the script's variables don't exist, so the
        // picture comes in through its argument, as a data URL.
        const image = Object.assign(new Image(), { src: address });
        // Without this wait, the size could still be 0 and the canvas would stay empty.
        await image.decode();
        const canvas = Object.assign(document.createElement('canvas'), { width: image.width, height: image.height });
        canvas.getContext('2d')?.drawImage(image, 0, 0);
        // The result travels back as text. What follows its comma is the base64 data that is
        // decoded below.
        return canvas.toDataURL('image/webp', 0.76);
      },
      dataUrlOf(shot, 'image/png'),
    )
    .then((address) => Buffer.from(address.slice(address.indexOf(',') + 1), 'base64'));

/**
 * Draws the example pictures that show what a connected service adds. Run it with tsx while `npm run gallery` is running.
 * To draw only some of them, pass their names.
 */
async function drawExamples(wanted: string[]): Promise<void> {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const open = async (address: string, deviceScaleFactor: number, extraHTTPHeaders = {}) => {
    const page = await browser.newPage({
      // So high that every card fits without scrolling.
      viewport: { width: 390, height: 2400 },
      colorScheme: 'dark',
      deviceScaleFactor,
      extraHTTPHeaders,
    });
    // Set before the navigation, so that loading the page may take up to a minute as well.
    page.setDefaultTimeout(60_000);
    await page.goto(address);
    return page;
  };
  // Each page gets a browser context of its own, so the scale of 1.4 and the token's header apply
  // to one page only. On the cards page, a width of 390 gives 546 pixels.
  const pages: Pages = {
    cards: await open(`${APP}?gallery=Cards`, 1.4),
    site: await open(SITE, 1, { 'X-Vantor-Token-Id': sampleToken('maya') }),
    table: await open('about:blank', 1),
  };
  for (const name of Object.keys(takes) as ExampleScreenshotName[]) {
    if (wanted.length && !wanted.includes(name)) continue;
    const file = exampleFile(name);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, await lighter(pages.table, await takes[name](pages)));
    console.log(`Drawn: ${name}`);
  }
  await browser.close();
}

drawExamples(process.argv.slice(2));
