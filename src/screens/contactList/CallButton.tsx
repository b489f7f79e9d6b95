import type { ReactNode } from 'react';
import { Image, StyleSheet } from 'react-native';
import { contactListImages } from '#/assets/images/contactList';
import { call } from '#/components/controls/call';
import { Pressable } from '#/kit';
import { px } from '#/theme';

type Props = {
  person: { name: string; mobile: string };
  /** Shown before the phone icon; a tap on it calls too. */
  children?: ReactNode;
};

/** The phone button in a person's `ListRow`. */
export function CallButton({ person: { name, mobile }, children }: Props) {
  return (
    <Pressable aria-label={`给${name}打电话`} hitSlop={10} onPress={() => call(mobile)} style={styles.button}>
      {children}
      <Image source={contactListImages.phoneIcon} style={styles.phone} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: px(12), minHeight: px(44) },
  phone: { width: px(28), height: px(28) },
});
