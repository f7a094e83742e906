/*
 * Shows the help for one topic in a modal panel, taking the content from `HELP_CONTENTS`. The
 * caller owns the open state: a `topic` opens the panel, and `onClose` must set it back to
 * undefined. The content passes through `Contents`, which lays out the icon, the title and the
 * list, to `Element`, which picks a layout from the shape of each entry.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { RemoteImage } from '@/platform/RemoteImage';
import { settings } from '@/settings';
import { ModalPanel } from '@/shared/modal';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle, ifSmall, medium, textStyle, useSheet } from '@/shared/styling';
import { BackButton, Page, UnscaledText } from '@/shared/ui';
import { HELP_CONTENTS, type HelpContent, type HelpElement, type HelpTopic } from './helpContents';

/** Explains one kind of data, with pictures of what it will look like. */
export function HelpPanel({ topic, onClose }: { topic: HelpTopic | undefined; onClose: () => void }) {
  const styles = useSheet(sheet);
  // The content stays while the panel fades out.
  const shown = useRef(topic);
  // While `topic` is undefined, `??` keeps the previous one, so visibility follows the prop and
  // the content follows the ref. Before the first opening both are undefined and there is no
  // content at all.
  shown.current = topic ?? shown.current;
  // With the topic as its key, `Contents` is mounted anew for another topic and does not inherit
  // the scroll position of the last one.
  return (
    <ModalPanel isVisible={Boolean(topic)} close={onClose} style={styles.panel}>
      {shown.current && <Contents key={shown.current} {...HELP_CONTENTS[shown.current]} />}
      <BackButton close onPress={onClose} style={styles.close} />
    </ModalPanel>
  );
}

/**
 * The elements have no id, so their JSON serves as the key; two identical elements within one
 * topic would clash.
 */
function Contents({ icon, title, elements }: HelpContent) {
  const styles = useSheet(sheet);
  return (
    <Page tabIndex={0} contentContainerStyle={styles.modalContents}>
      <View style={styles.modalHeader}>
        <Picture name={icon} style={styles.modalHeaderIcon} />
        {title ? (
          <UnscaledText role="heading" style={styles.modalHeaderText}>
            {title}
          </UnscaledText>
        ) : null}
      </View>
      {elements.map((element) => (
        <Element key={JSON.stringify(element)} element={element} />
      ))}
    </Page>
  );
}

function Element({ element }: { element: HelpElement }) {
  const styles = useSheet(sheet);
  // Strings have to be handled first, because `in` throws a TypeError on a primitive.
  if (typeof element === 'string') return <UnscaledText style={styles.paragraph}>{element}</UnscaledText>;
  // `size` names a style of the sheet below. It comes last in the array, so the wide sizes replace
  // the square width and height but keep the margin and the rounded corners.
  if ('picture' in element)
    return (
      <RemoteImage
        source={{ uri: settings.mediaHost + element.picture }}
        style={[styles.screenshot, styles[element.size]]}
      />
    );
  // Only a question with its answer is left here. The paragraphs are their own keys, so they must
  // differ within one answer.
  return (
    <View style={styles.faq}>
      <UnscaledText style={styles.faqQuestionText}>{element.question}</UnscaledText>
      {element.answer.map((paragraph) => (
        <UnscaledText key={paragraph} style={styles.faqAnswerParagraph}>
          {paragraph}
        </UnscaledText>
      ))}
    </View>
  );
}

/**
 * Read once when the module loads; a later change of the window size does not reach the styles
 * below.
 */
const { windowWidth, windowHeight } = getSizes();
/**
 * A window 390 wide gives a panel of 366, and one of 800 stops at 480. Picture and question widths
 * are fractions of this, so they shrink along with the panel.
 */
const width = Math.min(windowWidth - 24, 480);

const sheet = defineSheet(({ colors, text }) => ({
  panel: {
    width,
    height: windowHeight * 0.84,
    overflow: 'hidden',
    borderRadius: 24,
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: colors.backgroundRaised,
  },
  // The texts scroll under this button, so it needs a background.
  close: {
    position: 'absolute',
    top: 10,
    right: 10,
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: colors.backgroundRaised,
  },
  modalContents: { alignItems: 'center', paddingVertical: 28 },
  modalHeader: { alignItems: 'center', gap: 10, paddingHorizontal: 18, marginBottom: 4 },
  modalHeaderIcon: iconStyle(44, colors.selected),
  modalHeaderText: { ...text.value, textAlign: 'center' },
  paragraph: {
    ...textStyle(medium, ifSmall(13, 16), 'rgba(255,255,255,0.9)', ifSmall(16, 20)),
    marginVertical: ifSmall(6, 12),
    marginHorizontal: ifSmall(12, 18),
    textAlign: 'center',
  },
  screenshot: { width: width * 0.62, height: width * 0.62, marginVertical: 8, borderRadius: 14 },
  screenshotWide: { width: width * 0.8, height: width * 0.54 },
  screenshotVeryWide: { width: width * 0.9, height: width * 0.54 },
  faq: { width: width * 0.9, gap: 8, marginTop: 12, padding: 16, borderRadius: 14, backgroundColor: colors.card },
  faqQuestionText: text.label,
  faqAnswerParagraph: text.detail,
}));
