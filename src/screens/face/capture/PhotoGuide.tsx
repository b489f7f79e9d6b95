import { Image, StyleSheet, View } from 'react-native';
import { faceImages } from '#/assets/images/face';
import { Icon, ScrollView, Text } from '#/kit';
import { px, themeColors } from '#/theme';

/** Shows what a face photo must look like, and examples of photos that can't be used. */
export const PhotoGuide = () => (
  <ScrollView contentContainerStyle={styles.page}>
    <Text variant="p2" color="gray400" textAlign="center">
      请保持正脸在取景框屏幕正确提示下完成识别
    </Text>
    <Image source={faceImages.caseIcon} style={styles.example} />
    <View style={styles.label}>
      <Icon name="check-circle-fill" size={px(18)} color={themeColors.successColor} />
      <Text variant="p1">正确示范</Text>
    </View>
    <Text variant="h2" style={styles.heading}>
      人脸录入拍摄注意事项
    </Text>
    <View style={styles.failures}>
      {failures().map(({ name, picture }) => (
        <View key={name} style={styles.failure}>
          <Image source={picture} style={styles.failed} />
          <View style={styles.label}>
            <Icon name="x-circle-fill" size={px(14)} color={themeColors.dangerColor} />
            <Text variant="p4">{name}</Text>
          </View>
        </View>
      ))}
    </View>
  </ScrollView>
);

const failures = () => [
  { name: '画面模糊', picture: faceImages.failCase1Icon },
  { name: '五官遮挡', picture: faceImages.failCase2Icon },
  { name: '光线不足', picture: faceImages.failCase3Icon },
  { name: '拍摄不全', picture: faceImages.failCase4Icon },
];

const styles = StyleSheet.create({
  page: { padding: px(20), alignItems: 'center' },
  example: { width: px(160), height: px(160), marginTop: px(24), marginBottom: px(12), borderRadius: px(80) },
  label: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px(4) },
  heading: { marginTop: px(32), marginBottom: px(16) },
  failures: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-between' },
  failure: { gap: px(8) },
  failed: { width: px(76), height: px(76), borderRadius: px(8) },
});
