import { View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Button, Empty, KeyboardScrollView, ListSection, Text } from '#/kit';
import { DoseRecordForm } from '#/screens/medicine/record/DoseRecordForm';
import { useDoseRecord } from '#/screens/medicine/record/useDoseRecord';
import type { Id } from '#/services/serviceAddresses';
import { linesFor, px, themeColors } from '#/theme';
import { useStillWaiting } from './useStillWaiting';

/** Names and registrations in the same order. */
type Params = { studentNameArr: string[]; reviewIdArr: Id[] };

/** One record for the doses of several children. Leaves out children whose dose has been recorded by others meanwhile. */
export function BatchFinishScreen({ route }: ScreenProps<'MedicineStack', Params>) {
  const { studentNameArr = [], reviewIdArr = [] } = route.params ?? {};
  const { waiting, check } = useStillWaiting(reviewIdArr);
  const names = studentNameArr.filter((_, place) => waiting.includes(reviewIdArr[place] ?? ''));
  return (
    <Container backgroundColor={themeColors.gray50}>
      {waiting.length > 0 ? (
        <BatchRecord names={names} registrationIds={waiting} onFailure={check} />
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
