import { StyleSheet, View } from 'react-native';
import { CheckMark } from '#/kit';
import { px } from '#/theme';
import { AgreementLink } from './AgreementLink';

type Props = {
  label: string;
  isAgreed: boolean;
  onChange: (isAgreed: boolean) => void;
  /** The purchase renews automatically, for which there is a second agreement. */
  isRenewed?: boolean;
};

/** The checkbox and the links for the agreements of a membership. */
export const AgreementRow = ({ label, isAgreed, onChange, isRenewed }: Props) => (
  <View style={styles.row}>
    <CheckMark isChecked={isAgreed} onPress={() => onChange(!isAgreed)} size={px(18)} label={label} />
    <AgreementLink name="member" />
    {isRenewed && <AgreementLink name="renewal" />}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
});
