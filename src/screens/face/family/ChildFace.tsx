import { Image, StyleSheet, View } from 'react-native';
import { faceImages } from '#/assets/images/face';
import { Avatar, Button, Card, Pressable, ScrollView, Text } from '#/kit';
import type { FaceSlot } from '#/screens/face/requests';
import { px, themeColors } from '#/theme';
import type { SlotActions } from './useSlotActions';

const SIDE = px(180);

type Props = {
  slot: FaceSlot;
  /** Without it, the face is read-only. */
  actions?: SlotActions;
};

/** A child's own face, which is used to find the child in pictures. */
export function ChildFace({ slot, actions }: Props) {
  const { id, faceUrl } = slot;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Card style={styles.card}>
        <Pressable
          aria-label={id ? '查看人脸' : '添加人脸'}
          disabled={!actions}
          onPress={() => actions?.open(slot)}
          style={styles.ring}
        >
          {id ? (
            <Avatar uri={faceUrl} fallback={faceImages.faceId} size={SIDE} />
          ) : (
            <View style={styles.empty}>
              <Image source={faceImages.faceId} style={styles.icon} />
              <Text variant="p3" color="gray300">
                请录入学生人脸
              </Text>
            </View>
          )}
        </Pressable>
        {actions && (
          <View style={styles.buttons}>
            {id && (
              <Button
                type="secondary"
                size="large"
                title="删除"
                style={styles.button}
                onPress={() => actions.remove(slot)}
              />
            )}
            <Button
              size="large"
              title={id ? '修改人脸' : '录入人脸'}
              style={styles.button}
              onPress={() => actions.upload(slot)}
            />
          </View>
        )}
      </Card>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: px(16) },
  card: { alignItems: 'center', gap: px(32), paddingVertical: px(40), paddingHorizontal: px(24) },
  ring: { padding: px(6), borderWidth: px(3), borderColor: themeColors.primary200, borderRadius: SIDE },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(12),
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    backgroundColor: themeColors.gray50,
  },
  icon: { width: px(64), height: px(64) },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: px(12) },
  button: { flex: 1 },
});
