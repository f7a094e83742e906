import { getSizes } from '@/core/screen/ScreenSizes';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import { settings } from '@/settings';

/** A web page about one workout: its path, and its query for drawn maps or satellite imagery. */
export interface WorkoutWebPage {
  page: 'map_webview' | 'heartsport_webview' | 'elevation_webview';
  query: (color: string, satellite: boolean) => string;
}

const { windowWidth } = getSizes();
const { darkMapTiles, serviceSatelliteTiles, terrainMapTiles, satelliteMapTiles } = settings;

const page = (name: WorkoutWebPage['page'], query: string): WorkoutWebPage => ({ page: name, query: () => query });

/** A route on satellite imagery or on a dark map. On the dark map, the padding is `room` times the window's width. */
const route = (begin: string, color: string, room: number, roomFromAbove: number): WorkoutWebPage => ({
  page: 'map_webview',
  query: (_, satellite) =>
    `${begin}&copy=bottom${
      satellite
        ? `&tiles=${serviceSatelliteTiles}&color=fff&color=fff&stroke=9&opacity=0.9&padding=${roomFromAbove}`
        : `&tiles=${darkMapTiles}&color=${color}&stroke=5&opacity=0.75&padding=${room * windowWidth}`
    }`,
});

/**
 * A route on a map, behind the texts of a card. The style of the map (`tiles`) is fixed: the card's satellite switch
 * doesn't change it.
 */
const backdrop = (stroke: number, tiles: string, color: string, opacity: number) =>
  page('map_webview', `?stroke=${stroke}&padding=32&instant=instant&tiles=${tiles}&color=${color}&opacity=${opacity}`);

/** Only the line of a route, without a map. */
const line = (stroke: number, padding: number, ownColor?: string): WorkoutWebPage => ({
  page: 'map_webview',
  query: (color) => `?tiles=none&stroke=${stroke}&color=${ownColor ?? color}&padding=${padding}&instant=instant`,
});

export const workoutWebPages = createLookupTable<WorkoutWebPage>({
  timesince_runmap: route('?instant=on', '1099f9', 0.24, 24),
  timesince_bikemap: route('?instant=on', '1099f9', 0.24, 24),
  runmap: route('?&instant=on', '1099f9', 0.2, 8),
  bikemap: route('?&instant=on', '0988da', 0.2, 8),

  sport_map1: backdrop(10, terrainMapTiles, '1da18c', 0.5),
  sport_map2: backdrop(8, darkMapTiles, '0f9dfa', 0.75),
  sport_map3: backdrop(7, satelliteMapTiles, 'fff', 0.88),

  sport_photo1: line(6, 0),
  sport_photo3: line(3, 0),
  donut: line(6, 4, 'ff80ad'),
  cookie: line(6, 16, '905632'),
  pizza: line(6, 16, 'cc1e2f'),
  award: line(3, 4, '2cdd82'),
  award_fastest: line(2, 8, 'e5d41a'),

  sport_cardio: page('heartsport_webview', '?lines=on&base=light&numbers=on'),
  sport_zones: page('heartsport_webview', '?lines=off&base=light&numbers=off'),
  sport_photo4: page('heartsport_webview', '?lines=on&base=dark&numbers=on'),
  elevation: page('elevation_webview', ''),
});

export const defaultWorkoutWebPage = page('map_webview', '?tiles=none');
