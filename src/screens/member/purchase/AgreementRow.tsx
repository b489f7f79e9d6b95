import { StyleSheet, View } from 'react-native';
import { AgreementLink } from '#/components/offers/AgreementLink';
import { CheckMark } from '#/kit';
import { px } from '#/theme';

type Props = { isAgreed: boolean; onChange: (isAgreed: boolean) => void };

export const AgreementRow = ({ isAgreed, onChange }: Props) => (
  <View style={styles.row}>
    <CheckMark isChecked={isAgreed} onPress={() => onChange(!isAgreed)} size={px(18)} label="我已经阅读并同意" />
    <AgreementLink name="member" />
    <AgreementLink name="renewal" />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
});
