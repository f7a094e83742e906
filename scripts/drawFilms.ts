/*
 * Turns titled still pictures into MP4 videos. Each film is a frame size and a list of HTML
 * fragments, which are built as the script loads; the browser then renders each fragment to a
 * numbered PNG, and ffmpeg joins these into one file. The tour embeds finished example pictures,
 * so those have to exist before the script starts. The videos go to a path relative to the working
 * directory, which has to be the root of the project.
 */
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { type ExampleScreenshotName, exampleFile } from '../backend/media/examples';
import { mealPicture } from '../backend/media/food';
import { type StickFigurePose, stickFigure } from '../backend/media/gear';
import { findBrowser } from '../e2e/browser';
import { dataUrlOf, screenshotOf } from './still';

/**
 * How long each still is shown. The app never counts a recording of half a minute or less as watched, so the stills of a
 * video have to take longer together.
 */
const SECONDS = 6;

interface Film {
  /**
   * Both numbers have to be even, because H.264 with yuv420p stores colours at half the width and
   * height.
   */
  size: readonly [width: number, height: number];
  /**
   * At 6 seconds each, a film needs at least 6 stills to last longer than half a minute. With 8,
   * it takes 48 seconds.
   */
  stills: readonly string[];
}

const TALL = [512, 800] as const;
const WIDE = [960, 540] as const;

/**
 * Reads the picture while the table of films is built, so a missing example stops the script
 * before a browser opens. The picture is 440 wide and begins at 36, which leaves 36 on the right
 * in a tall film, 512 wide.
 */
const screen = (example: ExampleScreenshotName, title: string, text: string) =>
  `<div style="margin:70px 36px 0;text-align:center;font-size:25px"><h1 style="margin:0 0 10px;font-size:44px">${title}</h1>${text}</div>
  <img src="${dataUrlOf(readFileSync(exampleFile(example)), 'image/webp')}" style="position:absolute;left:36px;bottom:60px;width:440px;border-radius:26px">`;

/**
 * Fits only the wide size: the picture fills the left 440 of 960 pixels at the full height of 540,
 * and the text has the space from 480 to 930.
 */
const beside = (picture: string, title: string, text: string) =>
  `<img src="${dataUrlOf(picture, 'image/svg+xml')}" style="position:absolute;width:440px;height:540px;object-fit:cover">
  <div style="position:absolute;left:480px;right:30px;top:0;bottom:0;display:grid;place-content:center start;font-size:37px;line-height:1.25;color:#91c9e6"><h1 style="margin:0 0 16px;font-size:58px;line-height:1.05;color:#fff">${title}</h1>${text}</div>`;

/**
 * The poses use the coordinates of this viewBox: x runs from -330 to 330, and y from -400 down to
 * 410. The ellipse at 176 is the floor, so standing feet end at 168. As 660 by 810 has the same
 * proportions as 440 by 540, the drawing fills its place without being cropped.
 */
const exercise = (title: string, text: string, pose: StickFigurePose) =>
  beside(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-330 -400 660 810"><ellipse cy="176" rx="290" ry="20" opacity=".4"/>${stickFigure(pose, '#e8f1f6')}</svg>`,
    title,
    text,
  );

/**
 * Each key becomes the name of the video and the prefix of its stills, which appear in the order
 * given here.
 */
const films: Record<string, Film> = {
  tour: {
    size: TALL,
    stills: [
      screen('day-cards', 'Welcome', 'Your day at a glance'),
      screen('day-helix', 'One timeline', 'Places, work, heart and steps'),
      screen('day-sleep', 'Sleep', 'Every night gets a score'),
      screen('meal-calories', 'Food', 'Take a photo, learn what was in it'),
      screen('run-map', 'Workouts', 'Each route becomes a card to share'),
      screen('week-places', 'Places', 'Where your week took you'),
      screen('day-friends', 'Friends', 'Compare steps and cheer each other on'),
      screen('week-report', 'Reports', 'See what your week adds up to'),
    ],
  },
  food: {
    size: WIDE,
    stills: [
      beside(mealPicture('salad-bowl'), 'Food Tracking Tips', 'Seven habits that make your photos tell more'),
      beside(mealPicture('salmon-vegetables'), 'Shoot from above', 'Hold your phone flat over the plate.'),
      beside(mealPicture('steak-potatoes'), 'Show it all', 'Keep the whole plate in the picture.'),
      beside(mealPicture('pasta-tomato'), 'Before the first bite', 'Half a plate is hard to judge.'),
      beside(mealPicture('latte'), 'Drinks count', 'Coffee with milk, juice and wine too.'),
      beside(mealPicture('apple-almonds'), 'So do snacks', 'A handful of nuts is a small meal.'),
      beside(mealPicture('chicken-salad'), 'Name what hides', 'Oil, sugar and dressing don’t show. Mention them.'),
      beside(mealPicture('oatmeal-berries'), 'Repeat meals', 'Had it before? Add it again without a photo.'),
    ],
  },
  core: {
    size: WIDE,
    stills: [
      exercise('Core Builder', 'Six moves, two rounds', {
        head: [206, 12],
        limbs: 'M-250 140L-60 70L150 44L150 150L230 150',
        back: 'M-250 140L-232 152',
      }),
      exercise('Plank', 'Elbows under your shoulders. Breathe.', {
        head: [206, 12],
        limbs: 'M-250 140L-60 70L150 44L150 150L230 150',
        back: 'M-250 140L-232 152',
      }),
      exercise('Bird dog', 'Reach out with one arm and the other leg.', {
        head: [166, -36],
        limbs: 'M250 -40L110 -8L-70 4L-250 -20',
        back: 'M110 -8L110 150M-70 4L-70 150L-170 150',
      }),
      exercise('Glute bridge', 'Press your heels down and lift your hips.', {
        head: [-236, 128],
        limbs: 'M-180 140L20 20L130 0L140 150L190 150',
        back: 'M-180 146L-20 150',
      }),
      exercise('Leg raise', 'Lower them slowly. Your back stays down.', {
        head: [-236, 128],
        limbs: 'M-180 144L20 144L110 -60',
        back: 'M-180 150L-20 150',
      }),
      exercise('Push-up', 'Stay in one line from head to heel.', {
        head: [206, -28],
        limbs: 'M-250 140L-60 70L150 10L168 150',
        back: 'M150 10L118 150M-250 140L-232 152',
      }),
      exercise('Squat', 'Tighten your core on the way up.', {
        head: [70, -190],
        limbs: 'M44 -130L-50 20L90 40L50 168M44 -120L180 -100',
        back: 'M-50 20L60 60L20 168',
      }),
      exercise('Well done', 'Rest for a minute, then go again.', {
        head: [0, -222],
        limbs: 'M0 -156L0 0L20 168M0 -146L70 -200L60 -290',
        back: 'M0 0L-24 168M0 -146L-70 -200L-60 -290',
      }),
    ],
  },
  mobility: {
    size: WIDE,
    stills: [
      exercise('Mobility Guide', 'Six stretches for hips, back and shoulders', {
        head: [0, -222],
        limbs: 'M0 -156L0 0L20 168M0 -146L70 -200L60 -290',
        back: 'M0 0L-24 168M0 -146L-70 -200L-60 -290',
      }),
      exercise('Forward fold', 'Let your head and arms hang.', {
        head: [104, 74],
        limbs: 'M20 168L-20 -80L70 10L84 150',
        back: 'M0 168L-30 -80',
      }),
      exercise('Cat', 'Round your back and look at your belly.', {
        head: [170, 50],
        limbs: 'M110 150L110 10Q20 -90 -80 20L-80 150L-180 150',
        back: 'M90 150L100 10',
      }),
      exercise('Child’s pose', 'Sink back onto your heels.', {
        head: [110, 122],
        limbs: 'M250 150L90 110Q-10 20 -110 90L-20 150L-180 150',
        back: 'M90 110L230 156',
      }),
      exercise('Low lunge', 'Push your hips forward.', {
        head: [24, -166],
        limbs: 'M10 -100L0 40L120 50L116 168M10 -90L70 -10L110 30',
        back: 'M0 40L-90 150L-220 152',
      }),
      exercise('Deep squat', 'Heels down, chest up. Stay a while.', {
        head: [40, -90],
        limbs: 'M16 -30L-60 110L80 20L50 168M16 -20L130 10',
        back: 'M-60 110L50 40L20 168',
      }),
      exercise('Side bend', 'Long on one side, then on the other.', {
        head: [70, -196],
        limbs: 'M50 -130Q-20 -70 0 10L20 168M50 -126L60 -230L170 -260',
        back: 'M0 10L-30 168M50 -126L10 -30',
      }),
      exercise('Well done', 'Do it again tomorrow.', {
        head: [0, -222],
        limbs: 'M0 -156L0 0L20 168M0 -146L44 -60L30 20',
        back: 'M0 0L-24 168M0 -146L-44 -60L-30 20',
      }),
    ],
  },
};

/** Draws the videos that consist of titled still pictures. Run it with tsx; requires ffmpeg. */
async function drawFilms(): Promise<void> {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  // Large enough for both sizes: 960 is the greater width and 800 the greater height.
  const page = await browser.newPage({ viewport: { width: 960, height: 800 } });
  const folder = mkdtempSync(join(tmpdir(), 'films-'));
  for (const [name, { size, stills }] of Object.entries(films)) {
    // The numbers start at 0 and have no gaps, since ffmpeg looks for tour0.png, tour1.png and so
    // on, and would stop at a missing one. The stills are drawn one by one because they share a
    // page.
    for (const [i, content] of stills.entries())
      writeFileSync(join(folder, `${name}${i}.png`), await screenshotOf(page, ...size, content));
    // A keyframe for each still lets players skip to it. With the index at the start of the file, they can play before it
    // has loaded.
    const coding = `-c:v libx264 -crf 32 -preset veryslow -pix_fmt yuv420p -r 5 -g ${5 * SECONDS} -movflags +faststart`;
    // The rate stands before -i, so it applies to the input and shows each still for 6 seconds.
    // The output has 5 frames per second, so a still fills 30 frames, which is also the distance
    // between keyframes.
    const source = ['-framerate', `1/${SECONDS}`, '-i', join(folder, `${name}%d.png`)];
    // Splitting at spaces works because no coding option contains one. The input path stays out of
    // that string, so a temporary folder with a space in its name does no harm.
    execFileSync('ffmpeg', ['-v', 'error', '-y', ...source, ...coding.split(' '), `backend/media/videos/${name}.mp4`]);
  }
  rmSync(folder, { recursive: true });
  await browser.close();
}

drawFilms();
