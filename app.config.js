const { readdirSync } = require('node:fs');
const { join, parse } = require('node:path');
const { AndroidConfig, withAndroidManifest, withEntitlementsPlist } = require('expo/config-plugins');

/**
 * What the system shows when the app requests a permission. scripts/checkNative.ts makes sure that the app requests no
 * others.
 */
const WHY = {
  camera: 'Quorvel uses the camera to log your meals and to send photos and videos to your coach.',
  microphone: 'Quorvel records sound with the videos that you send to your coach.',
  photos: 'Quorvel shows your photos so that you can log meals and add pictures to your workouts and profile.',
  savePhotos: 'Quorvel saves the cards that you share to your photos.',
  location: 'Quorvel uses your location to put the places that you visit on your timeline.',
  locationAlways: 'Quorvel adds visits and travels to your timeline while the app is closed too.',
  motion: 'Quorvel uses motion to tell walks, rides and drives apart.',
  readHealth: 'Quorvel reads your sleep, heart, weight, workouts, steps and food to show them on your timeline.',
  writeHealth: 'Quorvel adds the meals that you export to Apple Health.',
  localNetwork: 'Quorvel looks for its back end on a computer in your network.',
};

/** Permissions that packages add, but the app doesn't need. */
const UNUSED_ON_ANDROID = [
  'ACTIVITY_RECOGNITION',
  'READ_MEDIA_AUDIO',
  'READ_MEDIA_VIDEO',
  'SYSTEM_ALERT_WINDOW',
  'USE_BIOMETRIC',
  'USE_FINGERPRINT',
];

/**
 * At a change of these settings Android restarts the activity and closes all screens, unless the app declares that it
 * handles them itself.
 */
const HANDLED_CHANGES = ['density', 'fontScale', 'fontWeightAdjustment', 'locale', 'layoutDirection', 'navigation'];

const picturesIn = (folder) =>
  readdirSync(join(__dirname, 'assets', folder))
    .filter((file) => file.endsWith('.png'))
    .map((file) => ({ name: parse(file).name, path: `./assets/${folder}/${file}` }));

/** Only iOS supports alternate icons, but their plugin also adds entries for missing images to the Android manifest. */
const withoutAndroidIcons = (config) =>
  withAndroidManifest(config, (android) => {
    for (const application of android.modResults.manifest.application) delete application['activity-alias'];
    return android;
  });

const withHandledChanges = (config) =>
  withAndroidManifest(config, (android) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults);
    const known = activity['android:configChanges'].split('|');
    activity['android:configChanges'] = [...new Set([...known, ...HANDLED_CHANGES])].join('|');
    return android;
  });

/**
 * Removes the push entitlement. The app receives no push notifications, and free Apple accounts can't build an app with
 * this entitlement.
 */
const withoutPushRight = (config) =>
  withEntitlementsPlist(config, (iphone) => {
    delete iphone.modResults['aps-environment'];
    return iphone;
  });

/** Adds to app.json what phones need: permissions, icons and the splash screen. */
module.exports = ({ config }) => {
  const backend = process.env.EXPO_PUBLIC_API_BASE ?? process.env.EXPO_PUBLIC_BACKEND ?? 'http://localhost';
  const plainHttp = backend.startsWith('http://');
  const actionIcons = picturesIn('actions').map(({ name, path }) => [
    name,
    { foregroundImage: path, backgroundColor: '#0b1620' },
  ]);

  const built = {
    ...config,
    ios: {
      ...config.ios,
      infoPlist: {
        ...config.ios.infoPlist,
        LSApplicationQueriesSchemes: ['instagram', 'twitter', 'mailto', 'sms'],
        ...(plainHttp && { NSLocalNetworkUsageDescription: WHY.localNetwork }),
      },
    },
    android: { ...config.android, blockedPermissions: UNUSED_ON_ANDROID.map((name) => `android.permission.${name}`) },
    plugins: [
      ['expo-splash-screen', { image: './assets/mark.png', imageWidth: 240, backgroundColor: '#000000' }],
      [
        'expo-build-properties',
        {
          android: {
            usesCleartextTraffic: plainHttp,
            // Android only lets the app detect other apps that are declared here.
            manifestQueries: { intent: [{ action: 'VIEW', data: { scheme: 'twitter' } }] },
          },
          // Without scene support, an app built with Xcode 27 closes at its start. Expo SDK 58 will include it.
          ios: { enableSceneSupport: true },
        },
      ],
      // With enforced contrast, Android draws a background of its own behind its three buttons.
      ['expo-navigation-bar', { enforceContrast: false }],
      ['expo-secure-store', { faceIDPermission: false }],
      ['expo-notifications', { icon: './assets/notification.png', color: '#29befc' }],
      ['expo-quick-actions', { androidIcons: Object.fromEntries(actionIcons) }],
      ['expo-alternate-app-icons', picturesIn('icons').map(({ name, path }) => ({ name, ios: path }))],
      [
        'expo-camera',
        { cameraPermission: WHY.camera, microphonePermission: WHY.microphone, barcodeScannerEnabled: false },
      ],
      [
        'expo-image-picker',
        { photosPermission: WHY.photos, cameraPermission: WHY.camera, microphonePermission: WHY.microphone },
      ],
      [
        'expo-media-library',
        {
          photosPermission: WHY.photos,
          savePhotosPermission: WHY.savePhotos,
          isAccessMediaLocationEnabled: true,
          granularPermissions: ['photo'],
        },
      ],
      ['expo-audio', { microphonePermission: WHY.microphone, enableBackgroundPlayback: true }],
      ['expo-video', { supportsBackgroundPlayback: true }],
      [
        'expo-location',
        {
          locationWhenInUsePermission: WHY.location,
          locationAlwaysPermission: WHY.locationAlways,
          locationAlwaysAndWhenInUsePermission: WHY.locationAlways,
          motionUsagePermission: WHY.motion,
          isAndroidBackgroundLocationEnabled: true,
          isAndroidForegroundServiceEnabled: false,
        },
      ],
      ['expo-sensors', { motionPermission: WHY.motion }],
      [
        '@kingstinct/react-native-healthkit',
        {
          NSHealthShareUsageDescription: WHY.readHealth,
          NSHealthUpdateUsageDescription: WHY.writeHealth,
          background: false,
        },
      ],
    ],
  };
  return withoutPushRight(withHandledChanges(withoutAndroidIcons(built)));
};
