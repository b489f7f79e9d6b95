import { StyleSheet, View } from 'react-native';
import { ImagePreview } from '#/components/media/ImagePreview';
import { UpLoadImgHW } from '#/components/media/upload/UpLoadImgHW';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Picture, Pressable, Text } from '#/kit';
import { setStartUpImg } from '#/screens/member/requests/benefits';
import { Analytics } from '#/services/analytics/Analytics';
import { getVipMember, type VipMemberInfo } from '#/services/requests/member';
import { settings } from '#/settings';
import { px } from '#/theme';
import { isToviBaby } from '#/utils/build';

const brandPicture = isToviBaby ? 'babyStartImg.png' : 'startUpImg.png';

/** The picture that the app shows at its start: the brand's, until the member chooses one. */
export function StartUpPicture({ member: { startUpImg, defaultStartUpImg } }: { member: VipMemberInfo }) {
  const saving = useAction((url: string) => setStartUpImg({ url }));
  const save = async (url: string) => {
    if (await saving.run(url)) Analytics.track('vip_center_custom._splash_success');
  };
  const { answeredAt } = useRequest(getVipMember, []); // loaded already, by the page
  const [url = startUpImg] = saving.sentArgs(answeredAt) ?? [];
  const byDefault = defaultStartUpImg || `${settings.mediaUrl}/production/app/member/${brandPicture}`;
  return (
    <View style={styles.row}>
      <Pressable
        aria-label="默认启动图"
        onPress={() => ImagePreview.show({ images: [{ url: byDefault }], download: true })}
        style={styles.box}
      >
        <Picture uri={byDefault} width={WIDTH} height={HEIGHT} radius={8} />
        <Text variant="p2">默认</Text>
      </Pressable>
      <View style={styles.box}>
        <UpLoadImgHW
          imageArr={url ? [{ url }] : []}
          maxCount={1}
          pickerOptions={{ maxSelectedAssets: 1 }}
          module="memberCenter"
          useNative={false}
          onPress={() => Analytics.track('vip_center_custom._splash_click')}
          changeHandle={(pictures) => void save(pictures.at(-1)?.url ?? '')}
          delImg={() => void saving.run('')}
          custmStyle={styles.tile}
        />
        <Text variant="p2">自定义图片</Text>
      </View>
    </View>
  );
}

const WIDTH = 92;
const HEIGHT = 138;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: px(16) },
  box: { alignItems: 'center', gap: px(6) },
  tile: { width: WIDTH + 10, height: HEIGHT, paddingVertical: 0 },
});
