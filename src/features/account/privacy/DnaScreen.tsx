/*
 * Shows the genetic markers of the logged-in user, grouped by chromosome. The screen asks for them
 * once it knows the user's id, and buildState turns what the store holds into list sections or
 * undefined. From that and the fetched flag the screen picks one of three bodies: the list, an
 * invitation to upload data, or a spinner. One analytics event per opening records which of the
 * first two it was.
 */
import { useEffect, useRef } from 'react';
import { SectionList, View } from 'react-native';
import type { DnaMarker } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { useInsets } from '@/platform/insets';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, GUTTER, ifSmall, square, textShadow, textSize, useSheet } from '@/shared/styling';
import { BackButton, Screen, Spinner, UnscaledText } from '@/shared/ui';

const STORES = [UserStore];
/**
 * The section with this id is titled by its pair, XX or XY, instead of by its number.
 */
const SEX_CHROMOSOMES = 23;

/**
 * sexPair falls back to XY for any gender other than "Female", even before a response. That does
 * no harm to the display, because sections is undefined until a gender is known, and no chromosome
 * is drawn without sections.
 */
function buildState() {
  const viewer = UserStore.getViewer();
  // Until a response has arrived, both getters return an empty record.
  const [markers, gender] = [UserStore.getDnaMarkersByChromosome(), UserStore.getDnaGender()];
  // An empty record is not an array, so this check tells it from real markers. An empty gender
  // also counts as no data. An empty array with a gender does count as populated and gives a list
  // without rows.
  const populated = Array.isArray(markers) && typeof gender === 'string' && gender !== '';
  return {
    userId: viewer?.id ?? '',
    username: viewer?.username,
    fetched: UserStore.getDnaFetched(),
    sections: populated ? markers : undefined,
    sexPair: gender === 'Female' ? 'XX' : 'XY',
  };
}

export default function DnaScreen() {
  const styles = sheet();
  const { top, bottom } = useInsets();
  const { userId, username, fetched, sections, sexPair } = useStableStores(STORES, buildState, []);
  // Without a viewer the id is an empty string, and the condition holds the fetch back until there
  // is a real one.
  useDelayedFetches([[0, () => UserActionCreators.fetchDna(userId)]], { when: Boolean(userId) });

  // A ref rather than state, since setting it need not draw the screen again. It lasts as long as
  // the mounted screen, so opening the screen anew logs anew.
  const logged = useRef(false);
  // The username and the response may arrive in either order. The effect runs again when one of
  // them changes and logs at the first moment that both are there; later changes of the sections
  // find the ref set and log nothing.
  useEffect(() => {
    if (logged.current || !fetched || !username) return;
    logged.current = true;
    analytics.logEvent('DNA_Page', { populated: String(Boolean(sections)) });
  }, [fetched, username, sections]);

  // The order of the tests matters: sections come first, so markers that are already in the store
  // show even while fetched is false. Only when there are none does fetched decide between the
  // invitation and the spinner. With edges set to "none", the insets are added by hand to the back
  // button and the end of the list.
  return (
    <Screen background="#000" edges="none">
      <View style={styles.header}>
        <Picture name="dna/header.jpg" style={fill} />
        <UnscaledText role="heading" style={styles.title}>
          DNA
        </UnscaledText>
        <BackButton style={[styles.back, { top: top + 12 }]} />
      </View>
      {sections ? (
        <SectionList
          sections={sections}
          // A keyboard can only scroll what is focusable, and nothing inside the list is.
          tabIndex={0}
          initialNumToRender={12}
          maxToRenderPerBatch={4}
          stickySectionHeadersEnabled={false}
          contentContainerStyle={{ paddingBottom: bottom + 32 }}
          renderSectionHeader={({ section: { id } }) => (
            <Chromosome name={id === SEX_CHROMOSOMES ? sexPair : `${id}`} />
          )}
          renderItem={({ item }) => <Marker marker={item} />}
        />
      ) : fetched ? (
        <View style={styles.notice}>
          <Picture name="dna/chromosome_1.png" style={square(88)} />
          <UnscaledText style={styles.explanation}>
            If you’ve done a 23&me test (ancestry or full), you can upload that data to your Vuvid for easy access to
            your chromosomes.
          </UnscaledText>
          <UnscaledText style={[styles.explanation, styles.dim]}>
            {'Open the Vuvid on your computer to\u00a0get started!'}
          </UnscaledText>
        </View>
      ) : (
        <View style={styles.notice}>
          <Spinner color="#fff" />
          <UnscaledText style={[styles.explanation, styles.dim]}>Loading DNA...</UnscaledText>
        </View>
      )}
    </Screen>
  );
}

/**
 * The name serves both as the title and as part of the picture's file name, so each possible value
 * needs a picture: section 23 of a "Female" record loads dna/chromosome_XX.png, section 4 loads
 * dna/chromosome_4.png.
 */
function Chromosome({ name }: { name: string }) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.row, styles.chromosome]}>
      <View style={styles.left}>
        <Picture name={`dna/chromosome_${name}.png`} style={styles.picture} />
      </View>
      <UnscaledText role="heading" style={styles.chromosomeName}>
        Chromosome {name}
      </UnscaledText>
    </View>
  );
}

/**
 * The id and genotype share the narrow left column, and the explanation takes the remaining width,
 * where long messages wrap.
 */
function Marker({ marker: { id, genotype, trait, message } }: { marker: DnaMarker }) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.row, styles.marker]}>
      <View style={styles.left}>
        <UnscaledText style={styles.id}>{id}</UnscaledText>
        <UnscaledText style={styles.genotype}>{genotype}</UnscaledText>
      </View>
      <View style={styles.meaning}>
        <UnscaledText style={styles.trait}>{trait}</UnscaledText>
        <UnscaledText style={styles.message}>{message}</UnscaledText>
      </View>
    </View>
  );
}

/**
 * Both kinds of row use the same 90 wide, right-aligned left column, which keeps pictures and
 * genotypes in line; the picture's margin of -12 lets it reach into the gap of 18. In the notice,
 * 140 of padding below against 40 above lifts the centred content by 50.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { height: 180, alignItems: 'center', justifyContent: 'center' },
  title: { ...text.numeral, ...textShadow(0.9, 2, 14), letterSpacing: 6 },
  back: { position: 'absolute', left: GUTTER },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14, padding: 40, paddingBottom: 140 },
  explanation: { ...text.body, ...textSize(ifSmall(12, 13), 20), textAlign: 'center' },
  dim: { color: colors.textMuted },
  row: { flexDirection: 'row', gap: 18, marginRight: GUTTER, marginLeft: 8 },
  left: { width: 90, alignItems: 'flex-end' },
  chromosome: { alignItems: 'center', marginTop: 8, paddingTop: 8, borderTopWidth: 1, borderColor: colors.card },
  picture: { ...square(48), marginRight: -12 },
  chromosomeName: { ...text.heading, fontSize: ifSmall(14, 18), color: colors.textSoft },
  marker: { paddingVertical: 7 },
  id: { ...text.caption, lineHeight: 22 },
  genotype: { ...text.value, ...textSize(ifSmall(12, 13), 20), letterSpacing: 1.5, color: colors.selected },
  meaning: { flex: 1 },
  trait: { ...text.value, ...textSize(17, 22) },
  message: { ...text.detail, lineHeight: 20 },
}));
