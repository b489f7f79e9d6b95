import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeadLeft } from '#/components/navigation/HeadLeft';
import { useReturn } from '#/components/navigation/useReturn';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Empty, SearchBar } from '#/kit';
import { type ContactSearchItem, getSearchStudents, getSearchTeacher } from '#/services/requests/contacts';
import { px } from '#/theme';

type Props = {
  /** Finds children, else staff. */
  isForStudents: boolean;
  /** Asks for the children's attendance cards too. */
  withCard?: 1;
  placeholder: string;
  /** `reload` is for what has changed about a person. */
  renderPerson: (person: ContactSearchItem, reload: () => void) => ReactElement;
};

/** A page that finds people of the school by what is typed, once the user says so. */
export function PeopleSearch({ isForStudents, withCard, placeholder, renderPerson }: Props) {
  const [keyword, setKeyword] = useState('');
  const found = useRequest(isForStudents ? getSearchStudents : getSearchTeacher, [{ keyword, withCard }], {
    when: keyword !== '',
  });
  const reload = () => void found.reload();
  useReturn(() => keyword && reload());

  const search = (text: string) => {
    const wanted = text.trim();
    if (wanted && wanted === keyword) reload();
    else if (wanted) setKeyword(wanted);
  };
  return (
    <Container hasHeader={false}>
      <View style={styles.header}>
        <HeadLeft isBottomTab />
        <SearchBar autoFocus placeholder={placeholder} onSearch={search} style={{ flex: 1 }} />
      </View>
      <PagedList
        request={found}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => renderPerson(item, reload)}
        empty={<Empty emptyText="没有找到相关联系人" />}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', height: px(48), paddingHorizontal: px(16) },
});
