import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation, ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Card, Tag, Text } from '#/kit';
import { BookCover } from '#/screens/commBook/BookCover';
import { type CommBookClassProgress, getClassStatistics } from '#/screens/commBook/requests/periods';
import { TermRow } from '#/screens/commBook/TermRow';
import { useTerm } from '#/screens/commBook/useTerm';
import { hasPermission } from '#/services/host';
import { px, themeColors } from '#/theme';

/** The classes of a member of staff, with the progress of their contact books in a term. */
export function TeacherIndexScreen({ navigation }: ScreenProps<'CommBookStack'>) {
  const term = useTerm();
  const classes = useRequest(getClassStatistics, [term.key], { when: term.isKnown });
  const [canSetUp] = useState(() => hasPermission('comm_book_set'));
  useHeaderButton(canSetUp ? '设置' : undefined, () => navigation.navigate('SetUpListScreen'), {
    icon: commonImages.setIcon,
  });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <TermRow term={term} />
      <PagedList
        request={term.isKnown ? classes : term.terms}
        data={classes.data ?? []}
        extraData={term.semesterName}
        keyExtractor={({ class_id }) => String(class_id)}
        renderItem={({ item, index }) => <ClassCard progress={item} index={index} termName={term.semesterName} />}
        contentContainerStyle={styles.list}
      />
    </Container>
  );
}

function ClassCard({
  progress,
  index,
  termName,
}: {
  progress: CommBookClassProgress;
  index: number;
  termName: string;
}) {
  const { class_id: classId, class_name: className, total_numb, finish_numb, finish_percent } = progress;
  const navigation = useNavigation<Navigation<'CommBookStack'>>();
  return (
    <Card
      aria-label={className}
      onPress={() => navigation.navigate('CommBookListScreen', { classId, className })}
      style={styles.card}
    >
      <BookCover index={index} width={px(90)} title={`${termName}\n${className}`} />
      <View style={styles.texts}>
        <Text variant="h2" numberOfLines={2}>
          {className}
        </Text>
        <View style={styles.counts}>
          <Tag text={`总期数 ${total_numb}`} />
          <Tag text={`已完成 ${finish_numb}`} kind="success" />
        </View>
        <Text variant="p3" color="gray300">
          完成进度 {Math.round(finish_percent * 100)}%
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, padding: px(12) },
  card: { flexDirection: 'row', gap: px(16), marginBottom: px(12), padding: px(12) },
  texts: { flex: 1, justifyContent: 'center', gap: px(10) },
  counts: { flexDirection: 'row', flexWrap: 'wrap', gap: px(8) },
});
