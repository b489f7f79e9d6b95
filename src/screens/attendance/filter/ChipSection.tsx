/*
 * A filter section with one chip per option, where the parent holds the chosen value.
 */
import { Chip, Chips } from '#/kit';
import { px } from '#/theme';
import { FilterSection } from './FilterSection';

/**
 * Option values must be unique, since they serve as keys and decide which chip is chosen. Tapping
 * the chosen chip reports its value again instead of clearing it.
 */
type Props = {
  title: string;
  options: readonly { title: string; value: number }[];
  value: number;
  onChange: (value: number) => void;
};

export const ChipSection = ({ title, options, value, onChange }: Props) => (
  <FilterSection title={title}>
    <Chips style={{ paddingHorizontal: px(16) }}>
      {options.map((option) => (
        <Chip
          key={option.value}
          text={option.title}
          isChosen={option.value === value}
          isFilled
          onPress={() => onChange(option.value)}
        />
      ))}
    </Chips>
  </FilterSection>
);
