/** The app's fonts, by the names that its style sheets use. */
export const faces = {
  'DINPro-Regular': require('@expo-google-fonts/barlow/400Regular/Barlow_400Regular.ttf'),
  'DINPro-Medium': require('@expo-google-fonts/barlow/500Medium/Barlow_500Medium.ttf'),
  'DINPro-Bold': require('@expo-google-fonts/barlow/700Bold/Barlow_700Bold.ttf'),
  'WeatherIcons-Regular': require('weathericons/font/weathericons-regular-webfont.ttf'),
} as const;
