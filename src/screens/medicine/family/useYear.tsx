import { useState } from 'react';
import { commonImages } from '#/assets/images/common';
import { HeaderMenu } from '#/components/navigation/HeaderMenu';
import { useHeaderRight } from '#/components/navigation/useHeaderRight';
import { readableColor, themeColors } from '#/theme';

const ALL = '全部';
const entries = [ALL, '2022', '2023', '2024'];

/** The year that the list shows, chosen in its header; undefined for all years. */
export function useYear() {
  const [entry, setEntry] = useState(ALL);
  useHeaderRight(
    <HeaderMenu
      entries={entries}
      chosen={entry}
      color={entry === ALL ? themeColors.gray300 : readableColor('#3FDAB8')}
      arrow={commonImages.downArrowSolidGreyIcon}
      onChoose={setEntry}
    />,
    80,
  );
  return entry === ALL ? undefined : Number(entry);
}
