/*
 * Shows the number of children without a registered face and, given the permission, a button that
 * leads to the face list. The count comes from its own request for the class.
 */
import { Image, StyleSheet, View } from 'react-native';
import { growthArchivesImages } from '#/assets/images/growthArchives';
import { navigate } from '#/components/navigation/navigate';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Text } from '#/kit';
import { getStudentFaceListByClass } from '#/screens/growthArchives/requests/faces';
import { hasPermission } from '#/services/host';
import { type SelectedClass, useClassPickerStore } from '#/store/useClassPickerStore';
import { px, readableColor, themeColors } from '#/theme';

/** Shows how many children have no registered face, by which they are found on photos, and has a button to add faces. */
export function FaceInputBar({ classId, className }: SelectedClass) {
  // The count includes only entries whose `hasFace` is exactly 0. If there are none, 0 is shown;
  // the dashes appear only while there is no data.
  const faces = useRequest(getStudentFaceListByClass, [{ classId }]);
  const openFaceList = () => {
    // The class has to be in the store before navigating, because the navigation call itself
    // doesn't say which class is meant.
    useClassPickerStore.getState().setClass({ classId, className });
    navigate('FaceStack', { screen: 'ParentFaceListScreen' });
  };
  return (
    <View style={styles.bar}>
      <Image source={growthArchivesImages.faceIcon} style={styles.icon} />
      <Text variant="p2" style={styles.text}>
        未采集人脸人数:{' '}
        <Text style={styles.count}>{faces.data?.filter(({ hasFace }) => hasFace === 0).length ?? '--'}</Text>
      </Text>
      {hasPermission('parent_face') && <Button size="small" title="快速采集" onPress={openFaceList} />}
    </View>
  );
}

/**
 * `minHeight` keeps the bar from shrinking to the height of its text when the button is left out.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    minHeight: px(48),
    paddingHorizontal: px(16),
    borderBottomWidth: px(8),
    borderColor: themeColors.gray50,
  },
  icon: { width: px(20), height: px(20) },
  text: { flex: 1 },
  count: { color: readableColor('#F98485') },
});
