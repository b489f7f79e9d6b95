import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { HeaderMenu } from '#/components/navigation/HeaderMenu';

const ALL = '全部';
const entries = [ALL, '2022', '2023', '2024'];

/** The year whose registrations a list shows, chosen in its header; nothing for all of them. */
export function useYear() {
  const navigation = useNavigation();
  const [entry, setEntry] = useState(ALL);
  useLayoutEffect(
    () =>
      navigation.setOptions({
        headerRight: () => <SelectTab entry={entry} changeCallback={setEntry} />,
        headerRightContainerStyle: { minWidth: 80 },
      }),
    [navigation, entry],
  );
  return entry === ALL ? undefined : Number(entry);
}

const SelectTab = ({ entry, changeCallback }: { entry: string; changeCallback: (entry: string) => void }) => (
  <HeaderMenu entries={entries} chosen={entry} isQuiet={entry === ALL} onChoose={changeCallback} />
);
