/*
 * Shows video packages, ways to pay and a shop product, fed by constants at the end of the file.
 * What the user picks is held in component state and passed back down as props. `VideoOffer` keeps
 * its own package, people and alert state, apart from the payment and product state in
 * `OffersPage`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoldButton } from '#/components/offers/GoldButton';
import { OpenAlert } from '#/components/offers/OpenAlert';
import { PackageRow } from '#/components/offers/PackageRow';
import { PersonList } from '#/components/offers/PersonList';
import { ServiceStates } from '#/components/offers/ServiceStates';
import { PayItem } from '#/components/payMethod/PayItem';
import { useTransferProof } from '#/components/payMethod/useTransferProof';
import { ProductItem } from '#/components/shop/ProductItem';
import { toast } from '#/kit';
import type { ParentVideoPackage } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { settings } from '#/settings';
import { px } from '#/theme';
import { Example, GalleryPage } from './GalleryPage';

/** What families and schools can buy, and how it is paid. Nothing is ordered here. */
export function OffersPage() {
  // Held here and handed to `PayItem` together with its setter. `proof.fields` is spread after
  // both, so a field with the same prop name would replace them.
  const [payMethod, setPayMethod] = useState(1);
  const proof = useTransferProof({ missing: '请上传凭证', unsaved: '凭证尚未提交' });
  // Laid over a copy of `product` as `checked` on each render, which leaves the shared constant
  // unchanged.
  const [isTicked, setIsTicked] = useState(false);
  return (
    <GalleryPage>
      <VideoOffer />
      <Example name="支付方式">
        <PayItem curPayAway={payMethod} choosePayAway={setPayMethod} {...proof.fields} />
      </Example>
      <Example name="商城商品" flush>
        <ProductItem
          item={{ ...product, checked: isTicked }}
          showCheck
          changeCount
          onSelectChange={() => setIsTicked(!isTicked)}
        />
      </Example>
    </GalleryPage>
  );
}

/**
 * Ties the package row, the list of people and the purchase alert together; the gold button opens
 * the alert whatever is chosen above it.
 */
function VideoOffer() {
  // Holds the package object itself, not its id, starting with the first entry.
  const [current, setCurrent] = useState(packages[0]);
  const [chosen, setChosen] = useState<Id[]>([1]);
  // Lowered by `onClose` alone. Agreeing shows a toast and leaves this flag as it is.
  const [isAlertOpen, setIsAlertOpen] = useState(false);
  // Adds an absent id and removes a present one: from [1], toggling 2 gives [1, 2], and toggling 1
  // then gives [2]. Each call builds a new array, because React skips an update that gets the same
  // reference.
  const toggle = (id: Id) => setChosen(chosen.includes(id) ? chosen.filter((one) => one !== id) : [...chosen, id]);
  return (
    <Example name="套餐">
      <PackageRow packages={packages} current={current} onChoose={setCurrent} hasPointer />
      <PersonList family={family} openUser={chosen} onToggle={({ id }) => toggle(id)} />
      <ServiceStates member={{ serviceEndDate: '2020-01-31', babyOnlineSvcEndDate: '' }} />
      <View style={styles.button}>
        <GoldButton title="立即开通" onPress={() => setIsAlertOpen(true)} />
      </View>
      <OpenAlert
        visible={isAlertOpen}
        onClose={() => setIsAlertOpen(false)}
        sumPay={() => toast.middle('已同意协议')}
      />
    </Example>
  );
}

/**
 * The third entry alone has `isJoint: 1` and a nested `vipPackage`, so the row meets both shapes
 * of the type.
 */
const packages: ParentVideoPackage[] = [
  { id: 1, packageId: 1, name: '在线看宝贝', isJoint: 0, duration: 1, price: 3000 },
  { id: 2, packageId: 2, name: '在线看宝贝', isJoint: 0, duration: 12, price: 30_000 },
  {
    id: 3,
    packageId: 3,
    name: '在线看宝贝+会员',
    isJoint: 1,
    duration: 12,
    price: 40_000,
    vipPackage: { packageId: 4, discountPrice: 5000 },
  },
];

/**
 * Has the shape of a request that has already succeeded. One person has a `mobile` and no
 * `expireTime`, the other the reverse, so both optional fields are seen present and absent.
 */
const family = {
  data: [
    { id: 1, name: '王雨晴', mobile: '13800000000' },
    { id: 2, name: '李志远', expireTime: 1_893_456_000 },
  ],
  isLoading: false,
  hasFailed: false,
  answeredAt: 0,
  // Resolves at once and changes nothing, so a caller may await it.
  reload: async () => {},
};

const product = {
  product_id: 101,
  product_name: '教室全景摄像头',
  model: 'TX-C200',
  price: '399.00',
  discount_price: '359.00',
  image: settings.examplePhoto,
  status: 1,
  min_order: 2,
  delivery_type: 0,
};

const styles = StyleSheet.create({ button: { alignItems: 'center', paddingTop: px(8) } });
