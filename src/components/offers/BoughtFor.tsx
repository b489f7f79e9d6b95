import { Text } from '#/kit';

/** Names the child that gets the service, beside what it costs. */
export const BoughtFor = ({ child }: { child: string }) => (
  <Text variant="p1" numberOfLines={1}>
    开通人员：{child}
  </Text>
);
