import { type ReactElement, useState } from 'react';
import { Container } from '#/components/page/Container';
import { SearchHeader } from '#/components/page/SearchHeader';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Empty } from '#/kit';
import { type ContactSearchItem, getSearchStudents, getSearchTeacher } from '#/services/requests/school';

type Props = {
  /** Searches for children; otherwise for staff. */
  isForStudents: boolean;
  /** Asks for the children's attendance cards too. */
  withCard?: 1;
  placeholder: string;
  renderPerson: (person: ContactSearchItem) => ReactElement;
};

/** A page to search for people of the school. The search starts when the user submits the text, not while they type. */
export function PeopleSearch({ isForStudents, withCard, placeholder, renderPerson }: Props) {
  const [keyword, setKeyword] = useState('');
  const found = useRequest(isForStudents ? getSearchStudents : getSearchTeacher, [{ keyword, withCard }], {
    when: keyword !== '',
  });

  const search = (text: string) => {
    if (text && text === keyword) void found.reload();
    else setKeyword(text);
  };
  return (
    <Container hasHeader={false}>
      <SearchHeader autoFocus placeholder={placeholder} onSearch={search} />
      {keyword === '' ? (
        nobody
      ) : (
        <PagedList
          request={found}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => renderPerson(item)}
          empty={nobody}
        />
      )}
    </Container>
  );
}

const nobody = <Empty emptyText="没有找到相关联系人" />;
