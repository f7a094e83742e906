import { memo } from 'react';
import { Text, View } from 'react-native';
import { isIos } from '@/platform/os';
import { requestStoreReview } from '@/platform/storeReview';
import { Touchable } from '@/shared/ui';
import { sheet } from './styles';

const SCORES = Array.from({ length: 11 }, (_, score) => score);

interface Props {
  handleNpsPress: (score: number) => void;
  /** The score that the user has chosen. 0 is a valid score. */
  selected?: number | null;
  /**
   * The chosen score again. If it is set, buttons such as "Write a Review" appear below: which ones depends on the score.
   */
  nps?: number | null;
  light?: boolean;
  /** Asks about the coaching instead of the app. */
  x?: boolean;
  handleInvitePress?: () => void;
  handleReviewPress?: () => void;
  handleChatPress?: () => void;
}

const isScore = (score: number | null | undefined): score is number => typeof score === 'number';

/** Asks how likely the user is to recommend the app. The parent stores the answer. */
export const NpsPrompt = memo(function NpsPrompt(props: Props) {
  const { handleNpsPress, selected, nps, light, x } = props;
  const styles = sheet(light);
  const press = (score: number) => {
    handleNpsPress(score);
    if (score > 7 && isIos) requestStoreReview();
  };
  return (
    <View>
      <Text style={styles.question}>
        How likely are you to recommend {x ? 'Quorvel Coach' : 'Quorvel'}
        {'\u00a0'}to a friend right now?
      </Text>
      <View style={styles.scores}>
        {SCORES.map((score) => (
          <Score key={score} score={score} chosen={score === selected} light={light} onPress={press} />
        ))}
      </View>
      {isScore(selected) ? (
        <Text style={styles.thanks}>Thanks!</Text>
      ) : (
        <View style={styles.ends}>
          <Text style={styles.end}>Not at all</Text>
          <Text style={styles.end}>Very likely</Text>
        </View>
      )}
      {isScore(selected) && isScore(nps) ? <FollowUp {...props} nps={nps} /> : null}
    </View>
  );
});

interface ScoreProps {
  score: number;
  chosen: boolean;
  light?: boolean;
  onPress: (score: number) => void;
}

function Score({ score, chosen, light, onPress }: ScoreProps) {
  const styles = sheet(light);
  return (
    <Touchable
      role="radio"
      aria-checked={chosen}
      label={String(score)}
      onPress={() => onPress(score)}
      pressedStyle={styles.scoreChosen}
      style={[styles.score, chosen && styles.scoreChosen]}
    >
      <Text allowFontScaling={false} style={[styles.number, chosen && styles.onColor]}>
        {score}
      </Text>
    </Touchable>
  );
}

/**
 * Users with a high score are asked for a review, the others are offered a chat. Only Apple's store has a page for reviews.
 */
function FollowUp({ nps, light, handleInvitePress, handleReviewPress, handleChatPress }: Props & { nps: number }) {
  if (nps >= 7 && !isIos) return null;
  return (
    <View style={sheet(light).offers}>
      <Offer text="Send to a friend" light={light} onPress={handleInvitePress} />
      {nps >= 7 ? (
        <Offer text="Write a Review" light={light} green onPress={handleReviewPress} />
      ) : (
        <Offer text="Support Chat" light={light} onPress={handleChatPress} />
      )}
    </View>
  );
}

interface OfferProps {
  text: string;
  light?: boolean;
  green?: boolean;
  onPress?: () => void;
}

function Offer({ text, light, green, onPress }: OfferProps) {
  const styles = sheet(light);
  if (!onPress) return null;
  return (
    <Touchable label={text} onPress={onPress} style={[styles.offer, green && styles.offerGreen]}>
      <Text style={[styles.offerText, green && styles.onColor]}>{text}</Text>
    </Touchable>
  );
}
