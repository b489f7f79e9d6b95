import { useState } from 'react';
import { HeaderMenu } from '#/components/navigation/HeaderMenu';
import { useHeaderRight } from '#/components/navigation/useHeaderRight';
import { readableColor } from '#/theme';

const ALL = '全部';
const entries = [ALL, '2022', '2023', '2024'];

/** The year that the list shows, chosen in its header; undefined for all years. */
export function useYear() {
  const [entry, setEntry] = useState(ALL);
  const menu = { entries, chosen: entry, isQuiet: entry === ALL, color: readableColor('#3FDAB8') };
  useHeaderRight(<HeaderMenu {...menu} onChoose={setEntry} />, 80);
  return entry === ALL ? undefined : Number(entry);
}
