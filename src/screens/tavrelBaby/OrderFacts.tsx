import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Facts } from '#/components/page/Facts';
import { Card, Text } from '#/kit';
import { px } from '#/theme';

type Props = Partial<ComponentProps<typeof Facts>> & {
  title?: string;
  /** Below the facts. */
  children?: ReactNode;
};

/** A card on an order's own page. */
export const OrderFacts = ({ title, facts = [], children }: Props) => (
  <Card style={styles.card}>
    {title && (
      <Text role="heading" variant="h3">
        {title}
      </Text>
    )}
    {facts.length > 0 && <Facts facts={facts} />}
    {children}
  </Card>
);

/** For the page's `contentContainerStyle`. */
export const aroundFacts = { gap: px(12), padding: px(12) };

const styles = StyleSheet.create({
  card: { gap: px(12) },
});
