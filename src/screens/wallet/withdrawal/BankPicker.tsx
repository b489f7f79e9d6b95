import { type Ref, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { walletImages } from '#/assets/images/wallet';
import { CheckMark, ListRow, Pressable, ScrollView, Sheet, type SheetHandle, SheetHeader, Text, useSheet } from '#/kit';
import { filterBankColor } from '#/screens/wallet/cards/filterBankColor';
import type { BankCard } from '#/screens/wallet/requests/bankCards';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';

type Props = {
  ref: Ref<SheetHandle>;
  data: readonly BankCard[];
  /** The card that is chosen now. */
  value?: BankCard;
  onSubmit: (bankId: Id) => void;
  /** Called to add another card. */
  onAdd: () => void;
};

/** Such as "招商银行(1234)". */
export const titleOf = ({ bankName, bankNo }: BankCard) => `${bankName}(${bankNo.slice(-4)})`;

/** A sheet to choose the card for a withdrawal. */
export function BankPicker({ ref, ...props }: Props) {
  const sheet = useSheet(ref);
  return (
    <Sheet ref={sheet} id="BankPicker" resetsOnOpen>
      <Cards {...props} close={() => sheet.current?.close()} />
    </Sheet>
  );
}

function Cards({ data, value, onSubmit, onAdd, close }: Omit<Props, 'ref'> & { close: () => void }) {
  const [ticked, setTicked] = useState(value?.bankId);
  const confirm = () => {
    close();
    if (ticked !== undefined) onSubmit(ticked);
  };
  const add = () => {
    close();
    onAdd();
  };
  return (
    <>
      <SheetHeader title="选择银行卡" onCancel={close} onConfirm={confirm} />
      <ScrollView style={styles.list}>
        {data.map((card) => (
          <Pressable
            key={card.bankId}
            role="radio"
            aria-checked={card.bankId === ticked}
            onPress={() => setTicked(card.bankId)}
            style={styles.card}
          >
            <Image source={filterBankColor(card.bankName).logo} style={styles.icon} />
            <Text variant="p1" style={styles.title}>
              {titleOf(card)}
            </Text>
            <CheckMark isChecked={card.bankId === ticked} />
          </Pressable>
        ))}
        <ListRow
          title="添加新卡提现"
          left={
            <View style={[styles.icon, styles.badge]}>
              <Image source={walletImages.addBankIcon} style={styles.plus} />
            </View>
          }
          onPress={add}
        />
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: px(360) },
  card: { flexDirection: 'row', alignItems: 'center', gap: px(12), minHeight: px(52), paddingHorizontal: px(16) },
  title: { flex: 1 },
  icon: { width: px(32), height: px(32), borderRadius: px(16) },
  badge: { alignItems: 'center', justifyContent: 'center', backgroundColor: themeColors.gray50 },
  plus: { width: px(20), height: px(20) },
});
