/*
 * Requests the viewer's academy and attributes, then draws the roadmap from what UserStore holds.
 * Navigation and back presses do nothing here.
 */
import { useEffect } from 'react';
import { useStores } from '@/core/flux';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { AcademyRoadmap } from '@/features/reports/entries/roadmap';
import type { SectionProps } from '.';

const STORES = [UserStore];
const nothing = () => {};

export default function Roadmap(_props: SectionProps) {
  const viewer = UserStore.getViewer();
  const { id, username } = viewer ?? {};
  // Without a viewer the id is undefined and nothing is requested. A change of id or username
  // sends both requests again.
  useEffect(() => {
    if (!id) return;
    UserActionCreators.getAcademy(id, username);
    UserActionCreators.getAttributesForUser(id);
  }, [id, username]);
  const state = useStores(STORES, () => {
    const attributes = UserStore.getAttributesForUser(id);
    return {
      attributes,
      academy: UserStore.getAcademy(),
      roadmap: UserStore.getXRoadmap(id),
      coach: attributes.coach_select?.value,
    };
  }, [id]);
  // A missing viewer is returned as it is, which React renders as nothing.
  return (
    viewer && (
      <AcademyRoadmap {...state} viewer={viewer} currentChapter={{}} navigate={nothing} handleBackPress={nothing} />
    )
  );
}
