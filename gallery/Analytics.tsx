import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/core/flux';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { AnalyticsParts, AnalyticsStyles } from '@/shared/analytics';
import { Specimen } from './Specimen';

const { Grade, Header, Loading, SectionQuestionStatus, Tabs, TimeSelector, TrendCard } = AnalyticsParts;
const stores = [InsightStore];
const latest = { endTime: now().subtract(20, 'hour'), workoutType: 'Traditional Strength Training' };
const tell = (name: string) => () => alert(name);
const presses = {
  handleBackPress: tell('Back'),
  handleMeditationAddPress: tell('Add a meditation'),
  handleMoodPress: tell('Measure a mood'),
  handleSleepAddPress: tell('Add a night'),
};

export default function Analytics() {
  const viewer = UserStore.getViewer();
  const { id = '', username = '' } = viewer ?? {};
  useEffect(() => {
    InsightActionCreators.getLatestHealthScore(id, username);
  }, [id, username]);
  const score = useStores(stores, () => InsightStore.getHealthScore(id), [id]);
  const grades = useStores(stores, () => InsightStore.getGrades(id), [id]);
  const [tab, setTab] = useState('trends');
  const [days, setDays] = useState(90);

  return (
    <>
      <Specimen name="A page: Header, Tabs, TimeSelector, Grade, TrendCard">
        <View style={styles.page}>
          <Header section="sleep" {...presses} />
          <TimeSelector minimumDays={30} maximumDays={365} daysToGoBack={days} handleTimeSelector={setDays} />
          <Grade section="sleep" grades={grades} score={score} />
          <TrendCard data="sleep" user={viewer} daysToGoBack={days} />
          <Tabs section="sleep" selected={tab} handleTabPress={setTab} />
        </View>
      </Specimen>
      <Specimen name="Header: a guest's, and one kind of workout">
        <View style={styles.page}>
          <Header section="nutritionist" guest user={viewer} {...presses} />
          <Header section="exercise" subsection="Traditional Strength Training" subtitle="23 times" {...presses} />
        </View>
      </Specimen>
      <Specimen name="Grade">
        <View style={styles.page}>
          {['steps', 'weight', 'food', 'exercise'].map((section) => (
            <Grade key={section} section={section} grades={grades} score={score} latest={latest} />
          ))}
          <Grade section="exercise" />
        </View>
      </Specimen>
      <Specimen name="TrendCard: of a year">
        <TrendCard data="weight" user={viewer} year={now().year()} />
      </Specimen>
      <Specimen name="SectionQuestionStatus">
        <View style={styles.answers}>
          {[96, 80, 65, 50, 35, 10, 0].map((number) => (
            <SectionQuestionStatus key={number} number={number} />
          ))}
        </View>
      </Specimen>
      <Specimen name="Loading">
        <Loading />
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({
  page: { ...AnalyticsStyles.container, marginHorizontal: -14 },
  answers: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
