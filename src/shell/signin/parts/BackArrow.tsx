import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Touchable } from '@/shared/ui';

/** The way back of a screen that has no bar. It scrolls with the page and keeps clear of its title. */
export function BackArrow({ onPress }: { onPress: () => void }) {
  return (
    <Touchable label="Back" onPress={onPress} style={styles.area}>
      <Svg width={26} height={22} viewBox="0 0 26 22">
        <Path
          d="M24 11H3M11 2.5L2.5 11l8.5 8.5"
          fill="none"
          stroke="#fff"
          strokeWidth={2.2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    top: 12,
    left: 16,
    zIndex: 1,
    width: 64,
    height: 64,
    paddingLeft: 8,
    alignItems: 'flex-start',
    justifyContent: 'center',
  },
});
