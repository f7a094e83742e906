import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { fill, lazySheet } from '@/shared/styling';
import { AuthWebView } from '@/shared/webview';
import type { EmbeddedWebPage, EmbeddedWebPages } from '../layoutGroup';
import type { LayoutKey } from '../layoutKeys';

/**
 * The layouts that were shown on any card since the app started, so that their web views stay mounted. An entry is a
 * layout's key, followed by the id of the workout or city that the layout is about. The first render of a card leaves out
 * this id, so it doesn't keep the web view of a workout or city mounted.
 */
export const _viewed = new Set<string>();

const layoutsOf = ({ on }: EmbeddedWebPage): readonly LayoutKey[] => (typeof on === 'string' ? [on] : on);

interface Props {
  layout: LayoutKey;
  id?: string;
  pages: EmbeddedWebPages;
}

/**
 * Web views are the most expensive part of a card, so a web view isn't mounted until its layout is shown. From then on, it
 * stays mounted. Cards that are opened later mount their web views for that layout at once.
 */
export function CachedPages({ layout, id = '', pages }: Props) {
  const drawnBefore = useRef(false);
  useEffect(() => {
    _viewed.add(drawnBefore.current ? layout + id : layout);
    drawnBefore.current = true;
  });

  return pages.map((page) => {
    if (!page) return null;
    const { item = '', name = '' } = page;
    const layouts = layoutsOf(page);
    const showing = layouts.includes(layout) && (!item || item === id);
    const isMounted = showing || layouts.some((one) => _viewed.has(one + item));
    if (!isMounted || !page.url) return null;
    return <CachedPage key={`${layouts[0]} ${item} ${name}`} page={page} showing={showing} />;
  });
}

function CachedPage({ page, showing }: { page: EmbeddedWebPage; showing: boolean }) {
  return (
    <View pointerEvents="none" aria-hidden={!showing} style={[styles.layer, !showing && styles.hidden]}>
      {showing && page.under}
      <View style={page.frame}>
        <AuthWebView
          url={page.url}
          light={page.light}
          startInLoadingState
          automaticallyAdjustContentInsets={false}
          style={styles.page}
        />
      </View>
    </View>
  );
}

const styles = lazySheet({
  layer: fill,
  hidden: { opacity: 0 },
  // On Android, a fully opaque web view can cover the views in front of it.
  page: { opacity: 0.99 },
});
