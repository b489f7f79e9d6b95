import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ListRow } from './list/ListRow';

type Props = {
  title: ReactNode;
  /** Shown before the arrow. */
  value?: ReactNode;
  isOpen: boolean;
  onToggle: () => void;
  children: ReactNode;
};

/** A row that shows and hides the content below it. The parent holds `isOpen`, so it decides whether several can be open. */
export function Collapse({ title, value, isOpen, onToggle, children }: Props) {
  return (
    <View>
      <ListRow title={title} value={value} isOpen={isOpen} onPress={onToggle} />
      {isOpen && children}
    </View>
  );
}
