import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { faceImages } from '#/assets/images/face';
import { Card, Icon, Picture, Pressable, Text } from '#/kit';
import type { FaceSlot } from '#/screens/face/requests';
import { deviceWidth, px, readableColor, themeColors } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';
import type { SlotActions } from './useSlotActions';

/** The space between and around the tiles. */
export const TILE_GAP = px(12);
const WIDTH = (deviceWidth - 3 * TILE_GAP) / 2;
const PADDING = px(8);
const SIDE = WIDTH - 2 * PADDING;

/** One face of a child's family, with its registration state on the school's terminal. */
export function FaceTile({ slot, actions }: { slot: FaceSlot; actions: SlotActions }) {
  const { id, name, faceUrl, status } = slot;
  return (
    <Card style={styles.tile}>
      <Pressable aria-label={id ? `查看${name}的人脸` : `添加${name}的人脸`} onPress={() => actions.open(slot)}>
        {id ? (
          <Picture
            uri={imageThumbnail(faceUrl, 400, 400)}
            fallback={faceImages.faceId}
            width={SIDE}
            height={SIDE}
            radius={px(8)}
          >
            <Registration status={status} />
          </Picture>
        ) : (
          <View style={styles.empty}>
            <Image source={commonImages.cameraIcon} style={styles.camera} />
            <Text variant="p3" color="gray300">
              点击添加人脸
            </Text>
          </View>
        )}
      </Pressable>
      <View style={styles.foot}>
        <Text variant="p1" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {id && (
          <Pressable aria-label={`删除${name}的人脸`} style={styles.button} onPress={() => actions.remove(slot)}>
            <Image source={faceImages.faceDeleteIcon} style={styles.icon} />
          </Pressable>
        )}
        <Pressable aria-label={`上传${name}的人脸`} style={styles.button} onPress={() => actions.upload(slot)}>
          <Image source={faceImages.faceUploadIcon} style={styles.icon} />
        </Pressable>
      </View>
    </Card>
  );
}

function Registration({ status }: Pick<FaceSlot, 'status'>) {
  const { text, color } = registrations[status] ?? { text: '-' };
  return (
    <View style={[styles.band, color && { backgroundColor: readableColor(color) }]}>
      <Icon name={status === 1 ? 'check-circle-fill' : 'warning-circle'} size={px(14)} color="#fff" />
      <Text variant="p4" color="white">
        {text}
      </Text>
    </View>
  );
}

const registrations: Record<number, { text: string; color?: string }> = {
  0: { text: '人脸等待注册', color: '#EC9B59' },
  1: { text: '人脸注册成功', color: '#00D9AD' },
  2: { text: '人脸注册失败', color: '#EC5959' },
};

const styles = StyleSheet.create({
  tile: { width: WIDTH, padding: PADDING, paddingBottom: 0 },
  empty: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(8),
    borderRadius: px(8),
    backgroundColor: themeColors.gray50,
  },
  camera: { width: px(40), height: px(40) },
  band: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(4),
    height: px(24),
  },
  foot: { flexDirection: 'row', alignItems: 'center', marginRight: -PADDING },
  name: { flex: 1 },
  button: { alignItems: 'center', justifyContent: 'center', width: px(40), height: px(44) },
  icon: { width: px(20), height: px(20) },
});
