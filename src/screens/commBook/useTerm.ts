import { useEffect } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import { useCommunicationBook } from '#/store/useCommunicationBook';
import { type CommBookTerm, getSemesterList } from './requests/periods';

/** The term that all pages of the contact book show: the chosen term, or the current one if none was chosen. */
export function useTerm() {
  const terms = useRequest(getSemesterList, []);
  const chosen = useCommunicationBook();
  // If the platform marks two terms as current, pages show the last one, and the form for a new period proposes the first.
  const current = terms.data?.findLast(isCurrent);
  const semesterId = chosen.semesterId || (current ? idOf(current) : '');
  const semesterName = chosen.semesterId ? chosen.semesterName : (current?.term_name ?? '');
  const { setSemester } = chosen;
  useEffect(() => {
    if (chosen.semesterId === '' && semesterId !== '') setSemester(semesterId, semesterName);
  }, [chosen.semesterId, semesterId, semesterName, setSemester]);

  const [, year = '', type = ''] = /(.*)-(.*)/.exec(semesterId) ?? []; // a school year may be "2026-2027"
  return {
    terms,
    semesterId,
    semesterName,
    /** Identifies the term in requests. */
    key: { year, type },
    isKnown: semesterId !== '',
  };
}

export const isCurrent = ({ is_current }: CommBookTerm) => Number(is_current) === 1;

export const idOf = ({ year, type }: Pick<CommBookTerm, 'year' | 'type'>) => `${year}-${type}`;

export const optionOf = (term: CommBookTerm) => ({ label: term.term_name, value: idOf(term) });
