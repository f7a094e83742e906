import { __iconData as atSign } from 'lucide-react-native/icons/at-sign';
import { __iconData as camera } from 'lucide-react-native/icons/camera';
import { __iconData as heart } from 'lucide-react-native/icons/heart';
import { __iconData as mail } from 'lucide-react-native/icons/mail';
import { __iconData as messageCircle } from 'lucide-react-native/icons/message-circle';
import { __iconData as messageSquare } from 'lucide-react-native/icons/message-square';
import { croppedDrawing, gradientStops, icon, type Shape } from './drawing';

/** A slanting gradient with rings that spread from its upper right. */
function banner(...colors: string[]) {
  const rings = [70, 130, 200, 280, 370].map(
    (r): Shape => ['circle', { cx: 340, cy: 50, r, fill: 'none', stroke: '#ffffff', strokeOpacity: 0.06 }],
  );
  return croppedDrawing(400, 400, [
    ['defs', {}, [['linearGradient', { id: 'sky', x1: 1, y1: 0, x2: 0, y2: 1 }, gradientStops(...colors)]]],
    ['rect', { width: 400, height: 400, fill: 'url(#sky)' }],
    ...rings,
  ]);
}

export const social = {
  'heart.png': icon(heart, { solid: true }),
  'heart_empty.png': icon(heart),
  'hk_heart.png': icon(heart, { solid: true, size: 100 }),
  'comment.png': icon(messageCircle, { solid: true }),
  'comment_empty.png': icon(messageCircle),
  'comment_empty_blue.png': icon(messageCircle, { color: '#29befc' }),
  'sms.png': icon(messageCircle, { ground: ['#4bd97a', '#1fa851'] }),
  'sms_android.png': icon(messageSquare, { ground: ['#4bd97a', '#1fa851'] }),
  'email.png': icon(mail, { ground: ['#4a9bff', '#2264e0'] }),
  'email_android.png': icon(mail, { ground: ['#f5795b', '#d9483b'] }),
  'instagram.png': icon(camera, { ground: ['#b75bd6', '#e0567f'] }),
  'twitter.png': icon(atSign, { ground: ['#45b7f0', '#2589cf'] }),
  'friends_header.jpg': banner('#1a86c4', '#1c3f94', '#150f3c'),
  'company_header.jpg': banner('#12808c', '#11406b', '#08142b'),
};
