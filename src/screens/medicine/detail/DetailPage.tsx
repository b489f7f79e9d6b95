import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { ImagePreview } from '#/components/media/ImagePreview';
import { UpLoadImgHW } from '#/components/media/upload/UpLoadImgHW';
import { Facts } from '#/components/page/Facts';
import { Avatar, Card, KeyboardScrollView, Picture, Pressable, Steps, Text } from '#/kit';
import { doseTimeText } from '#/screens/medicine/DoseTime';
import { doseStatus } from '#/screens/medicine/doseStatus';
import type { DoseRegistration } from '#/screens/medicine/requests';
import { StatusText } from '#/screens/medicine/StatusText';
import { px } from '#/theme';
import { parseTime } from '#/utils/dates';

type Props = {
  registration: DoseRegistration;
  /** The form to record the dose, if it must still be given. */
  children?: ReactNode;
};

/** Everything about one registration. */
export function DetailPage({ registration, children }: Props) {
  const { student, status, doseTime, describe, imageList, signUrl, remark, reason, record, logs } = registration;
  return (
    <KeyboardScrollView contentContainerStyle={styles.page}>
      <Card style={[styles.card, styles.child]}>
        <Avatar uri={student.avatar} fallback={commonImages.babyHeaderIcon} />
        <Text variant="h2" numberOfLines={1} style={styles.name}>
          {student.name}
        </Text>
        <StatusText status={status} />
      </Card>

      <Section title="服药登记">
        <Facts
          facts={[
            ['服药时间：', doseTimeText(doseTime)],
            ['服药说明：', describe || '无'],
          ]}
        />
        <Pictures images={imageList} />
        <Signature url={signUrl} />
        <Facts
          facts={[
            ['备注信息：', remark || '无'],
            ['撤销原因：', status === doseStatus.recalled ? reason : undefined],
            ['拒绝原因：', status === doseStatus.refused ? reason : undefined],
          ]}
        />
      </Section>

      {children}

      {status === doseStatus.given && record && (
        <Section title="服药记录">
          <Facts facts={[['服药时间：', doseTimeText(record.doseTime)]]} />
          <Pictures images={record.imageList} />
          <Facts facts={[['服药反馈：', record.remark || '无']]} />
        </Section>
      )}

      <Section title="服药日志">
        <Steps
          steps={(logs ?? []).map(({ operatorName, createTime, relation, remark }) => ({
            title: operatorName,
            time: parseTime(createTime, '{m}-{d} {h}:{i}') ?? '',
            description: [relation, remark].join(''),
          }))}
        />
      </Section>
    </KeyboardScrollView>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card style={styles.card}>
    <Text role="heading" variant="h2">
      {title}
    </Text>
    {children}
  </Card>
);

const Label = ({ text }: { text: string }) => (
  <Text variant="p2" color="gray300">
    {text}
  </Text>
);

const Pictures = ({ images }: { images: string[] | null }) => (
  <>
    <Label text="药物图片：" />
    {images && images.length > 0 && <UpLoadImgHW isOnlyShow maxCount={0} imageArr={images.map((url) => ({ url }))} />}
  </>
);

const Signature = ({ url }: { url: string | null }) => (
  <>
    <Label text="家长签名：" />
    {url && (
      <Pressable
        aria-label="查看签名"
        onPress={() =>
          ImagePreview.show({ images: [{ url }], currentIndex: 0, download: true, backgroundColor: '#fff' })
        }
        style={styles.signature}
      >
        <Picture uri={url} width={px(120)} height={px(50)} fit="contain" />
      </Pressable>
    )}
  </>
);

const styles = StyleSheet.create({
  page: { paddingBottom: px(12) },
  // The same margins as a `ListSection`.
  card: { gap: px(10), marginTop: px(12), marginHorizontal: px(12) },
  child: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  signature: { alignSelf: 'flex-start' },
});
