import { View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Button, KeyboardScrollView, ListSection, Text } from '#/kit';
import { DoseRecordForm } from '#/screens/medicine/record/DoseRecordForm';
import { useDoseRecord } from '#/screens/medicine/record/useDoseRecord';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';

/** Names and registrations in the same order. */
type Params = { studentNameArr: string[]; reviewIdArr: Id[] };

/** One record for the doses of several children. */
export function BatchFinishScreen({ route }: ScreenProps<'MedicineStack', Params>) {
  const { studentNameArr = [], reviewIdArr = [] } = route.params ?? {};
  const { submit, isBusy, ...record } = useDoseRecord(reviewIdArr);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <KeyboardScrollView>
        <ListSection title="服药学生">
          <View style={{ padding: px(16) }}>
            <Text variant="p1" numberOfLines={3}>
              {studentNameArr.join(', ')}
            </Text>
          </View>
        </ListSection>
        <DoseRecordForm {...record} />
      </KeyboardScrollView>
      <BottomBar>
        <Button size="large" title="提交" loading={isBusy} onPress={submit} />
      </BottomBar>
    </Container>
  );
}
