import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import { hairlineWidth, px, themeColors } from '#/theme';

const Heading = ({ text }: { text: string }) => (
  <Text role="heading" variant="p2" style={styles.heading}>
    {text}
  </Text>
);

/** Explains the taxes on a withdrawal without an invoice. */
export const TaxInfoModal = () => (
  <View style={styles.notice}>
    <Heading text="从2025年10月1日起,个人提现出账将按照规定为收款人员办理个人所得税的申报及扣缴税款,调整如下:" />
    <Heading text="缴税规则:" />
    <Text variant="p3">个人提现按照"劳务报酬"预扣税费,即根据应出账金额核算预扣税费</Text>
    <Heading text="劳务提现扣税规则:" />
    <Text variant="p3">1.应出账金额的80%作为应纳税所得额,再减去每月5000元的费用。</Text>
    <Text variant="p3">
      2.适用3%-45%的累进税率,平台预扣税款,次年3-6月需进行个税汇算清缴
      应扣的税费参考示例表,以实际核算数据为准(发放次月可在个人所得税APP查询到已经扣缴的税费)
    </Text>
    <Heading text="其他方式:" />
    <Text variant="p3">
      可通过成立公司或个体户,开具发票以对公账户提现,无额度限制,但需自行承担增值税、企业所得税等相关税费。
      请根据自身提现情况选择合适的提现方式,确保合规纳税。
    </Text>
    <Heading text="示例表" />
    <View style={styles.table}>
      {rows.map((cells, row) => (
        <View key={cells[0]} style={[styles.row, row === 0 && styles.head]}>
          {cells.map((cell, column) => (
            <Text
              key={rows[0]?.[column]}
              variant="p4"
              color={row === 0 ? 'white' : 'gray500'}
              textAlign="center"
              style={[styles.cell, row === 0 && styles.heading]}
            >
              {cell}
            </Text>
          ))}
        </View>
      ))}
    </View>
  </View>
);

const rows = [
  ['应出账金额(每月累计)', '预计税费', '实际到账金额'],
  ['5000', '0', '5000'],
  ['6500', '6', '6494'],
  ['10000', '90', '9910'],
  ['20000', '330', '19670'],
  ['30000', '570', '29430'],
  ['40000', '810', '39190'],
  ['50000', '1050', '48950'],
  ['60000', '1780', '58220'],
];

const styles = StyleSheet.create({
  notice: { gap: px(8), padding: px(16) },
  heading: { fontWeight: 'bold' },
  table: { borderWidth: hairlineWidth, borderColor: themeColors.gray200 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: px(32) },
  head: { backgroundColor: '#1890FF' },
  cell: { flex: 1, flexShrink: 1, padding: px(4) },
});
