import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DraggableBox } from '#/components/controls/DraggableBox';
import { Avatar, Pressable, Text } from '#/kit';
import { launch } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';
import { settings } from '#/settings';
import { deviceHeight, deviceWidth } from '#/theme';

type Props = { initialX?: number; initialY?: number };

/** The longest touch that opens the customer service, in ms: after a longer one the user meant to drag the button. */
const TAP = 500;

/** The button's width and height. */
const SIZE = 60;

/** The lowest position at the start: below it, the button would cover the countdown on a small phone. */
const LOWEST = deviceHeight - SIZE - 162;

/** A button that opens the customer service. It can be dragged. */
export function ServiceCenterAvatar({ initialX = deviceWidth - 80, initialY }: Props) {
  const { bottom } = useSafeAreaInsets();
  const top = initialY ?? Math.min(deviceHeight * 0.7, LOWEST - bottom);
  return (
    <DraggableBox
      boxStyle={{ left: initialX, top, width: SIZE, height: SIZE }}
      minDist={15}
      maxX={deviceWidth - 70}
      minY={100}
      maxY={deviceHeight - 200}
    >
      <Pressable
        delayLongPress={TAP}
        onLongPress={() => {}} // without this, a long press would count as a tap
        onPress={() => launch(webUrl`/serviceCenter?isImmersive=1&hideTitleBar=1`)}
        style={styles.button}
      >
        <Avatar uri={`${settings.mediaUrl}/production/app/member/smServiceCenterAvatar.png`} size={42} />
        <Text allowFontScaling={false} style={styles.label}>
          我的客服
        </Text>
      </Pressable>
    </DraggableBox>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', width: SIZE, height: SIZE },
  label: {
    paddingHorizontal: 4,
    borderRadius: 6,
    fontSize: 11,
    lineHeight: 16,
    backgroundColor: 'rgba(255,255,255,.9)',
  },
});
