import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ListRow } from './list/ListRow';

type Props = {
  title: ReactNode;
  /** Stands before the arrow. */
  value?: ReactNode;
  isOpen: boolean;
  onToggle: () => void;
  children: ReactNode;
};

/** A row that shows and hides what lies under it. Its owner says what is open: one of several, or many at once. */
export function Collapse({ title, value, isOpen, onToggle, children }: Props) {
  return (
    <View>
      <ListRow title={title} value={value} isOpen={isOpen} onPress={onToggle} />
      {isOpen && children}
    </View>
  );
}
