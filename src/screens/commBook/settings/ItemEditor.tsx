/*
 * Edits the items that one grade is rated on in one template. The items come from a request, while
 * the user's edits are kept apart from them in `changes`; the cards show what `chosenItems` makes
 * of both. The header button saves: it reloads the items, applies the same changes to the fresh
 * answer, checks that no domain loses its last item, and sends the full list of chosen codes. So
 * what others changed meanwhile is kept, except for codes that this user changed too.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { CreateRow } from '#/components/page/CreateRow';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Card, ListRow, ScrollView, Text, toast } from '#/kit';
import { getGradeSetting, updateGradeSetting } from '#/screens/commBook/requests/items';
import type { Id } from '#/services/serviceAddresses';
import { px, readableColor } from '#/theme';
import { chosenItems, codesOf, emptiesDomain, type ItemChanges } from './chosenItems';
import { RemoveButton } from './RemoveButton';

const accents = ['#9CC734', '#B48DE9', '#E2BB58', '#68A1E7'];

/**
 * The remove button and the save both use this. The save passes the false on as its own result.
 */
const refuseEmptyDomain = () => {
  toast.middle('每个领域至少需要一个指标项');
  return false as const;
};

type Props = {
  gradeId: Id;
  behaveType: number;
  template: number;
  /** The grade has used another template so far. */
  isNew: boolean;
};

/** The chosen items of a template, by domain. Nothing is saved before the user presses "完成". */
export function ItemEditor({ gradeId, behaveType, template, isNew }: Props) {
  const navigation = useNavigation<Navigation<'CommBookStack'>>();
  const setting = useRequest(getGradeSetting, [{ gradeId, gradeType: template, behaveType }]);
  const [changes, setChanges] = useState<ItemChanges>({});
  // Later changes win for the same code: { 11: false } followed by change([11, 13], true) gives {
  // 11: true, 13: true }. The update builds on the newest state, so calls in quick succession
  // don't lose each other's codes.
  const change = (codes: Id[], isChosen: boolean) =>
    setChanges((before) => ({ ...before, ...Object.fromEntries(codes.map((code) => [code, isChosen])) }));

  const saving = useAction(
    async () => {
      // Taken from the render in which the button was pressed. If no items were loaded then,
      // nothing is saved, even if the reload succeeds.
      const wasLoaded = setting.data !== undefined;
      const latest = await setting.reload();
      if (!latest || !wasLoaded) return false;
      // The remove button has checked only the items on screen. If a domain showed 11 and 12, the
      // user removed 11 and a colleague removed 12, the domain would end up empty, which shows
      // only in the reloaded items.
      if (emptiesDomain(latest.items, changes)) return refuseEmptyDomain();
      const codeStr = codesOf(chosenItems(latest.items, changes)).join(',');
      return updateGradeSetting({ gradeId, gradeRealType: latest.template, behaveType, codeStr });
    },
    { success: '更新成功', closes: true },
  );
  useHeaderButton('完成', () => void saving.run(), { disabled: saving.isBusy });
  // Another template is itself an unsaved change, even without edits. An edit that was undone
  // still counts, because its code stays in `changes`.
  useUnsavedChanges(isNew || Object.keys(changes).length > 0, '设置尚未保存');

  return (
    <View style={{ flex: 1 }}>
      <Loaded request={setting}>
        {({ items }) => {
          const domains = chosenItems(items, changes);
          return (
            <ScrollView contentContainerStyle={styles.page}>
              {domains.map(({ type, type_name, items: chosen }, index) => (
                <Card key={type} style={styles.domain}>
                  <Text
                    role="heading"
                    variant="h2"
                    style={[styles.name, { color: readableColor(accents[index % 4] ?? '') }]}
                  >
                    {type_name}
                  </Text>
                  {chosen.map(({ code, name }) => (
                    <ListRow
                      key={code}
                      title={name}
                      right={
                        <RemoveButton
                          name={name}
                          onPress={() => (chosen.length > 1 ? change([code], false) : refuseEmptyDomain())}
                        />
                      }
                    />
                  ))}
                  <CreateRow
                    isPlain
                    title="添加点评项"
                    onPress={() =>
                      navigation.navigate('AddCommentTermScreen', {
                        grade_id: gradeId,
                        grade_type: template,
                        behaveType,
                        type,
                        type_name,
                        chosen: codesOf(domains),
                        // Marks the codes as added in this editor's state; they reach the platform
                        // only with the save.
                        addCallback: (codes) => change(codes, true),
                      })
                    }
                  />
                </Card>
              ))}
            </ScrollView>
          );
        }}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: px(12), paddingBottom: px(40), gap: px(12) },
  domain: { overflow: 'hidden', padding: 0 },
  name: { paddingTop: px(12), paddingBottom: px(4), paddingHorizontal: px(16) },
});
