import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, type View } from 'react-native';
import { ChoiceChip } from '#/components/controls/ChoiceChip';
import { Modal, Pressable, Text } from '#/kit';
import { deviceWidth, px } from '#/theme';

/** 0 is this week, -1 the last. */
export type Week = 0 | -1;

/** Says which week is shown; a small menu below it offers the other one. */
export function WeekMenu({ week, onChoose }: { week: Week; onChoose: (week: Week) => void }) {
  const pill = useRef<ComponentRef<typeof View>>(null);
  const [place, setPlace] = useState<{ top: number; right: number }>();
  const open = () =>
    pill.current?.measureInWindow((x, y, width, height) =>
      setPlace({ top: y + height + px(6), right: deviceWidth - x - width }),
    );
  const close = () => setPlace(undefined);
  const choose = () => {
    close();
    onChoose(week === 0 ? -1 : 0);
  };
  return (
    <>
      <ChoiceChip ref={pill} text={week === 0 ? '本周排行' : '上周排行'} onPress={open} />
      <Modal visible={place !== undefined} position="full" backdropColor="transparent" onClose={close}>
        <Pressable role="menuitem" onPress={choose} style={[styles.option, place]}>
          <Text variant="p2">{week === 0 ? '上一周' : '本周'}</Text>
        </Pressable>
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  option: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    width: px(92),
    height: px(44),
    borderRadius: px(8),
    boxShadow: '0 2px 12px rgba(0,0,0,.15)',
    backgroundColor: '#fff',
  },
});
