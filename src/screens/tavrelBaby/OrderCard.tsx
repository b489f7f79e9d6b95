import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card, Pressable, Text } from '#/kit';
import { px } from '#/theme';
import { OrderTitle } from './OrderTitle';

type Props = Pick<ComponentProps<typeof OrderTitle>, 'title' | 'icon' | 'numberOfLines'> & {
  orderNo?: string;
  /** Beside the title. */
  status?: string;
  /** The child that the order is for. */
  person?: string;
  /** In yuan. */
  amount: string | number;
  /** Opens the order. */
  onPress: () => void;
  /** Buttons for the order, for example. */
  children?: ReactNode;
};

/** An order in a list. */
export const OrderCard = ({ orderNo, status, person, amount, onPress, children, ...title }: Props) => (
  <Card style={styles.card}>
    <Pressable onPress={onPress} style={styles.order}>
      {orderNo && (
        <Text variant="p3" color="gray300">
          {orderNo}
        </Text>
      )}
      <OrderTitle numberOfLines={2} {...title}>
        {status && (
          <Text variant="p3" color="gray400">
            {status}
          </Text>
        )}
      </OrderTitle>
      {person && <Text variant="p2">{person}</Text>}
      <Text variant="p2" color="gray300">
        订单金额：<Text>{amount}元</Text>
      </Text>
    </Pressable>
    {children}
  </Card>
);

/** For the list's `contentContainerStyle`. */
export const aroundCards = { flexGrow: 1, padding: px(12) };

const styles = StyleSheet.create({
  card: { marginBottom: px(12), padding: 0 },
  order: { gap: px(8), padding: px(16) },
});
