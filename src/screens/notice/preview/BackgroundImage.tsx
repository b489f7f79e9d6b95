import { StyleSheet } from 'react-native';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Picture, Pressable, ScrollView, Text } from '#/kit';
import { type NoticeBackground, noticeBackgroundList } from '#/screens/notice/requests/library';
import { settings } from '#/settings';
import { px } from '#/theme';
import { announceChoice } from './backgroundChoice';

const none: NoticeBackground = {
  id: '0',
  title: '无背景',
  thumbnail: `${settings.mediaUrl}/production/app/notice/no_background.png`,
  bgColor: '#ffffff',
  headerPic: '',
  bottomPic: '',
};

/** The backgrounds that a notice can have, side by side. */
export function BackgroundImage() {
  const backgrounds = useRequest(noticeBackgroundList, []);
  return (
    <Loaded request={backgrounds} isSmall>
      {(list) => (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          {[none, ...list].map((background) => (
            <Tile key={background.id} {...background} />
          ))}
        </ScrollView>
      )}
    </Loaded>
  );
}

function Tile({ id, title = '', thumbnail, bgColor, headerPic, bottomPic }: NoticeBackground) {
  return (
    <Pressable onPress={() => announceChoice({ backgroundId: id, bgColor, headerPic, bottomPic })} style={styles.tile}>
      <Picture uri={thumbnail} width={px(64)} height={px(85)} radius={px(6)} />
      <Text variant="p4" color="gray400" numberOfLines={1}>
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: px(12), paddingHorizontal: px(16) },
  tile: { alignItems: 'center', gap: px(6), width: px(64) },
});
