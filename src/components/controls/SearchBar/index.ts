export type { SearchBar } from './SearchBarComponent';
export { SearchBarComponent } from './SearchBarComponent';
