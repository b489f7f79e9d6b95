import { StyleSheet, View } from 'react-native';
import { AlphabetFlatList } from '#/components/letters/AlphabetFlatList';
import { LETTERS_WIDTH } from '#/components/letters/LetterIndex';
import { alphabetSections } from '#/components/letters/letterSections';
import { Container } from '#/components/page/Container';
import { Text } from '#/kit';
import { hairlineWidth, px, themeColors } from '#/theme';

type Person = { id: number; name: string };

const surnames = [...'安白陈丁方高何江孔李马倪欧潘钱任孙唐吴许杨张'];
const people = surnames.flatMap((surname, index): Person[] =>
  ['小朵', '一鸣', '雨晴'].map((name, nth) => ({ id: index * 3 + nth, name: surname + name })),
);
const sections = alphabetSections(people);

/** People by the first letter of their names; the index at the right jumps to a letter. */
export const LettersPage = () => (
  <Container>
    <AlphabetFlatList data={sections} itemHeight={ROW_HEIGHT} renderItem={renderPerson} />
  </Container>
);

const renderPerson = ({ item, isLast }: { item: Person; isLast: boolean }) => (
  <View style={[styles.row, !isLast && styles.line]}>
    <Text variant="p1">{item.name}</Text>
  </View>
);

const ROW_HEIGHT = px(48);

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT, justifyContent: 'center', marginLeft: px(16), paddingRight: LETTERS_WIDTH },
  line: { borderBottomWidth: hairlineWidth, borderColor: themeColors.gray100 },
});
