import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Pressable, Text } from '#/kit';
import { unitWidth } from '#/theme';

type Props = {
  noDataText?: string;
  /** Offers to try again. */
  onRefresh?: () => void;
};

/** Stands in for content that is missing or could not be loaded. */
export function NoData({ noDataText = '暂无数据', onRefresh }: Props) {
  return (
    <View testID="empty" style={styles.place}>
      <Image source={commonImages.noContentImage} resizeMode="contain" style={styles.picture} />
      <Text color="gray300" fontSize={28 * unitWidth} style={styles.text}>
        {`${noDataText} `}
      </Text>
      {onRefresh && (
        <Pressable onPress={onRefresh} style={{ padding: 10 }}>
          <Text color="accentText" fontSize={28 * unitWidth}>
            点击重试
          </Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, minHeight: 400 * unitWidth, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 160, height: 160 },
  text: { width: 622 * unitWidth, marginTop: 25 * unitWidth, textAlign: 'center' },
});
