import { StyleSheet, View } from 'react-native';
import { Picture, Text } from '#/kit';
import { settings } from '#/settings';
import { px } from '#/theme';

const titleColors = ['#628024', '#976ECD', '#C19534', '#508DD8'];

type Props = {
  /** The book's index in the list, from 0; it decides the design of the cover. */
  index: number;
  width: number;
  title: string;
};

/** A book with its title on the lower part. */
export function BookCover({ index, width, title }: Props) {
  const design = index % titleColors.length;
  return (
    <Picture
      uri={`${settings.mediaUrl}/production/app/CommunicationBook/cover${design + 1}.png`}
      width={width}
      height={(width * 4) / 3}
      radius={px(6)}
    >
      <View style={styles.title}>
        <Text
          allowFontScaling={false}
          fontSize={width / 9}
          numberOfLines={3}
          textAlign="center"
          style={{ color: titleColors[design] }}
        >
          {title}
        </Text>
      </View>
    </Picture>
  );
}

const styles = StyleSheet.create({
  title: { position: 'absolute', top: '62%', left: '10%', right: '2%', bottom: '4%', alignItems: 'center' },
});
