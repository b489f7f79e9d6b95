import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Films, Pictures, Voices } from '#/components/media/mediaFiles';
import { MomentCard } from '#/components/moments/MomentCard';
import { filesOf, type MomentFile } from '#/components/moments/momentFiles';
import type { Navigation } from '#/components/navigation/routes';
import { Button, Icon, Text } from '#/kit';
import type { ArchiveActivity } from '#/screens/growthArchives/requests/moments';
import { px, themeColors } from '#/theme';

type Props = {
  moment: ArchiveActivity;
  /** Whether a picture of the moment is shown. */
  isVisible: (picture: MomentFile) => boolean;
};

const MAX_PICTURES = 9;

/** One moment of the class, with a button that adds it to the current archive. */
export function ActivityItem({ moment, isVisible }: Props) {
  const { actionId: activityId, hasImport } = moment;
  const navigation = useNavigation<Navigation<'GrowthArchivesStack'>>();
  const files = filesOf(moment);
  const pictures = files.filter((file) => file.resourceType === 1 && isVisible(file));
  const showAll = () => navigation.navigate('ActivityImageListScreen', { activityId });
  return (
    <MomentCard moment={moment} action={<ImportButton key={hasImport} moment={moment} />}>
      <Pictures
        resource={pictures.slice(0, MAX_PICTURES)}
        canSave
        more={pictures.length > MAX_PICTURES ? { count: pictures.length - MAX_PICTURES, onPress: showAll } : undefined}
      />
      <Films resource={files} />
      <Voices resource={files} />
    </MomentCard>
  );
}

function ImportButton({ moment: { actionId, directoryId, title, hasImport } }: { moment: ArchiveActivity }) {
  const navigation = useNavigation<Navigation<'GrowthArchivesStack'>>();
  // The editor's `callback` sets this before the list has been reloaded.
  const [isImported, setIsImported] = useState(hasImport === 1);
  if (isImported)
    return (
      <View style={styles.imported}>
        <Icon name="check-circle" size={px(16)} color={themeColors.gray300} />
        <Text variant="p3" color="gray300">
          已导入
        </Text>
      </View>
    );
  const importMoment = () =>
    navigation.navigate('ContentEditorScreen', {
      activityId: actionId,
      directoryId: directoryId ?? '',
      title: title ?? '',
      callback: (imported) => setIsImported(imported === 1),
    });
  return <Button size="small" type="secondary" title="放入成长档案" onPress={importMoment} />;
}

const styles = StyleSheet.create({
  imported: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
});
