import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { growthArchivesImages } from '#/assets/images/growthArchives';
import { navigate } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Arrow, Pressable, ScrollView, Text } from '#/kit';
import { openProductGuide } from '#/screens/growthArchives/guides';
import { archivesList, type OwnArchive } from '#/screens/growthArchives/requests/archives';
import { Analytics } from '#/services/analytics/Analytics';
import { useGrowthArchivesStore } from '#/store/useGrowthArchivesStore';
import { userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { Covers } from './Covers';

/** The albums of a parent's child: the current one, which can still be filled in, and those of earlier semesters. */
export function ParentIndexScreen({ navigation }: ScreenProps<'GrowthArchivesStack'>) {
  const archives = useRequest(archivesList, []);
  useHeaderButton('产品介绍', openProductGuide);
  useEffect(() => Analytics.track('growth_index'), []);

  const open = ({ id: archivesId, name, isCurrent }: OwnArchive) => {
    if (isCurrent === 1) useGrowthArchivesStore.getState().setCurrentArchivesId(archivesId);
    navigation.navigate('AlbumScreen', { archivesId, name });
  };

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={archives}>
        {(all) => {
          const current = all.filter(({ isCurrent }) => isCurrent === 1);
          const past = all.filter(({ isCurrent }) => isCurrent !== 1);
          return (
            <ScrollView contentContainerStyle={styles.page}>
              <FaceTip />
              <View style={styles.section}>
                <View style={styles.head}>
                  <Text variant="h2">当前档案</Text>
                  {current.some(hasEmptyPage) && <Reminder />}
                </View>
                <Covers archives={current} size="large" onPress={open} />
              </View>
              <View style={[styles.section, styles.past]}>
                <Text variant="h2">历史档案</Text>
                <Covers archives={past} size="small" onPress={open} />
              </View>
            </ScrollView>
          );
        }}
      </Loaded>
    </Container>
  );
}

/** Whether one of the pages that parents fill in is still empty. */
const hasEmptyPage = ({ familyInfoStatus, parentsRemarksStatus }: OwnArchive) =>
  familyInfoStatus === 0 || parentsRemarksStatus === 0;

function FaceTip() {
  const id = userStore((user) => user.studentId);
  const name = userStore((user) => user.studentName);
  return (
    <Pressable
      onPress={() => navigate('FaceStack', { screen: 'ParentFaceScreen', params: { id, name } })}
      style={styles.tip}
    >
      <Image source={growthArchivesImages.faceIcon} style={styles.icon} />
      <Text variant="p3" numberOfLines={1} style={styles.tipText}>
        上传宝宝人脸正面照，获得更多在园照片
      </Text>
      <Arrow />
    </Pressable>
  );
}

const Reminder = () => (
  <>
    <Image source={growthArchivesImages.growthArchivesMark} style={styles.mark} />
    <Text variant="p4" color="dangerColor" numberOfLines={1} style={styles.reminder}>
      指定页面还未完成哦，快来完成吧
    </Text>
  </>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  tip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    minHeight: px(44),
    paddingHorizontal: px(16),
    backgroundColor: '#FFF7E8',
  },
  icon: { width: px(20), height: px(20) },
  tipText: { flex: 1 },
  section: { gap: px(16), padding: px(16), backgroundColor: '#fff' },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
  mark: { width: px(14), height: px(14), marginLeft: px(4) },
  reminder: { flex: 1 },
  past: { flexGrow: 1, backgroundColor: themeColors.gray50 },
});
