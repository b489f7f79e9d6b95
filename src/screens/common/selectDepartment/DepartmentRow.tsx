import { Image } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { CheckRow } from '#/components/choosing/CheckRow';
import { GroupCheckRow } from '#/components/choosing/GroupCheckRow';
import type { DepartmentNode } from '#/services/requests/school';
import { px } from '#/theme';
import { childrenOf } from './departmentTree';

type Props = {
  node: DepartmentNode;
  level: number;
  isChecked: boolean;
  isFolded: boolean;
  onTick: () => void;
  onFold: () => void;
};

/** One department, with an arrow that collapses the departments below it. */
export function DepartmentRow({ node, level, isChecked, isFolded, onTick, onFold }: Props) {
  if (childrenOf(node).length === 0)
    return <CheckRow title={node.name} level={level} isChecked={isChecked} onPress={onTick} />;
  return (
    <GroupCheckRow
      title={node.name}
      level={level}
      isChecked={isChecked}
      isOpen={!isFolded}
      arrow={
        <Image
          source={isFolded ? commonImages.rightArrowSolidGreyIcon : commonImages.downArrowSolidGreyIcon}
          style={{ width: px(12), height: px(12) }}
        />
      }
      onTick={onTick}
      onToggle={onFold}
    />
  );
}
