import { Empty, ListRow, ListSection, ScrollView } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { FormIcon } from './FormIcon';

type Design = {
  id: Id;
  name: string;
  iconUrl?: string;
  description?: string;
  /** The form's state, such as "已停用". */
  state?: string;
  /** Shows `state` in green and not in grey: the form isn't disabled. */
  isReady?: boolean;
};

type Props<Item> = {
  /** The heading of the list. */
  title: string;
  empty: string;
  designs: readonly Item[];
  onPress: (design: Item) => void;
};

/** The forms that the school can change. */
export function DesignList<Item extends Design>({ title, empty, designs, onPress }: Props<Item>) {
  if (designs.length === 0) return <Empty emptyText={empty} />;
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: px(16) }}>
      <ListSection title={title}>
        {designs.map((design) => (
          <ListRow
            key={design.id}
            left={<FormIcon uri={design.iconUrl} size={40} isRound />}
            title={design.name}
            description={design.description}
            value={design.state}
            valueColor={design.isReady ? themeColors.successColor : themeColors.gray300}
            onPress={() => onPress(design)}
          />
        ))}
      </ListSection>
    </ScrollView>
  );
}
