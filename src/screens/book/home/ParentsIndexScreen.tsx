import { LibraryHome } from './LibraryHome';

export const ParentsIndexScreen = () => <LibraryHome />;
