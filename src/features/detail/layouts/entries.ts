import type { PassportCity } from '@/core/places/records';
import type { Sport } from '@/core/tarrow/records';
import type { Viewer } from '@/core/user/records';
import type { LayoutKey } from '@/features/cards/entries/layouts';
import type { PictureName } from '@/pictures';
import type { DetailData, DetailSubject } from '../data/subject';

/** The card's context and data. They decide which layouts are offered, and with which texts. */
export interface LayoutPickerProps extends Omit<DetailSubject, 'item' | 'sportType'>, DetailData {
  viewer: Viewer;
}

/** The one workout or city that an entry is about. */
export interface LayoutItem {
  id: string;
  sport?: Sport;
  city?: PassportCity & { count?: number };
}

type FileOf<Name> = Name extends `layouts/layout_${infer File}` ? File : never;
/** The name of a picture in the layouts folder, without the prefix that all of them share. */
export type LayoutImage = FileOf<PictureName>;

export const pictureOf = (image: LayoutImage): PictureName => `layouts/layout_${image}`;

/**
 * The layers of a thumbnail, from bottom to top. All fields are primitive values, so that `memo` can skip an unchanged
 * thumbnail.
 */
export interface Thumbnail {
  image: LayoutImage;
  /** The card's photo, in place of the image. */
  photo?: string;
  photoLook?: 'darkened' | 'blurred';
  mark?: LayoutImage;
  avatar?: string;
  /** A number written over the image. */
  figure?: string;
}

export interface LayoutOption extends Thumbnail {
  title: string;
  description?: string;
}

/**
 * Returns the title, description and thumbnail with which a layout is listed, or undefined if there is too little data for
 * the layout. The catalogue has one such function for each layout.
 */
export type BuildLayoutOption = (props: LayoutPickerProps, item?: LayoutItem) => LayoutOption | undefined;
export type LayoutOptionBuilders = Partial<Record<LayoutKey, BuildLayoutOption>>;

export const layoutOptionIf = (
  test: unknown,
  title: string,
  description: string,
  thumbnail: LayoutImage | Thumbnail,
) => (test ? { title, description, ...(typeof thumbnail === 'string' ? { image: thumbnail } : thumbnail) } : undefined);

export interface LayoutEntry extends LayoutOption {
  layoutType?: undefined;
  key: string;
  slug: LayoutKey;
  itemId?: string;
  /** Whether the entry is too small to show its description. This is so in a pod, which is a group of a year's layouts. */
  small: boolean;
}

export type LayoutPodType = 'steps' | 'running' | 'gyms' | 'cycling' | 'weight' | 'digital' | 'places';

/** The heading of a pod. A pod is a group of a year's layouts, such as those about running. */
export interface LayoutPod {
  layoutType: 'pod';
  key: string;
  type: LayoutPodType;
  landing: LayoutKey;
  image: PictureName;
  title: string;
  description: string;
}

export type LayoutStripEntry = LayoutEntry | LayoutPod | { layoutType: 'endpod' | 'remove'; key: string };

export const generateKey = (slug: LayoutKey, id?: string): string => `layout_${slug}${id ? `_${id}` : ''}`;
