import { StyleSheet, Text } from 'react-native';
import { showLayer } from './frame/layer.web';

let shown: { hide: () => void; timer: ReturnType<typeof setTimeout> } | undefined;

function hide(): void {
  clearTimeout(shown?.timer);
  shown?.hide();
  shown = undefined;
}

/** Shows a short message that disappears by itself, and replaces the one before. The user can press what is below it. */
export function toast(message: string, ms = 3500): void {
  hide();
  const text = (
    <Text role="status" style={styles.toast}>
      {message}
    </Text>
  );
  const placing =
    'left:24px;right:24px;bottom:88px;z-index:950;display:flex;justify-content:center;pointer-events:none';
  shown = { hide: showLayer(text, placing), timer: setTimeout(hide, ms) };
}

const styles = StyleSheet.create({
  toast: {
    paddingHorizontal: 18,
    paddingVertical: 12,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: 'rgba(205,225,255,0.18)',
    backgroundColor: '#1b2d3f',
    boxShadow: '0 10px 30px rgba(0,0,0,0.45)',
    fontFamily: 'DINPro-Regular',
    fontSize: 15,
    lineHeight: 20,
    color: '#fff',
    textAlign: 'center',
  },
});
