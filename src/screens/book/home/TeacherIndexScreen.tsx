import { useEffect } from 'react';
import { Analytics } from '#/services/analytics/Analytics';
import { LibraryHome } from './LibraryHome';

export function TeacherIndexScreen() {
  useEffect(() => Analytics.track('library_index_open'), []);
  return <LibraryHome />;
}
