import { DialogCard, Modal, Text } from '#/kit';

type Props = {
  isAsked: boolean;
  /** The new amount of the order, in yuan; undefined until it is known. */
  amount?: number | string;
  isBusy: boolean;
  onConfirm: () => void;
  onCancel: () => void;
};

/** Asks whether to order at the new prices. */
export const PriceQuestion = ({ isAsked, amount, isBusy, onConfirm, onCancel }: Props) => (
  <Modal visible={isAsked}>
    <DialogCard
      title="提示"
      content="商品价格产生变化是否继续提交?"
      actions={[
        { text: '再看看', isQuiet: true, onPress: onCancel },
        { text: '确定', isBusy, isDisabled: amount === undefined, onPress: onConfirm },
      ]}
    >
      {amount !== undefined && (
        <Text variant="p2" color="dangerColor">
          订单金额 ¥{amount}
        </Text>
      )}
    </DialogCard>
  </Modal>
);
