/*
 * Provides the coach's logos, icons and scenic backgrounds. Logos are put together here from paths
 * and text, icons come from icon data, and the landscapes are assembled from the scenery helpers.
 * Only colours, positions and ridge heights tell the landscapes apart, so another mood needs no
 * new drawing code.
 */
import { __iconData as audioWaveform } from 'lucide-react-native/icons/audio-waveform';
import { __iconData as chefHat } from 'lucide-react-native/icons/chef-hat';
import { __iconData as circleQuestionMark } from 'lucide-react-native/icons/circle-question-mark';
import { __iconData as flower } from 'lucide-react-native/icons/flower';
import { __iconData as mail } from 'lucide-react-native/icons/mail';
import { __iconData as messageSquareText } from 'lucide-react-native/icons/message-square-text';
import { __iconData as sparkles } from 'lucide-react-native/icons/sparkles';
import { __iconData as wind } from 'lucide-react-native/icons/wind';
import { type Drawing, icon, type Shape } from './drawing';
import { landscape, light, ridge, sky, stars } from './scenery';

const logo = (width: number, height: number, ...shapes: Shape[]): Drawing => ({
  width,
  height,
  color: '#ffffff',
  fit: 'contain',
  shapes,
});
/**
 * `x` is the point where the text is anchored, not always its left side. The logotype ends one
 * word at 79 and starts the next at 84, so the gap stays 5 whatever the width of the letters.
 */
const word = (text: string, x: number, fill: string, textAnchor: string): Shape => [
  'text',
  { x, y: 22, fontSize: 21, fontFamily: 'DINPro-Bold', fill, textAnchor },
  text,
];

/**
 * In `logo_x.png` both bars span 13 to 47 of 60, and the white one comes second, so it lies on top
 * where they cross. Each landscape names the sky first and then its ridges, with darker colours
 * and larger numbers towards the end.
 */
export const coach = {
  'logo_x.png': logo(
    60,
    60,
    ['path', { d: 'M39 12h8L21 48h-8z', fill: '#29befc' }],
    ['path', { d: 'M13 12h8l26 36h-8z', fill: '#ffffff' }],
  ),
  'logotype.png': logo(150, 30, word('Quorvel', 79, '#ffffff', 'end'), word('Coach', 84, '#29befc', 'start')),
  'food_analysis.png': icon(chefHat, { size: 48 }),
  'quiz.png': icon(circleQuestionMark, { size: 48 }),
  'sealed.png': icon(sparkles, { size: 56, stroke: 1.25 }),
  'mail.png': icon(mail),
  'message.png': icon(messageSquareText),
  'meditation.jpg': landscape(
    sky('#1a2350', '#4b3f86', '#b0688f'),
    stars(26),
    light(232, 120, 15, '#ffe6d0'),
    ridge('#4a3b78', [210, 172, 200, 160, 204]),
    ridge('#2c2858', [244, 216, 238, 212, 240]),
    ridge('#171838', [280, 262, 276, 258, 274]),
  ),
  'breathwork.jpg': landscape(
    sky('#08303d', '#0f6673', '#4fb3a8'),
    light(186, 90, 13, '#eafff4'),
    ridge('#1d7c80', [196, 220, 190, 216, 192]),
    ridge('#12585f', [232, 208, 236, 212, 234]),
    ridge('#0a3740', [258, 276, 256, 278, 260]),
  ),
  'breathwork3.jpg': landscape(
    sky('#1c1a3a', '#6a3560', '#e07a5c'),
    light(268, 112, 13, '#ffe0b8'),
    ridge('#5b2f58', [226, 206, 224, 204, 226]),
    ridge('#2a1c3c', [264, 246, 262, 244, 262]),
  ),
  'icon_meditation.png': icon(flower, { size: 48 }),
  'icon_breathwork.png': icon(wind, { size: 48 }),
  'icon_breathwork2.png': icon(audioWaveform, { size: 48 }),
};
