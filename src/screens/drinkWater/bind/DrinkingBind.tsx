import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Scanner } from '#/components/camera/Scanner';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Avatar, Button, confirm, Pressable, type SheetHandle, Text, toast } from '#/kit';
import { apiChangeBindWaterCup, apiGetStudents } from '#/screens/drinkWater/requests';
import type { Id } from '#/services/serviceAddresses';
import { px, unitWidth } from '#/theme';
import { type Child, ChildSheet } from './ChildSheet';

type Params = {
  /** The class whose children can be chosen. */
  deptId: Id;
  /** The child that gets the cup, if that is known already. */
  studentId: Id;
  studentName: string;
};

/** Binds a cup to a child; the camera scans the cup's code. */
export function DrinkingBind({ route }: ScreenProps<'DrinkWaterStack', Params>) {
  const { deptId = '', studentId, studentName } = route.params ?? {};
  const [cupNo, setCupNo] = useState('');
  const passedChild: Child | undefined = studentId && studentName ? { studentId, studentName } : undefined;
  const [chosen, setChosen] = useState<Child | 'nobody' | undefined>(passedChild);
  const withoutCup = useRequest(apiGetStudents, [{ classId: deptId, status: 2 }], { when: deptId !== '' });
  // Preselects the first child without a cup, but only once: the chosen child must not change by itself.
  if (!chosen && !withoutCup.isLoading && withoutCup.data?.[0]) setChosen(withoutCup.data[0]);
  const child = chosen === 'nobody' ? undefined : chosen;
  const sheet = useRef<SheetHandle>(null);

  const binding = useAction(apiChangeBindWaterCup, {
    success: '绑定成功',
    next: () => {
      setChosen('nobody');
      setCupNo((latest) => (latest === cupNo ? '' : latest)); // the camera may have read the next cup already
    },
  });
  const bind = () => {
    if (!child) return toast.middle('请选择需要绑定的学生');
    if (!cupNo) return toast.middle('请扫描需要绑定的水杯码');
    // The camera keeps scanning while the dialog is open: bind the cup that the dialog names.
    const cup = { studentId: child.studentId, cupNo };
    void confirm({ content: `确定为${child.studentName}绑定${cupNo}的水杯`, onConfirm: () => binding.run(cup) });
  };
  return (
    <Container>
      <Pressable onPress={() => sheet.current?.show()} style={styles.child}>
        {child?.avatar && <Avatar size={px(32)} uri={child.avatar} fallback={commonImages.babyHeaderIcon} />}
        <Text variant="h2" numberOfLines={1} style={styles.name}>
          {child?.studentName ?? '请选择学生'}
        </Text>
        <Image source={commonImages.arrowDown} style={styles.arrow} />
      </Pressable>
      <Text variant="p2" textAlign="center" numberOfLines={2}>
        水杯编号：{cupNo || '--'}
      </Text>
      <View style={styles.scanner}>
        <Scanner codes={['qr', 'ean13']} side={SIDE} onCode={setCupNo} />
      </View>
      <Text variant="p3" color="gray300" textAlign="center">
        请对准二维码
      </Text>
      <BottomBar>
        <Button size="large" title="绑定" loading={binding.isBusy} onPress={bind} />
      </BottomBar>
      <ChildSheet ref={sheet} deptId={deptId} onChoose={setChosen} onCancel={() => setChosen('nobody')} />
    </Container>
  );
}

const SIDE = 466 * unitWidth;

const styles = StyleSheet.create({
  child: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(8),
    minHeight: px(64),
    paddingHorizontal: px(24),
  },
  name: { flexShrink: 1 },
  arrow: { width: px(14), height: px(14) },
  scanner: { alignSelf: 'center', width: SIDE, height: SIDE, marginVertical: px(16) },
});
