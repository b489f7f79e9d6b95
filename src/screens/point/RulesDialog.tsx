import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { HostedPage } from '#/components/page/HostedPage';
import { Modal, Text } from '#/kit';
import { deviceHeight, px, themeColors } from '#/theme';

type Props = {
  isOpen: boolean;
  onClose: () => void;
  title: string;
  picture: ImageSourcePropType;
  /** The URL of the web page with the rules. */
  link: string;
  height: number;
  /** Rendered below the rules. */
  children?: ReactNode;
};

/** A dialog with rules; a tap outside closes it. */
export function RulesDialog({ isOpen, onClose, title, picture, link, height, children }: Props) {
  return (
    <Modal visible={isOpen} onClose={onClose}>
      <View role="dialog" aria-label={title} style={[styles.card, { height: Math.min(height, 0.86 * deviceHeight) }]}>
        <View style={styles.head}>
          <Text variant="h2" role="heading">
            {title}
          </Text>
          <Image source={picture} style={styles.picture} />
        </View>
        <HostedPage link={link} isForAnyChild />
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { width: px(315), borderRadius: px(12), overflow: 'hidden', backgroundColor: '#fff' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: px(56),
    paddingHorizontal: px(16),
    backgroundColor: themeColors.primaryColor3D,
  },
  picture: { width: px(44), height: px(44) },
});
