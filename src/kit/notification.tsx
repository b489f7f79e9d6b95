import { StyleSheet, View } from 'react-native';
import { deviceWidth, px } from '#/theme';
import { Icon } from './Icon';
import { Text } from './Text';
import { ToastPlace } from './ToastPlace';
import { toastSlot } from './toastSlot';

const slot = toastSlot();
const DURATION = 3000;

/** Shows news in a bar at the top of the window, which disappears by itself. A newer one replaces it. */
export const notification = {
  info(text: string) {
    slot.show(
      <ToastPlace position="top" ms={DURATION} announcement={text}>
        <View style={styles.bar}>
          <Icon name="info" size={20} />
          <Text variant="p2" color="gray500" style={styles.text}>
            {text}
          </Text>
        </View>
      </ToastPlace>,
      { ms: DURATION },
    );
  },
};

const styles = StyleSheet.create({
  bar: {
    marginTop: -40, // over the header, where a phone shows its notifications
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    width: deviceWidth - px(24),
    padding: px(14),
    borderRadius: px(8),
    backgroundColor: '#fff',
    boxShadow: '0 2px 16px rgba(0,0,0,.12)',
  },
  text: { flex: 1 },
});
