import { escapeXml } from '../drawing/svg';

/** Bold words, and links within the website. */
const inline = (text: string): string =>
  escapeXml(text)
    .replace(/\*\*(.+?)\*\*/g, '<b>$1</b>')
    .replace(/\[([^\]]+)\]\((\/[^)\s]*)\)/g, '<a href="$2">$1</a>');

const item = /^(?:- |\d+\. )/;

/** Supports only the Markdown that the guides use: headings, paragraphs, lists and a closing tip. */
export function markdown(text: string): string {
  return text
    .trim()
    .split(/\n\s*\n/)
    .map((block) => {
      const lines = block.trim().split('\n');
      const [first = ''] = lines;
      if (first.startsWith('## ')) return `<h2>${inline(first.slice(3))}</h2>`;
      if (first.startsWith('> '))
        return `<blockquote>${inline(lines.map((line) => line.replace(/^> ?/, '')).join(' '))}</blockquote>`;
      if (item.test(first)) {
        const list = first.startsWith('- ') ? 'ul' : 'ol';
        return `<${list}>${lines.map((line) => `<li>${inline(line.replace(item, ''))}</li>`).join('')}</${list}>`;
      }
      return `<p>${inline(lines.join(' '))}</p>`;
    })
    .join('');
}
