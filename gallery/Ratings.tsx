/*
 * Shows star ratings, the recommendation prompt and hour labels in several variants. The first
 * prompt is live: a chosen score goes into state and comes back as its selection. The second is
 * held at 3, so its answered look can be seen without a press.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { alert } from '@/platform/alert';
import { TimeText } from '@/shared/hours';
import { StarRating } from '@/shared/rating';
import { NpsPrompt } from '@/shared/recommend';
import { colors, fonts, lightColors } from '@/shared/theme';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

const offers = {
  handleInvitePress: () => alert('Send to a friend'),
  handleReviewPress: () => alert('Write a Review'),
  handleChatPress: () => alert('Support Chat'),
};

export default function Ratings({ light }: SectionProps) {
  // Undefined until a score is chosen, so the first prompt starts unanswered. Both prompts report
  // to this setter, but only the first one reads the value.
  const [score, choose] = useState<number>();
  // The font comes from the style sheet, while the colour depends on the theme and has to be
  // worked out per render.
  const hour = [styles.hour, { color: (light ? lightColors : colors).textSoft }];
  return (
    <>
      <Specimen name="StarRating">
        {[5, 3.5, 0.4].map((rating) => (
          <StarRating key={rating} rating={rating} />
        ))}
        <StarRating rating={2.5} color="#f5a700" />
        <StarRating rating={4.2} small />
      </Specimen>
      <Specimen name="NpsPrompt">
        <NpsPrompt light={light} handleNpsPress={choose} selected={score} nps={score} {...offers} />
      </Specimen>
      <Specimen name="NpsPrompt, answered">
        <NpsPrompt x light={light} handleNpsPress={choose} selected={3} nps={3} {...offers} />
      </Specimen>
      <Specimen name="TimeText">
        <View style={styles.axis}>
          {[0, 4, 8, 12, 16, 20].map((each) => (
            <TimeText key={each} hour={each} addSuffix long style={hour} />
          ))}
        </View>
        <View style={styles.axis}>
          {[0, 6, 12, 18].map((each) => (
            <TimeText key={each} hour={each} addSuffix addSpace uppercase style={hour} />
          ))}
        </View>
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({
  axis: { flexDirection: 'row', justifyContent: 'space-between' },
  hour: { fontFamily: fonts.medium, fontSize: 12 },
});
