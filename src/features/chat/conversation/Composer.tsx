import { useEffect, useLayoutEffect, useRef } from 'react';
import { Text, type TextInput, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { alert } from '@/platform/alert';
import { inBrowser, isIos } from '@/platform/os';
import { useNavigation } from '@/shared/navigation';
import { defineSheet, ifSmall, useSheet } from '@/shared/styling';
import { Button, type ButtonProps, Input } from '@/shared/ui';
import { HELP_PAGES } from './helpPages';
import type { ChatTab, People } from './people';

const ONE_LINE = 42;
/** On a small phone, a long message must not hide the whole conversation. */
const TALLEST = Math.min(360, 0.45 * getSizes().windowHeight);

function placeholderOf({ asCoach, owner, coachId }: People, support: boolean): string {
  if (asCoach && owner.name) return `Message ${owner.name}`;
  if (support) return 'Message the Quorvel team';
  return coachId ? 'Message your coach' : 'No coach selected yet';
}

interface Props {
  people: People;
  /** Whether messages go to the support team instead of the coach. */
  support: boolean;
  text: string;
  onChangeText: (text: string) => void;
  onSend: () => void;
  onCamera: () => void;
}

export function Composer({ people, support, text, onChangeText, onSend, onCamera }: Props) {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  const { owner, timeDiff } = people;
  const sendable = text.length > 1 && text.trim() !== '';

  // "Send" can be pressed twice before the field re-renders empty. The second press must not send the message again.
  const sending = useRef(false);
  useEffect(() => {
    sending.current = false;
  });
  const handleSendMessage = () => {
    if (!sendable) return alert('Enter a message');
    if (sending.current) return alert('Message is sending..');
    sending.current = true;
    onSend();
  };

  // On iOS and Android the field grows with its text. In a browser its height has to be set: it is measured while the field
  // is collapsed.
  const field = useRef<TextInput>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the text decides how much there is to measure
  useLayoutEffect(() => {
    const element = inBrowser && (field.current as unknown as HTMLTextAreaElement | null);
    if (!element) return;
    element.style.height = '0';
    element.style.height = `${element.scrollHeight}px`;
  }, [text]);

  return (
    <View style={styles.bar}>
      <Input
        ref={field}
        bare
        multiline
        autoCorrect
        label={placeholderOf(people, support)}
        value={text}
        onChangeText={onChangeText}
        maxLength={1000}
        returnKeyType={isIos ? 'default' : 'none'}
        underlineColorAndroid="transparent"
        style={styles.field}
      />
      <View style={styles.line}>
        <View style={styles.tools}>
          {support ? (
            <>
              <Tool label="Email" icon="icons/icon_chat.png" onPress={() => navigate('Feedback', { from: 'chat' })} />
              <Tool label="FAQs" onPress={() => navigate('Content', HELP_PAGES.questions.page)} />
              {people.self && (
                <Tool
                  label={`${owner.photoUrl ? 'Change' : 'Add'} avatar`}
                  urged={!owner.photoUrl}
                  onPress={() => navigate('AvatarUpload')}
                />
              )}
            </>
          ) : (
            <Tool label="Camera" icon="icons/icon_camera.png" onPress={onCamera} />
          )}
          {timeDiff !== 0 && (
            <Text style={styles.note}>
              You are {Math.abs(timeDiff)} {timeDiff > 0 ? 'hours ahead!' : 'hours behind.'}
            </Text>
          )}
        </View>
        <Button
          small
          label="Send"
          keepsKeyboard
          kind={sendable ? 'primary' : 'secondary'}
          onPress={handleSendMessage}
          textStyle={!sendable && styles.idle}
        />
      </View>
    </View>
  );
}

function Tool({ urged, ...button }: ButtonProps & { urged?: boolean }) {
  const styles = useSheet(sheet);
  return (
    <Button
      small
      kind="secondary"
      {...button}
      style={[styles.tool, urged && styles.urged]}
      textStyle={styles.toolText}
    />
  );
}

/** Replaces the composer in the History tab, where users can't write. Links to the tabs in which they can. */
export function ChatTabButtons({ withCoach, onTab }: { withCoach: boolean; onTab: (tab: ChatTab) => void }) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.bar, styles.line]}>
      <Button small kind="secondary" label="Support Chat" onPress={() => onTab('support')} style={styles.link} />
      {withCoach && <Button small label="Chat with Coach" onPress={() => onTab('coach')} style={styles.link} />}
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  // The bar shrinks when a message is long. Otherwise the keyboard would cover "Send".
  bar: {
    flexShrink: 1,
    gap: 8,
    paddingHorizontal: ifSmall(8, 12),
    paddingVertical: 10,
    borderTopWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: colors.background,
  },
  field: {
    flexShrink: 1,
    minHeight: ONE_LINE,
    maxHeight: TALLEST,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: ONE_LINE / 2,
    backgroundColor: colors.backgroundRaised,
  },
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: ifSmall(4, 8) },
  tools: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: ifSmall(4, 6) },
  tool: { paddingHorizontal: ifSmall(8, 11), gap: 4 },
  toolText: { fontSize: ifSmall(13, 14), color: colors.textSoft },
  urged: { backgroundColor: '#ffe680' },
  note: { ...text.caption, marginLeft: 4 },
  idle: { color: colors.textQuiet },
  link: { flex: 1, minHeight: 44 },
}));
