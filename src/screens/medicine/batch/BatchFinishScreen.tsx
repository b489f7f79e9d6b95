import { View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Button, Empty, KeyboardScrollView, ListSection, Text } from '#/kit';
import { DoseRecordForm } from '#/screens/medicine/record/DoseRecordForm';
import { useDoseRecord } from '#/screens/medicine/record/useDoseRecord';
import type { Id } from '#/services/serviceAddresses';
import { linesFor, px, themeColors } from '#/theme';
import { useDosesToGive } from './useDosesToGive';

/** The names are in the same order as the registrations. */
type Params = { studentNameArr: string[]; reviewIdArr: Id[] };

/** One record for the doses of several children, without those that others have recorded meanwhile. */
export function BatchFinishScreen({ route }: ScreenProps<'MedicineStack', Params>) {
  const { studentNameArr = [], reviewIdArr = [] } = route.params ?? {};
  const { toGive, check } = useDosesToGive(reviewIdArr);
  const names = studentNameArr.filter((_, index) => toGive.includes(reviewIdArr[index] ?? ''));
  return (
    <Container backgroundColor={themeColors.gray50}>
      {toGive.length > 0 ? (
        <BatchRecord names={names} registrationIds={toGive} onFailure={check} />
      ) : (
        <Empty emptyText="所选服药单均已处理" />
      )}
    </Container>
  );
}

type Props = { names: string[]; registrationIds: readonly Id[]; onFailure: () => Promise<void> };

function BatchRecord({ names, registrationIds, onFailure }: Props) {
  const { submit, isBusy, ...record } = useDoseRecord(registrationIds, onFailure);
  return (
    <>
      <KeyboardScrollView>
        <ListSection title="服药学生">
          <View style={{ padding: px(16) }}>
            <Text variant="p1" numberOfLines={linesFor(3)}>
              {names.join(', ')}
            </Text>
          </View>
        </ListSection>
        <DoseRecordForm {...record} />
      </KeyboardScrollView>
      <BottomBar>
        <Button size="large" title="提交" loading={isBusy} onPress={submit} />
      </BottomBar>
    </>
  );
}
