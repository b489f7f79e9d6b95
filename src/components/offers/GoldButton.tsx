import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/controls/Button';
import { gold } from './colors';

type Props = Omit<ComponentProps<typeof Button>, 'colors' | 'disabledColors' | 'textStyle' | 'smallTextStyle'>;

/** The button that sells a membership, golden in both brands. */
export const GoldButton = (props: Props) => (
  <Button
    {...props}
    colors={['#F9E0A8', '#E8B95B']}
    disabledColors={['#FBF0D6', '#F4E0B8']}
    textStyle={styles.letters}
    smallTextStyle={styles.letters}
  />
);

const styles = StyleSheet.create({ letters: { color: gold.letters, fontWeight: 'bold' } });
