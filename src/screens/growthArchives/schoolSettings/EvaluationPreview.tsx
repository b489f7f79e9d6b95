import { StyleSheet, View } from 'react-native';
import { growthArchivesImages } from '#/assets/images/growthArchives';
import { Container } from '#/components/page/Container';
import { Picture, ScrollView, Text } from '#/kit';
import { deviceWidth, px, unitWidth } from '#/theme';

/** What the report on a child looks like. */
export const EvaluationPreview = () => (
  <Container backgroundColor="#F8F8F8">
    <View style={styles.page}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.samples}>
        {[growthArchivesImages.EvaluationCover, growthArchivesImages.noticeResult].map((uri) => (
          <View key={uri} style={styles.cell}>
            <Picture uri={uri} style={styles.sample} />
          </View>
        ))}
      </ScrollView>
      <Text variant="p3" color="gray300">
        小提示：页面内容由老师在评价报告中设置
      </Text>
    </View>
  </Container>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: px(16) },
  samples: { alignSelf: 'stretch', flexGrow: 0, height: 948 * unitWidth },
  cell: { width: deviceWidth, alignItems: 'center' },
  sample: { width: 670 * unitWidth, height: 948 * unitWidth, borderRadius: px(8) },
});
