import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { markdown } from './markdown';

export interface Article {
  title: string;
  /** The path of the picture at the top of the page, such as "media/images/workouts/gym_2.jpg". */
  cover?: string;
  lead?: string;
  html: string;
}

const FOLDER = join(process.cwd(), 'backend/pages/articles');

function read(file: string): Article {
  const [head = '', ...text] = readFileSync(join(FOLDER, file), 'utf8').split('\n\n');
  const members = new Map(
    head.split('\n').map((line): [string, string] => {
      const at = line.indexOf(': ');
      return [line.slice(0, at), line.slice(at + 2)];
    }),
  );
  const cover = members.get('cover');
  return {
    title: members.get('title') ?? '',
    cover: cover && `media/images/${cover}`,
    lead: members.get('lead'),
    html: markdown(text.join('\n\n')),
  };
}

/**
 * The website's articles by their path. Each is a file below articles/: a header with title, cover and lead, then Markdown.
 * The files are read at the start, so that no request can reach any other file.
 */
export const articles: ReadonlyMap<string, Article> = new Map(
  readdirSync(FOLDER, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.md'))
    .map((file) => [file.replace(/\\/g, '/').replace(/\.md$/, ''), read(file)]),
);
