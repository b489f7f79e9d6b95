import type { ComponentProps } from 'react';
import { HeaderLine } from '#/components/navigation/HeaderLine';
import { SearchBar } from '#/kit';
import { px } from '#/theme';

/** A search in place of the screen's header, first in a `Container` without one. */
export const SearchHeader = (search: ComponentProps<typeof SearchBar>) => (
  <HeaderLine>
    <SearchBar {...search} style={{ flex: 1, marginRight: px(16) }} />
  </HeaderLine>
);
