import { readFramePage } from '../webview/page.web';

/**
 * Returns an element of the page as an SVG image. Browsers can't take pictures of a page. But an SVG may contain HTML, and
 * can be drawn like any image if it refers to no other files. So fonts, photos and the pages of iframes are embedded in the
 * SVG.
 */
export async function elementToSvg(element: HTMLElement): Promise<string> {
  const { offsetWidth: width, offsetHeight: height } = element;
  const copy = element.cloneNode(true) as HTMLElement;
  // The copy must not keep the element's position on the screen.
  copy.style.cssText += `;position:relative;inset:auto;margin:0;transform:none;width:${width}px;height:${height}px`;
  const frames = [...copy.querySelectorAll('iframe')];
  await Promise.all(
    [...element.querySelectorAll('iframe')].map((frame, i) =>
      isInvisible(frame) ? frames[i]?.remove() : showPage(frame, frames[i]),
    ),
  );
  const sheet = document.createElement('style');
  sheet.textContent = [...document.styleSheets].flatMap(rulesOf).join('\n');
  copy.prepend(sheet);
  await embed(copy, document.baseURI);
  return asImage(copy, width, height);
}

/**
 * Whether the iframe is invisible. A card keeps every page loaded that the user has seen, and shows one of them. Embedding
 * the others would fetch their files for nothing.
 */
function isInvisible(frame: HTMLIFrameElement): boolean {
  const layer = frame.parentElement?.closest('[aria-hidden="true"]');
  return Boolean(layer && getComputedStyle(layer).opacity === '0');
}

/**
 * Returns the rules of a style sheet. Browsers don't let a page read style sheets from other origins, so these are left
 * out.
 */
function rulesOf(sheet: CSSStyleSheet): string[] {
  try {
    return [...sheet.cssRules].map(({ cssText }) => cssText);
  } catch {
    return [];
  }
}

/**
 * Replaces `copy`, the clone of an iframe, with an image of the page in `frame`. If the page doesn't respond, the image
 * stays empty.
 */
async function showPage(frame: HTMLIFrameElement, copy: Element | undefined): Promise<void> {
  const image = document.createElement('img');
  image.style.cssText = frame.style.cssText;
  const page = await readFramePage(frame);
  if (page) {
    const { documentElement: root } = new DOMParser().parseFromString(page.text, 'application/xhtml+xml');
    for (const script of root.querySelectorAll('script')) script.remove();
    await embed(root, page.address);
    image.src = asImage(root, frame.clientWidth, frame.clientHeight);
    await drawOnce(image.src);
  }
  copy?.replaceWith(image);
}

/**
 * Browsers render an image inside another image with the default fonts, unless the inner image was drawn before. So this
 * draws the image once, on a canvas that is discarded.
 */
async function drawOnce(address: string): Promise<void> {
  // An error is ignored. The area of the iframe is then empty in the captured picture.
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
    element.setAttribute('style', await embedFiles(element.getAttribute('style') ?? '', base)),
  );
  const sheets = [...root.querySelectorAll('style')].map(async (sheet) => {
    sheet.textContent = await embedFiles(sheet.textContent ?? '', base);
  });
  const images = [...root.querySelectorAll('img')].map(async (image) => {
    const address = image.getAttribute('src');
    if (address) image.setAttribute('src', await readDataUrl(address, base));
  });
  await Promise.all([...styled, ...sheets, ...images]);
}

/** Embeds the files that a style sheet or a `style` attribute refers to. */
async function embedFiles(css: string, base: string): Promise<string> {
  const named = /url\(["']?([^#"')][^"')]*)["']?\)/g;
  const files = new Map<string, string>();
  await Promise.all(
    [...css.matchAll(named)].map(async ([, address = '']) => files.set(address, await readDataUrl(address, base))),
  );
  return css.replace(named, (_, address: string) => `url("${files.get(address) ?? ''}")`);
}

/** Resolves to a file as a data URL, which is empty if the file can't be read. */
async function readDataUrl(address: string, base: string): Promise<string> {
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
