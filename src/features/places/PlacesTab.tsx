/*
 * Shows the places as a tab of the home screen and lends that screen a handle for scrolling the
 * list to its top.
 */
import { useEffect, useRef } from 'react';
import type { PlacesTabProps, TabHandle } from '@/shared/home';
import { Places } from './Places';

export default function PlacesTab({ viewer, showing, isFocused, light, onRef }: PlacesTabProps) {
  const list = useRef<TabHandle>(null);
  useEffect(() => {
    // Looks the list up on each call, so it does nothing while no list is mounted.
    onRef({ scrollToTop: () => list.current?.scrollToTop?.() });
    return () => onRef(null);
  }, [onRef]);
  return <Places viewer={viewer} showing={showing} isFocused={isFocused} light={light} inTab listRef={list} />;
}
