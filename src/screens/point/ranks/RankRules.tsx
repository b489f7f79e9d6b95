import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pointImages } from '#/assets/images/point';
import { Button } from '#/components/controls/Button';
import type { Navigation } from '#/components/navigation/routes';
import { Icon, Pressable, Text } from '#/kit';
import { RulesDialog } from '#/screens/point/RulesDialog';
import { webUrl } from '#/services/serviceAddresses';
import { px } from '#/theme';

/** A button that opens the rules of the ranking; from there the user can go to the tasks. */
export function RankRules() {
  const navigation = useNavigation<Navigation<'PointStack'>>();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const goToTasks = () => {
    close();
    setTimeout(() => navigation.navigate('ParentsTaskScreen'), 200); // after the dialog has closed
  };
  return (
    <>
      <Pressable hitSlop={12} onPress={() => setIsOpen(true)} style={styles.button}>
        <Icon name="warning-circle" size={px(16)} />
        <Text variant="p2">排名规则</Text>
      </Pressable>
      <RulesDialog
        isOpen={isOpen}
        onClose={close}
        title="排名规则"
        picture={pointImages.modalBg1}
        link={webUrl`/content/rankRules`}
        height={px(600)}
      >
        <View style={styles.foot}>
          <Button title="去做小红花任务" width={px(270)} onPress={goToTasks} />
          <Pressable hitSlop={10} onPress={close}>
            <Text variant="p2" color="gray300">
              我知道了
            </Text>
          </Pressable>
        </View>
      </RulesDialog>
    </>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
  foot: { alignItems: 'center', gap: px(10), paddingVertical: px(14) },
});
