/*
 * Renders the setup tab for one kind of data: a box of sources, then demo screenshots and
 * questions with answers, all taken from the `item` passed in. `SetupTab` settles the order of the
 * blocks and hands each to a small component. `Source` looks its key up in `BUILT_IN` first and
 * treats a key that is not there as an outside service with an account. The parts share one style
 * sheet, whose image sizes follow from the window width.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { ConnectedAccounts } from '@/core/accounts/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import { mediaAddress } from '@/core/text/tables/media';
import { isIos } from '@/platform/os';
import { RemoteImage } from '@/platform/RemoteImage';
import { renderIcon } from '@/shared/cards/serviceIcons';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle, ifSmall, medium, textSize, textStyle, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { DataKindInfo, ExampleScreenshots, Faq } from './item';

export const SetupTab = memo(function Setup({ item, accounts }: { item: DataKindInfo; accounts: ConnectedAccounts }) {
  const styles = useSheet(sheet);
  // An item may lack any of these. Without `sources` the empty list still gives the box with its
  // legend, just with no entries in it.
  const { sources = [], examples, faqs, faqsFirst } = item;
  // Built once and placed in one of two spots below: before the screenshots if `faqsFirst` is
  // true, after them if it is false or missing. The two conditions exclude each other, so the
  // questions cannot appear twice.
  const questions = faqs && <Faqs faqs={faqs} />;
  return (
    <>
      <View style={styles.sources}>
        <View style={styles.legend}>
          <Picture name="nav/settings_icon.png" style={styles.gear} />
          <Text style={styles.legendText}>SOURCES</Text>
        </View>
        {sources
          .filter((key) => isIos || key !== 'healthkit')
          .map((key) => (
            <Source key={key} service={key} connected={Boolean(accounts[key])} />
          ))}
      </View>
      {faqsFirst && questions}
      {examples && <Examples examples={examples} />}
      {!faqsFirst && questions}
    </>
  );
});

/** The sources for which no account has to be connected. */
const BUILT_IN = createLookupTable<{ name: string; logo?: string; tag?: string; byHand?: boolean }>({
  healthkit: { name: 'Health', tag: 'CONNECTED' },
  ai: { name: 'Quorvel', logo: 'quorvel', tag: 'DADEZ OV' },
  quorvel: { name: 'Quorvel', tag: 'MANUAL ENTRY', byHand: true },
  places: { name: 'Places', logo: 'quorvel' },
  '23andme': { name: '23&me' },
});

function Source({ service, connected }: { service: string; connected: boolean }) {
  const styles = useSheet(sheet);
  const navigation = useNavigation();
  // For a key found here, name and tag come from the table and `connected` has no effect.
  const builtIn = BUILT_IN.get(service);
  // An entry without a `logo` uses its own key: `healthkit` asks for the icon `healthkit`, while
  // `ai` and `places` ask for `quorvel`. The fallback object for outside services has no logo
  // either, so `strava` asks for `strava`.
  const {
    name,
    logo = service,
    tag,
    byHand,
  } = builtIn ?? {
    name: TextUtils.serviceName(service),
    tag: connected ? 'CONNECTED' : undefined,
  };
  const from = 'setup';
  // The tag also goes into the label in lower case, as in "Health, connected", and its presence is
  // passed on to `renderIcon`. Built-in sources are read-only except those entered by hand, which
  // open the Add screen instead of a service page.
  return (
    <Touchable
      label={tag ? `${name}, ${tag.toLowerCase()}` : name}
      readOnly={builtIn && !byHand}
      onPress={() => (byHand ? navigation.push('Add', { from }) : navigation.push('Service', { service, from }))}
      style={styles.source}
    >
      {renderIcon(logo, true, Boolean(tag))}
      <Text style={styles.name}>{name}</Text>
      {tag ? (
        <Text allowFontScaling={false} style={[styles.tag, byHand && styles.manual]}>
          {tag}
        </Text>
      ) : null}
    </Touchable>
  );
}

function Examples({ examples }: { examples: readonly ExampleScreenshots[] }) {
  const styles = useSheet(sheet);
  // Captions and paths double as React keys, so captions must differ within one item and paths
  // within one caption. `styles[shape]` finds the height by name, so every `ImageShape` needs a
  // style of the same name in the sheet.
  return (
    <View style={styles.examples}>
      <View style={styles.notice}>
        <Text role="heading" style={styles.noticeTitle}>
          Some examples of what it looks like...
        </Text>
        <Text style={styles.noticeText}>Note: These are demo screenshots and not your data</Text>
      </View>
      {examples.map(({ caption, images }) => (
        <View key={caption}>
          <Text style={styles.caption}>{caption}</Text>
          {images.map(([path, shape]) => (
            <RemoteImage
              key={path}
              alt=""
              source={{ uri: mediaAddress(`images/tarrow/${path}`) }}
              resizeMode="cover"
              style={[styles.image, styles[shape]]}
            />
          ))}
        </View>
      ))}
    </View>
  );
}

function Faqs({ faqs }: { faqs: readonly Faq[] }) {
  const styles = useSheet(sheet);
  // The question and each paragraph are React keys here, so a question may not occur twice in one
  // list, nor a paragraph twice in one answer.
  return (
    <View style={styles.faqs}>
      <Text role="heading" style={styles.faqsTitle}>
        Frequently Asked Questions
      </Text>
      {faqs.map(({ question, answer }) => (
        <View key={question} style={styles.faq}>
          <Text style={styles.question}>{question}</Text>
          {answer.map((paragraph) => (
            <Text key={paragraph} style={styles.answer}>
              {paragraph}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * Read once when the module loads; the sizes computed from it do not follow a later change of the
 * window.
 */
const { windowWidth, bigPhone } = getSizes();
/**
 * Base for the heights of the `wide` and `veryWide` images, whose width is 0.8 of the window. With
 * a window of 400 and a deduction of 64, `inner` is 336, so a wide image is 320 by about 222 and a
 * very wide one 320 by about 134.
 */
const inner = windowWidth - ifSmall(24, 64);

const sheet = defineSheet(({ colors, text }) => ({
  sources: {
    flexDirection: 'row',
    gap: 2,
    margin: 12,
    marginTop: 16,
    borderRadius: 14,
    padding: ifSmall(10, 14),
    backgroundColor: '#293944',
  },
  legend: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingRight: ifSmall(8, 12),
    borderRightWidth: 1,
    borderColor: colors.hairline,
  },
  gear: iconStyle(28, colors.textMuted),
  legendText: { ...text.overline, ...textSize(10, 13), color: colors.textMuted },
  source: { flex: 1, alignItems: 'center', gap: 5 },
  name: textStyle(medium, ifSmall(12, 14), colors.text),
  tag: {
    ...textStyle(medium, ifSmall(8, 9), '#28d57c'),
    borderWidth: 1,
    borderColor: '#28d57c',
    borderRadius: 4,
    paddingHorizontal: 4,
    paddingVertical: 1,
    textAlign: 'center',
  },
  // Blue text could not be read on this background.
  manual: { color: colors.text, borderColor: '#136cdb', backgroundColor: '#136cdb' },
  examples: { marginTop: 8 },
  notice: { marginHorizontal: 12, borderRadius: 14, padding: 14, backgroundColor: colors.card },
  noticeTitle: { ...text.label, color: colors.textSoft, textAlign: 'center' },
  noticeText: { ...text.caption, color: colors.textMuted, textAlign: 'center', marginTop: 2 },
  caption: {
    ...textStyle(medium, bigPhone ? 22 : ifSmall(16, 19), colors.text),
    marginHorizontal: 32,
    marginTop: 24,
    textAlign: 'center',
  },
  image: { alignSelf: 'center', width: 0.8 * windowWidth, borderRadius: 12, marginVertical: 12 },
  square: { height: 0.8 * windowWidth },
  wide: { height: 0.66 * inner },
  veryWide: { height: 0.4 * inner },
  faqs: { marginHorizontal: GUTTER, marginVertical: 20 },
  faqsTitle: textStyle(medium, bigPhone ? 22 : 18, colors.textMuted),
  faq: { gap: 6, marginTop: 18 },
  question: textStyle(medium, 15, '#528fff', 20),
  answer: { ...text.caption, ...textSize(12, 17), color: colors.textSoft },
}));
