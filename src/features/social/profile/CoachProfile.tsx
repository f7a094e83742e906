/*
 * Presents a coach as a scrolling interview and lets the viewer choose that coach at the end. The
 * questions are fixed here, and the answers come from the profile's attributes, matched by slug.
 * Until one of the two opening answers is there, a spinner stands in for the page. The choice at
 * the foot is written as an attribute of the viewer, and the foot then changes when the profile
 * state names the new coach.
 */
import { Text, View } from 'react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { alert } from '@/platform/alert';
import { FittedText } from '@/platform/FittedText';
import { useInsets } from '@/platform/insets';
import { RemoteImage } from '@/platform/RemoteImage';
import { StatusBarStyle } from '@/platform/StatusBarStyle';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { SlantView } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, GUTTER, ThemeProvider, useSheet } from '@/shared/styling';
import { Button, List, Screen, ScreenHeader, Spinner } from '@/shared/ui';
import { ProfileHeader } from './ProfileHeader';
import type { ProfileState } from './profileState';

interface Item {
  slug: string;
  /**
   * Except for photos, the kind is also the name of the title's style in the sheet below, so a new
   * kind needs a style of the same name.
   */
  kind: 'intro' | 'question' | 'photo';
  title?: string;
}

/**
 * The order here is the order on the page. Each slug is both the key of the attribute and the key
 * of the list row, so slugs must be unique. Items without an answer are filtered out before
 * rendering, so a coach with two photos simply has two photo rows.
 */
const itemsOf = (firstName: string): Item[] => [
  { slug: 'intro', kind: 'intro', title: `Meet ${firstName}` },
  { slug: 'personal', kind: 'intro', title: 'Outside Quorvel' },
  { slug: 'city', kind: 'intro', title: 'Location' },
  { slug: 'photo1', kind: 'photo' },
  { slug: 'workout', kind: 'question', title: 'What is your favorite kind of workout?' },
  { slug: 'photo2', kind: 'photo' },
  { slug: 'specialty', kind: 'question', title: 'What is your main focus?' },
  { slug: 'fitness', kind: 'question', title: 'How did you get interested in health?' },
  { slug: 'photo3', kind: 'photo' },
  { slug: 'change', kind: 'question', title: 'What was one of the biggest health changes you’ve made?' },
  {
    slug: 'advice',
    kind: 'question',
    title: 'What do you think most people should do differently to be more healthy?',
  },
  { slug: 'photo4', kind: 'photo' },
  { slug: 'books', kind: 'question', title: 'What are some books you recommend?' },
  { slug: 'podcasts', kind: 'question', title: 'What are some podcasts you enjoy?' },
  { slug: 'photo5', kind: 'photo' },
];

/** A coach's introduction, which ends in the choice of this coach. */
export function CoachProfile({ state }: { state: ProfileState }) {
  // Asks for the light styles outright, as this component is itself outside the light screen that
  // it renders.
  const styles = sheet(true);
  const answerTo = (slug: string) => state.attributes[slug]?.value;
  if (!answerTo('intro') && !answerTo('personal'))
    return (
      <Screen light={false}>
        <ScreenHeader />
        <Spinner fill size="large" />
      </Screen>
    );
  // The bio appears in the header and is also a condition for the choice: without a bio or a first
  // name, the foot stays empty.
  const bio = answerTo('bio');
  const { name, firstName } = state.user;
  return (
    <Screen light background="#fff" edges="none">
      <StatusBarStyle />
      <List
        data={itemsOf(firstName ?? 'your coach').filter(({ slug }) => answerTo(slug))}
        keyExtractor={({ slug }) => slug}
        renderItem={({ item }) => <Answer item={item} value={answerTo(item.slug)} />}
        initialNumToRender={3}
        ListHeaderComponent={<Portrait state={state} bio={bio} />}
        ListFooterComponent={
          <View style={styles.foot}>
            {bio && firstName ? <Choice state={state} name={name ?? firstName} firstName={firstName} /> : null}
          </View>
        }
      />
    </Screen>
  );
}

function Portrait({ state, bio }: { state: ProfileState; bio?: string }) {
  // The dark theme is provided further down in this component's own output, where a hook called
  // here could not see it. The dark styles are therefore requested directly.
  const styles = sheet(false);
  const { top } = useInsets();
  // The screen is rendered with `edges="none"`, so the padding for the status bar is added here.
  // The picture fills the same view and so reaches up behind the bar.
  return (
    <ThemeProvider light={false}>
      <View style={{ paddingTop: top }}>
        <Picture name="social/company_header.jpg" style={fill} />
        <ScreenHeader />
        <ProfileHeader viewer={state.user} isSelf={state.isSelf} />
        <FittedText numberOfLines={6} minimumFontScale={0.8} style={styles.bio}>
          {bio}
        </FittedText>
        <SlantView light height={44} style={styles.slant} />
      </View>
    </ThemeProvider>
  );
}

function Answer({ item: { kind, title }, value }: { item: Item; value?: string }) {
  const styles = useSheet(sheet);
  // For a photo, the attribute's value is the address of the image, and the title is unused.
  if (kind === 'photo') return <RemoteImage source={{ uri: value }} resizeMode="contain" style={styles.photo} />;
  return (
    <View style={styles.answer}>
      <Text role="heading" style={styles[kind]}>
        {title}
      </Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

interface ChoiceProps {
  state: ProfileState;
  name: string;
  firstName: string;
}

/**
 * The foot has three states: this coach is already chosen, another coach is chosen, or none is
 * chosen yet. Only the last one offers the choice.
 */
function Choice({ state: { id, viewer, yourCoach }, name, firstName }: ChoiceProps) {
  const styles = useSheet(sheet);
  const write = useWriteRequest();
  const viewerId = viewer.id ?? '';
  // The feed item is created only after the attribute has been stored, so a failed choice leaves
  // no item behind. It is not awaited, so its own result does not affect the saved choice. The
  // outcome is returned because `write.run` receives it from here.
  const store = async () => {
    const outcome = await UserActionCreators.setAttribute(viewerId, 'coach_select', 'Who is your coach?', id);
    if (outcome.ok) InsightActionCreators.createXFeedItem(viewerId, id, 'coach_select');
    return outcome;
  };
  const choose = () =>
    write.run(store, {
      alert: 'Your choice was not saved',
      onStored: () =>
        alert(
          `You have chosen ${name} to be your coach in Quorvel!`,
          'They will be your guide through the app and help you get set up.',
        ),
    });

  // This follows the profile state and not the local write, so it also greets a viewer who comes
  // back to the coach chosen earlier.
  if (yourCoach === id)
    return (
      <>
        <Text style={styles.chosen}>{`${firstName} is now your coach!`}</Text>
        <Button label="Continue" onPress={write.goBack} />
      </>
    );
  // With another coach already chosen, the profile can be read but offers no way to switch.
  if (yourCoach) return null;
  return (
    <>
      <Button label={`Select ${firstName} to be your coach?`} busy={write.busy} onPress={choose} />
      <Button kind="plain" label="Go Back" onPress={write.goBack} />
    </>
  );
}

/**
 * Photos get a fixed shape, so their rows have a height before the image loads: a width of 310
 * gives a height of 200. With `contain`, other shapes are shown whole inside it.
 */
const sheet = defineSheet(({ colors, text }) => ({
  bio: { ...text.body, paddingHorizontal: GUTTER, paddingBottom: 16 },
  slant: { marginBottom: -1 },
  answer: { gap: 6, paddingHorizontal: GUTTER, paddingVertical: 14 },
  intro: { ...text.overline, fontSize: 13 },
  question: text.heading,
  value: { ...text.body, color: colors.textMuted },
  photo: { width: '100%', aspectRatio: 1.55, marginVertical: 14 },
  foot: { gap: 8, paddingHorizontal: GUTTER, paddingTop: 24, paddingBottom: 64 },
  chosen: { ...text.heading, marginBottom: 8, textAlign: 'center' },
}));
