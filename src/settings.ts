/**
 * Everything that differs from build to build: addresses, account ids and keys. Each can be set by the environment variable
 * beside it. The default values are those of the local back end. Always write `process.env.EXPO_PUBLIC_…` in full, because
 * the build replaces only whole expressions.
 */
const backend = folder(process.env.EXPO_PUBLIC_BACKEND ?? 'http://localhost:4000/');
const informationSite = folder(process.env.EXPO_PUBLIC_INFORMATION_SITE ?? `${backend}information/`);

/** Adds the final "/", which the environment variable may lack. */
function folder(address: string): string {
  return address.endsWith('/') ? address : `${address}/`;
}

export const settings = {
  /** Ends in "v1/": all data endpoints lie below it. */
  apiBase: folder(process.env.EXPO_PUBLIC_API_BASE ?? `${backend}v1/`),
  /** Ends in "/": the website, its JSON documents and the pages that the app embeds. */
  websiteBase: folder(process.env.EXPO_PUBLIC_WEBSITE_BASE ?? backend),
  /** The website's address as users would type it. */
  shortAddress: process.env.EXPO_PUBLIC_SHORT_ADDRESS ?? 'quorvel.example',
  changelog: process.env.EXPO_PUBLIC_CHANGELOG ?? `${backend}changelog/`,
  requests: {
    /** Seconds without any data from the back end, also in the middle of a response, after which a request fails. */
    silence: Number(process.env.EXPO_PUBLIC_REQUEST_SILENCE ?? 30),
    /** Seconds after which a GET is retried if its first attempt fails quickly. With 0 it is never retried. */
    again: Number(process.env.EXPO_PUBLIC_REQUEST_AGAIN ?? 1),
    /** Bytes per second. The timeout of an upload is extended by the time that it takes at this speed. */
    slowestUpload: Number(process.env.EXPO_PUBLIC_SLOWEST_UPLOAD ?? 32_000),
    /** In megabytes. The back end refuses larger uploads. */
    largestUpload: Number(process.env.EXPO_PUBLIC_LARGEST_UPLOAD ?? 50),
  },
  /** Pictures that the app shows but does not ship. */
  mediaHost: folder(process.env.EXPO_PUBLIC_MEDIA_HOST ?? `${backend}media/`),
  /** Quorvel's own audio and videos, and the uploaded pictures of cards. */
  mediaStorage: folder(process.env.EXPO_PUBLIC_MEDIA_STORAGE ?? `${backend}storage/`),
  /** Uploaded pictures, for the URLs that the app sends in chat messages. */
  uploadStorage: folder(process.env.EXPO_PUBLIC_UPLOAD_STORAGE ?? `${backend}storage/`),
  venueIconHost: folder(process.env.EXPO_PUBLIC_VENUE_ICON_HOST ?? `${backend}venues/`),
  /**
   * Styles of map tiles. The first one is the map service's own satellite style, the others belong to the app's account
   * there.
   */
  serviceSatelliteTiles: process.env.EXPO_PUBLIC_SERVICE_SATELLITE_TILES ?? 'mapbox.satellite',
  darkMapTiles: process.env.EXPO_PUBLIC_DARK_MAP_TILES ?? 'quorvel.dark',
  lightMapTiles: process.env.EXPO_PUBLIC_LIGHT_MAP_TILES ?? 'quorvel.light',
  terrainMapTiles: process.env.EXPO_PUBLIC_TERRAIN_MAP_TILES ?? 'quorvel.terrain',
  satelliteMapTiles: process.env.EXPO_PUBLIC_SATELLITE_MAP_TILES ?? 'quorvel.satellite',
  /** The pages that the map's attribution leads to. */
  mapAttribution: {
    maps: process.env.EXPO_PUBLIC_MAP_PROVIDER_PAGE ?? 'https://www.mapbox.com/about/maps/',
    openData: process.env.EXPO_PUBLIC_MAP_DATA_PAGE ?? 'https://www.openstreetmap.org/copyright',
    imagery: process.env.EXPO_PUBLIC_MAP_IMAGERY_PAGE ?? 'https://www.digitalglobe.com/',
    feedback: process.env.EXPO_PUBLIC_MAP_FEEDBACK_PAGE ?? 'https://apps.mapbox.com/feedback/',
  },
  /** Another website of the company, with longer articles. */
  informationSite,
  /** An article about protein, with the address as users would type it. */
  proteinGuide: process.env.EXPO_PUBLIC_PROTEIN_GUIDE ?? 'proteinguide.example',
  /** The external service for food searches. */
  foodDatabase: {
    base: folder(process.env.EXPO_PUBLIC_FOOD_DATABASE_BASE ?? `${backend}food-database/`),
    appId: process.env.EXPO_PUBLIC_FOOD_DATABASE_APP_ID ?? '00000000',
    appKey: process.env.EXPO_PUBLIC_FOOD_DATABASE_APP_KEY ?? '00000000000000000000000000000000',
  },
  /** Where members book a call with a coach. The path of the coach's page is appended. */
  schedulingSite: folder(process.env.EXPO_PUBLIC_SCHEDULING_SITE ?? `${backend}schedule/`),
  /** The account whose messages are written by the automated coach. */
  aiCoachAccountId: process.env.EXPO_PUBLIC_AI_COACH_ACCOUNT_ID ?? 'a1c0ac40-0000-4000-8000-00000000a1c0',
  /** The coach who gives every free consultation. */
  consultationCoachId: process.env.EXPO_PUBLIC_CONSULTATION_COACH_ID ?? '6513270e-269e-4d37-b2a7-4de452e6b438',
  helpFaqUrl: process.env.EXPO_PUBLIC_HELP_FAQ_URL ?? `${informationSite}common-questions/`,
  hardwareGuideUrl: process.env.EXPO_PUBLIC_HARDWARE_GUIDE_URL ?? `${informationSite}hardware/`,
  googleFitArticle: process.env.EXPO_PUBLIC_GOOGLE_FIT_ARTICLE ?? `${informationSite}google-fit/`,
  /**
   * The website on which users import the history that they have exported from the app Moves. It is shown to users, so it
   * has no "https://".
   */
  movesImportSite: process.env.EXPO_PUBLIC_MOVES_IMPORT_SITE ?? 'moves.quorvel.example',
  runkeeperSupportEmail: process.env.EXPO_PUBLIC_RUNKEEPER_SUPPORT_EMAIL ?? 'support@runkeeper.example',
  /** If an email address contains "gmail." but not this domain, the app asks whether the address is mistyped. */
  webmailDomain: process.env.EXPO_PUBLIC_WEBMAIL_DOMAIN ?? 'gmail.com',
  /** Shown in place of a chat video until its first frame has loaded. */
  videoPosterUrl: process.env.EXPO_PUBLIC_VIDEO_POSTER_URL ?? `${backend}media/images/academy/covers/aurora.jpg`,
  /** The page of Apple's store on which people write a review of the app. */
  storeReviewPage: process.env.EXPO_PUBLIC_STORE_REVIEW_PAGE ?? `${backend}app/`,
  /** Where users write if something does not work. */
  supportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? 'support@quorvel.example',
  /** Quorvel's own accounts, and the websites on which they are found. */
  follow: {
    instagram: {
      handle: process.env.EXPO_PUBLIC_INSTAGRAM_HANDLE ?? 'quorvel',
      site: process.env.EXPO_PUBLIC_INSTAGRAM_SITE ?? 'https://www.instagram.com/',
    },
    twitter: {
      handle: process.env.EXPO_PUBLIC_TWITTER_HANDLE ?? 'quorvel',
      site: process.env.EXPO_PUBLIC_TWITTER_SITE ?? 'https://twitter.com/',
    },
  },
  /** The page that explains the health score. */
  scoreExplainer: process.env.EXPO_PUBLIC_SCORE_EXPLAINER ?? `${backend}health-score/`,
  demo: {
    /**
     * Whether this is a demo build, which opens as the demo user, without a sign-in. The demo screen of other builds also
     * uses the fields below.
     */
    on: process.env.EXPO_PUBLIC_DEMO === 'true',
    token: process.env.EXPO_PUBLIC_DEMO_TOKEN,
    userId: process.env.EXPO_PUBLIC_DEMO_USER_ID ?? '00000000-0000-4000-8000-000000000000',
    username: process.env.EXPO_PUBLIC_DEMO_USERNAME ?? 'demo',
    /**
     * A streaming app that is part of the demo day. The demo account has no chart for it, so its row shows the chart of
     * `socialSite` instead.
     */
    streamingApp: process.env.EXPO_PUBLIC_DEMO_STREAMING_APP ?? 'streaming.example',
    socialSite: process.env.EXPO_PUBLIC_DEMO_SOCIAL_SITE ?? 'social.example',
  },
} as const;

/** This never changes while the app runs, so modules may read it when they are loaded. */
export const DemoFlag = settings.demo.on;
