import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { UpLoadImgHW } from '#/components/media/upload/UpLoadImgHW';
import type { UploadedFile } from '#/components/media/upload/uploadFile';
import { useRequest } from '#/components/requests/useRequest';
import { CheckMark, Pressable, Text } from '#/kit';
import { hasPermission } from '#/services/host';
import { accountBalance } from '#/services/requests/wallet';
import { isStaff, userStore } from '#/store/userStore';
import { px } from '#/theme';
import { payBy } from '#/utils/codeTables';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { PayCase } from './PayCase';
import { type Offer, payMethodsFor } from './payMethods';

type Props = Offer & {
  /** One of `payBy`. */
  curPayAway: number;
  choosePayAway: (payMethod: number) => void;
  /** The pictures that prove an offline transfer. The screen stores them, and checks that there are any. */
  files?: UploadedFile[];
  delImg?: (index: number) => void;
  onShowImg?: (files: UploadedFile[]) => void;
  /** Called when an upload starts and when it ends: an order that is created in between would lack the pictures. */
  onUploading?: (isUploading: boolean) => void;
};

const MAX_PICTURES = 5;

/** The choice of a payment method. The school's wallet is only offered to staff who may spend from it. */
export function PayItem({ curPayAway, choosePayAway, files = [], delImg, onShowImg, onUploading, ...offer }: Props) {
  const mayHaveWallet = userStore(isStaff);
  const [hasWallet] = useState(() => mayHaveWallet && hasPermission('wallet'));
  const methods = payMethodsFor(offer, hasWallet);
  const { data: wallet } = useRequest(accountBalance, [], {
    when: methods.some(({ payMethod }) => payMethod === payBy.wallet),
  });
  const [hasExample, setHasExample] = useState(false);
  return (
    <View style={styles.item}>
      <Text role="heading" variant="h2">
        支付方式
      </Text>
      <View role="radiogroup">
        {methods.map(({ payMethod, title, icon }) => (
          <Pressable
            key={payMethod}
            role="radio"
            aria-checked={payMethod === curPayAway}
            onPress={() => choosePayAway(payMethod)}
            style={styles.method}
          >
            <Image source={icon()} style={styles.icon} />
            <Text variant="p1" style={styles.title}>
              {title}
              {payMethod === payBy.wallet && wallet && (
                <Text variant="p3" color="gray300">
                  （可用余额:{convertPriceFromCentToYuan(wallet.balance)}元）
                </Text>
              )}
            </Text>
            <CheckMark isChecked={payMethod === curPayAway} />
          </Pressable>
        ))}
      </View>
      {curPayAway === payBy.transfer && (
        <View style={styles.proof}>
          <Text variant="p3" color="gray400">
            请上传微信/支付宝/银行转账的凭据{offer.isSchoolOrder ? '(必填)' : `最多${MAX_PICTURES}张(必传)`}
          </Text>
          <Pressable role="link" hitSlop={12} onPress={() => setHasExample(true)} style={styles.link}>
            <Text variant="p3" color="gray400">
              查看线下转账<Text color="accentText">示例图</Text>
            </Text>
          </Pressable>
          <UpLoadImgHW
            imageArr={files}
            maxCount={MAX_PICTURES}
            module="tavrelBaby"
            pickerOptions={{ mediaType: 'image', maxSelectedAssets: MAX_PICTURES - files.length }}
            delImg={delImg}
            changeHandle={onShowImg}
            onUploading={onUploading}
          />
        </View>
      )}
      <PayCase show={hasExample} onClose={() => setHasExample(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  item: { gap: px(8) },
  method: { flexDirection: 'row', alignItems: 'center', gap: px(12), minHeight: px(52) },
  icon: { width: px(26), height: px(26), borderRadius: px(6) },
  title: { flex: 1 },
  proof: { gap: px(12) },
  link: { alignSelf: 'flex-start' },
});
