import { useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { babyTaskImages } from '#/assets/images/babyTask';
import { openWebAddress } from '#/device/openOutside';
import { alert, Icon, Modal, Pressable } from '#/kit';
import type { BabyTask } from '#/screens/babyTask/requests/tasks';
import { userStorage } from '#/store/userStorage';
import { userStore } from '#/store/userStore';
import { px } from '#/theme';
import { platformTime } from '#/utils/platformTime';
import type { TaskStatus } from './taskStatus';
import { useOnVisit } from './useOnVisit';

type Props = { task: BabyTask; status: TaskStatus; isFresh: boolean };

/** Shows parents the result of a prize draw, or praise for today's check-in, each at most once in eight hours. */
export function TaskPopup({ task, status, isFresh }: Props) {
  const { id, isAward, awardUrl = '' } = task;
  const [isOpen, setIsOpen] = useState(false);
  const storage = userStorage(userStore());
  const isDrawn = isAward === 0 || isAward === 1;
  const isDoneToday = status === 'doneToday';

  const openWhenDue = async () => {
    const prize = isDrawn && (await isDue(storage, `isAwardLastShownTime${id}`));
    const praise = isDoneToday && (await isDue(storage, `todayTaskLastShownTime${id}`));
    if (prize || praise) setIsOpen(true);
  };
  useOnVisit(isFresh, () => void openWhenDue().catch(() => {})); // not shown if the storage fails: it could appear on every visit

  const close = () => setIsOpen(false);
  const openPrize = () => {
    close();
    if (awardUrl) openWebAddress(awardUrl).catch(() => alert({ content: `无法打开链接: ${awardUrl}` }));
  };
  const resultPicture = isAward === 0 ? babyTaskImages.rewardLose : babyTaskImages.todayTaskFinish;
  return (
    <Modal visible={isOpen} backdropColor="rgba(0,0,0,.6)" onClose={close}>
      {isAward === 1 ? (
        <Pressable aria-label="查看奖品" onPress={openPrize}>
          <Card picture={babyTaskImages.rewardWin} />
        </Pressable>
      ) : (
        <Card picture={resultPicture} />
      )}
      <Pressable aria-label="关闭" hitSlop={10} onPress={close} style={styles.close}>
        <Icon name="x-circle-fill" size={px(30)} color="#fff" />
      </Pressable>
    </Modal>
  );
}

const Card = ({ picture }: { picture: ImageSourcePropType }) => (
  <View style={styles.card}>
    <Image source={picture} resizeMode="contain" style={styles.picture} />
  </View>
);

const EIGHT_HOURS = 8 * 3600 * 1000;

/** Whether it was last shown more than eight hours ago. If so, this also marks it as shown now. */
async function isDue(storage: ReturnType<typeof userStorage>, name: string) {
  const now = platformTime();
  if (now - Number(await storage.getItem(name)) <= EIGHT_HOURS) return false;
  await storage.setItem(name, String(now));
  return true;
}

const styles = StyleSheet.create({
  card: { width: px(280), height: px(365) },
  picture: { width: '100%', height: '100%' },
  close: { position: 'absolute', top: px(-10), right: px(-15) },
});
