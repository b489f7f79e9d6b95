import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeadLeft } from '#/components/navigation/HeadLeft';
import type { ScreenProps } from '#/components/navigation/routes';
import { useReturn } from '#/components/navigation/useReturn';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Empty, SearchBar } from '#/kit';
import { PersonRow } from '#/screens/contactList/PersonRow';
import { getSearchStudents, getSearchTeacher } from '#/services/requests/contacts';
import { px } from '#/theme';

/** Finds children, where `type` is the number 1, or staff by their names. */
export function SearchScreen({ route, navigation }: ScreenProps<'ContactStack', { type: number }>) {
  const isForStudents = route.params?.type === 1;
  const [keyword, setKeyword] = useState('');
  const found = useRequest(isForStudents ? getSearchStudents : getSearchTeacher, [{ keyword }], {
    when: keyword !== '',
  });
  useReturn(() => {
    if (keyword) void found.reload();
  });

  const search = (text: string) => text.trim() && setKeyword(text.trim());
  return (
    <Container hasHeader={false}>
      <View style={styles.header}>
        <HeadLeft isBottomTab />
        <SearchBar autoFocus placeholder="请输入要搜索人员" onSearch={search} style={{ flex: 1 }} />
      </View>
      <PagedList
        request={found}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <PersonRow
            person={item}
            description={isForStudents ? '学生' : item.roleName}
            onPress={() =>
              navigation.navigate(isForStudents ? 'StudentParentListScreen' : 'TeacherDetailScreen', { id: item.id })
            }
          />
        )}
        empty={<Empty emptyText="没有找到相关联系人" />}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', height: px(48), paddingHorizontal: px(16) },
});
