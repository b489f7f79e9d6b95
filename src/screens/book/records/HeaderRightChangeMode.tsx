import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { FoldArrow, Icon, Modal, Pressable, Text } from '#/kit';
import { isStaff, userStore } from '#/store/userStore';
import { px, themeColors, unitWidth } from '#/theme';

/** 1: by children, 2: by books. */
type Mode = 1 | 2;

const modes = [
  { viewType: 1, name: '宝贝模式', screen: 'RecordListByStudentScreen' },
  { viewType: 2, name: '图书模式', screen: 'RecordListByBookScreen' },
] as const;

/** Lets staff change between the two modes of the records, in the header. */
export function useModeButton(viewType: Mode) {
  const navigation = useNavigation();
  const hasModes = userStore(isStaff);
  useLayoutEffect(() => {
    if (!hasModes) return;
    navigation.setOptions({
      headerRight: () => <HeaderRightChangeMode viewType={viewType} />,
      headerRightContainerStyle: { minWidth: 100 },
    });
  }, [navigation, hasModes, viewType]);
}

function HeaderRightChangeMode({ viewType }: { viewType: Mode }) {
  const { navigate } = useNavigation<Navigation<'BookStack'>>();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(true)} style={styles.button}>
        <Text variant="p2" color="accentText">
          {modes.find((mode) => mode.viewType === viewType)?.name}
        </Text>
        <FoldArrow isOpen={isOpen} />
      </Pressable>
      <Modal
        visible={isOpen}
        position="full"
        motion="drop"
        backdropColor="rgba(0,0,0,.15)"
        onClose={() => setIsOpen(false)}
      >
        <View role="menu" style={styles.menu}>
          {modes.map(({ name, screen, ...mode }) => {
            const isCurrent = mode.viewType === viewType;
            const open = () => {
              setIsOpen(false);
              navigate(screen, undefined, { pop: true });
            };
            return (
              <Pressable key={name} role="menuitem" disabled={isCurrent} onPress={open} style={styles.entry}>
                <Text variant="p1">{name}</Text>
                {isCurrent && <Icon name="check" size={px(18)} color={themeColors.accentText} />}
              </Pressable>
            );
          })}
        </View>
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: px(4), height: 44, paddingHorizontal: px(12) },
  menu: {
    position: 'absolute',
    top: px(56),
    right: 10,
    width: 220 * unitWidth,
    borderRadius: px(8),
    backgroundColor: '#fff',
  },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 100 * unitWidth,
    paddingHorizontal: px(12),
  },
});
