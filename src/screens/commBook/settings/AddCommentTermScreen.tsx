import { View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useReturnResult } from '#/components/navigation/useReturnResult';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { CreateRow } from '#/components/page/CreateRow';
import { PagedList } from '#/components/requests/PagedList';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { useSelection } from '#/components/requests/useSelection';
import { ListRow, toast } from '#/kit';
import { deleteAssessmentsItem, getGradeSetting, type ReviewItem } from '#/screens/commBook/requests/items';
import type { Id } from '#/services/serviceAddresses';
import { themeColors } from '#/theme';
import { RemoveButton } from './RemoveButton';

type Params = {
  grade_id: Id;
  /** The template. */
  grade_type: number;
  behaveType: number;
  /** The domain, and its name. */
  type: Id;
  type_name: string;
  /** The items that the grade has already. */
  chosen: Id[];
  addCallback: (codes: Id[]) => void;
};

/** The items of a domain that a grade doesn't use yet; the school can also write its own items. */
export function AddCommentTermScreen({ route, navigation }: ScreenProps<'CommBookStack', Params>) {
  const { grade_id = 0, grade_type = 0, behaveType = 1, type = 0, type_name, chosen = [] } = route.params ?? {};
  const setting = useRequest(getGradeSetting, [{ gradeId: grade_id, gradeType: grade_type, behaveType }]);
  const items = (setting.data?.items ?? []).filter((item) => item.type === type && !chosen.includes(item.code));
  const choice = useSelection(items.map(({ code }) => code));
  const returnResult = useReturnResult(route.params?.addCallback);
  useTitle(type_name);
  useHeaderButton('确定', () =>
    choice.chosen.length > 0 ? void returnResult.run([...choice.chosen]) : toast.middle('请选择评价项'),
  );

  return (
    <Container backgroundColor={themeColors.gray50}>
      <CreateRow
        isPlain
        title="新增点评模版"
        onPress={() =>
          navigation.navigate('CreateCustomCommentTermScreen', { grade_type, behaveType, type, type_name })
        }
      />
      <View style={{ flex: 1 }}>
        <PagedList
          request={setting}
          data={items}
          extraData={choice.chosen}
          keyExtractor={({ code }) => String(code)}
          renderItem={({ item }) => (
            <Candidate
              item={item}
              isTicked={choice.chosen.includes(item.code)}
              onPress={() => choice.toggle(item.code)}
            />
          )}
        />
      </View>
    </Container>
  );
}

type CandidateProps = { item: ReviewItem; isTicked: boolean; onPress: () => void };

/** The school's own items can be deleted. */
function Candidate({ item: { code, name, is_system, is_base }, isTicked, onPress }: CandidateProps) {
  const removal = useAction(() => deleteAssessmentsItem({ code }), { success: '删除成功' });
  const isOwn = Number(is_system) === 0 && Number(is_base) === 0;
  return (
    <ListRow
      title={name}
      isChecked={isTicked}
      onPress={onPress}
      right={isOwn ? <RemoveButton name={name} onPress={() => void removal.run()} /> : undefined}
    />
  );
}
