import { Text } from '#/kit';

/** Shown beside the price: the name of the child that gets the service. */
export const BoughtFor = ({ child }: { child: string }) => (
  <Text variant="p1" numberOfLines={1}>
    开通人员：{child}
  </Text>
);
