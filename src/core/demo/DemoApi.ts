import type { VisitsListState } from '@/core/places/summaries';
import { UserActions } from '@/core/user/UserActions';
import { DemoData } from './DemoData';

/** Never at once: whoever asks may still be inside a dispatch. */
const ANSWER_AFTER = 24;

/** Answers in place of the back end, in demo builds. */
export const DemoApi = {
  getVisitsListState: (): VisitsListState => DemoData.places,
  User: {
    fetchViewer(): void {
      setTimeout(() => UserActions.receiveViewer(DemoData.viewer), ANSWER_AFTER);
    },
  },
};
