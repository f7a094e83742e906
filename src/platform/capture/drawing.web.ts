import { askForPage } from '../webview/page.web';

/**
 * Browsers take no pictures of their pages. But an SVG may hold a page and be drawn like any image, as long
 * as it needs nothing from outside: type, photos and the pages inside frames have to be put into it.
 */
export async function svgOf(element: HTMLElement): Promise<string> {
  const { offsetWidth: width, offsetHeight: height } = element;
  const copy = element.cloneNode(true) as HTMLElement;
  // It leaves the place that it had on the screen.
  copy.style.cssText += `;position:relative;inset:auto;margin:0;transform:none;width:${width}px;height:${height}px`;
  const frames = [...copy.querySelectorAll('iframe')];
  await Promise.all(
    [...element.querySelectorAll('iframe')].map((frame, i) =>
      isPutAway(frame) ? frames[i]?.remove() : showPage(frame, frames[i]),
    ),
  );
  const sheet = document.createElement('style');
  sheet.textContent = [...document.styleSheets].flatMap(rulesOf).join('\n');
  copy.prepend(sheet);
  await embed(copy, document.baseURI);
  return asImage(copy, width, height);
}

/** A card keeps every page that was seen loaded, out of sight. Each would be fetched again, for nothing. */
function isPutAway(frame: HTMLIFrameElement): boolean {
  const layer = frame.parentElement?.closest('[aria-hidden="true"]');
  return Boolean(layer && getComputedStyle(layer).opacity === '0');
}

/** Sheets of other sites refuse to be read. */
function rulesOf(sheet: CSSStyleSheet): string[] {
  try {
    return [...sheet.cssRules].map(({ cssText }) => cssText);
  } catch {
    return [];
  }
}

/** In the copy an image of its page stands for a frame. One that does not answer stays empty. */
async function showPage(frame: HTMLIFrameElement, copy: Element | undefined): Promise<void> {
  const image = document.createElement('img');
  image.style.cssText = frame.style.cssText;
  const page = await askForPage(frame);
  if (page) {
    const { documentElement: root } = new DOMParser().parseFromString(page.text, 'application/xhtml+xml');
    for (const script of root.querySelectorAll('script')) script.remove();
    await embed(root, page.address);
    image.src = asImage(root, frame.clientWidth, frame.clientHeight);
    await drawOnce(image.src);
  }
  copy?.replaceWith(image);
}

/** Within another image, one that was never drawn before has the browser's own type in place of its page's. */
async function drawOnce(address: string): Promise<void> {
  // A page that cannot be drawn stays empty.
  const image = await loadImage(address).catch(() => undefined);
  if (image) document.createElement('canvas').getContext('2d')?.drawImage(image, 0, 0);
}

export const loadImage = (address: string): Promise<HTMLImageElement> =>
  new Promise((resolve, reject) => {
    const image = new Image();
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error('The picture could not be drawn'));
    image.src = address;
  });

async function embed(root: Element, base: string): Promise<void> {
  const styled = [...root.querySelectorAll('[style*="url("]')].map(async (element) =>
    element.setAttribute('style', await withFiles(element.getAttribute('style') ?? '', base)),
  );
  const sheets = [...root.querySelectorAll('style')].map(async (sheet) => {
    sheet.textContent = await withFiles(sheet.textContent ?? '', base);
  });
  const images = [...root.querySelectorAll('img')].map(async (image) => {
    const address = image.getAttribute('src');
    if (address) image.setAttribute('src', await fileAt(address, base));
  });
  await Promise.all([...styled, ...sheets, ...images]);
}

/** A style's text with the files that it names written into it. */
async function withFiles(css: string, base: string): Promise<string> {
  const named = /url\(["']?([^#"')][^"')]*)["']?\)/g;
  const files = new Map<string, string>();
  await Promise.all(
    [...css.matchAll(named)].map(async ([, address = '']) => files.set(address, await fileAt(address, base))),
  );
  return css.replace(named, (_, address: string) => `url("${files.get(address) ?? ''}")`);
}

/** As an address that holds the file itself, or nothing when it cannot be read. */
async function fileAt(address: string, base: string): Promise<string> {
  if (address.startsWith('data:')) return address;
  try {
    const file = await (await fetch(new URL(address, base))).blob();
    return await new Promise((resolve, reject) => {
      const reader = new FileReader();
      reader.onload = () => resolve(String(reader.result));
      reader.onerror = () => reject(reader.error);
      reader.readAsDataURL(file);
    });
  } catch {
    return 'data:,';
  }
}

function asImage(root: Element, width: number, height: number): string {
  const page = new XMLSerializer().serializeToString(root);
  const size = `width="${width}" height="${height}"`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${size}><foreignObject ${size}>${page}</foreignObject></svg>`;
  return `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`;
}
