import type { Context } from 'hono';
import { isDemo } from '../account/demo';
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { escapeXml } from '../drawing/svg';
import { type Routes, withoutAccessCheck } from '../http';
import { formatUtc } from '../life';
import { newRecordId } from '../written';
import { energyCalculator } from './calculator';
import { textPage } from './document';
import { type Article, articles } from './library';
import type { SignedInBrowsers } from './reader';

/**
 * Whether the article is a guide. The app shows which guides the user has read, so the back end records when a guide is
 * opened. Other articles are not recorded.
 */
const isGuide = (path: string): boolean =>
  /^(guides|academy|x\/(food|nutrition)|information\/guides)\/|^calories$/.test(path);

/** Adds the article to the user's chat. The app finds out from the chat which guides the user has read. */
function recordReading({ written, now }: Backend, owner: Person, { title }: Article): void {
  const day = owner.life.today();
  const items = written.recordsOn<{ id: string; type: string; message: string }>(owner, 'chat', day, []);
  const earlier = items.find(({ type, message }) => type === 'article' && message === title);
  if (earlier) {
    written.change(owner, earlier.id, { created_time: formatUtc(now()) });
    return;
  }
  written.addDerived(owner, 'chat', day, {
    id: newRecordId(day),
    author_id: owner.id,
    type: 'article',
    message: title,
    created_time: formatUtc(now()),
  });
}

/** Serves each article of the website at the path of its file. */
export const addArticleRoutes =
  (browsers: SignedInBrowsers): Routes =>
  (app, backend) => {
    const show = (path: string, article: Article) => (c: Context) => {
      const reader = browsers.reader(c);
      if (reader && !isDemo(reader) && isGuide(path)) recordReading(backend, reader, article);
      const form = path === 'calories' ? energyCalculator(backend, reader) : undefined;
      const { title, cover, lead, html } = article;
      return textPage(c, { title, cover, lead, body: (form?.body ?? '') + html, script: form?.script });
    };
    for (const [path, article] of articles) app.get(`/${path}`, withoutAccessCheck(show(path, article)));

    // Below information/, an unknown path shows a list of the existing articles.
    const information = (c: Context) => {
      const links = [...articles].filter(([path]) => /^(information|about)\//.test(path));
      const body = `<ul>${links.map(([path, { title }]) => `<li><a href="/${path}/">${escapeXml(title)}</a></li>`).join('')}</ul>`;
      return textPage(c, { title: 'Information', lead: 'Longer reads about Quorvel', body });
    };
    app.get('/information/*', withoutAccessCheck(information));
  };
