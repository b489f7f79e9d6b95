import { Image, StyleSheet, View } from 'react-native';
import { Spinner, Text, useAttempts } from '#/kit';

type Props = {
  url: string;
  label: string;
  /** Called with the picture's size, so that a zoomed picture can't be moved out of sight. */
  onSize: (size: { width: number; height: number }) => void;
};

/** One whole picture, as large as its page allows. */
export function ZoomedPicture({ url, label, onSize }: Props) {
  const { attempt, isLoaded, isBroken, onLoad, onError } = useAttempts(url);
  return (
    <View style={styles.page}>
      <Image
        key={attempt}
        source={{ uri: url }}
        resizeMode="contain"
        aria-label={label}
        onLoad={() => {
          onLoad();
          Image.getSize(
            url,
            (width, height) => onSize({ width, height }),
            () => {},
          );
        }}
        onError={onError}
        style={styles.picture}
      />
      {!isLoaded && !isBroken && <Spinner size={39} color="rgba(55,107,251,1)" />}
      {isBroken && (
        <Text variant="p2" color="gray300">
          图片加载失败
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
