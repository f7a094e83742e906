import { chromium } from 'playwright-core';
import { mealPicture } from '../backend/media/food';
import { PHOTOGRAPHED_MEALS, photoFile } from '../backend/media/food/photos';
import { findBrowser } from '../e2e/browser';

/**
 * Renders the drawings of the sample meals to the image files that the back end sends. Run it with tsx after changing them.
 */
async function drawMeals(): Promise<void> {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage();
  for (const name of PHOTOGRAPHED_MEALS) {
    await page.setContent(mealPicture(name));
    await page.locator('svg').screenshot({ path: photoFile(name), quality: 76 });
  }
  await browser.close();
}

drawMeals();
