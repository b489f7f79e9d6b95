import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { RequestState } from '#/components/requests/useRequest';
import { Pressable, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { pickTerm, type TermOption } from './pickTerm';

type Props = {
  terms: RequestState<readonly TermOption[]>;
  /** The id of the current term; `name` is its name. */
  value: Id;
  name: string;
  onChoose: (term: TermOption) => void;
  /** The picture beside the name. */
  arrow?: ImageSourcePropType;
};

/** Shows the name of a page's current term. A tap lets the user choose another. */
export function TermPicker({ terms, value, name, onChoose, arrow = commonImages.downArrowSolidGreyIcon }: Props) {
  const choose = async () => {
    if (!terms.data) return void terms.reload(); // the terms haven't loaded yet
    const term = await pickTerm(terms.data, value);
    if (term) onChoose(term);
  };
  return (
    <Pressable aria-label={name || '选择学期'} hitSlop={12} onPress={choose} style={styles.chip}>
      <Text variant="h2" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Image source={arrow} style={styles.arrow} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', gap: px(6), flexShrink: 1 },
  name: { flexShrink: 1 },
  arrow: { width: px(10), height: px(10) },
});
