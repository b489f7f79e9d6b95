import { useNavigation } from '@react-navigation/native';
import { type RefObject, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Chip, Chips, FormItem, Icon, ScrollView, Sheet, type SheetHandle, TextInput } from '#/kit';
import { type ArchiveLabel, archivesLabelList } from '#/screens/growthArchives/requests/themes';
import type { Id } from '#/services/serviceAddresses';
import { useGrowthArchivesStore } from '#/store/useGrowthArchivesStore';
import { isStaff, userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';

type Props = { sheet: RefObject<SheetHandle | null>; deptId: Id };

/** The filters for the moments. Values that weren't confirmed are still in the fields when the sheet opens again. */
export const FilterSheet = ({ sheet, deptId }: Props) => (
  <Sheet ref={sheet}>
    <Fields deptId={deptId} onDone={() => sheet.current?.close()} />
  </Sheet>
);

type Filters = { publisher?: { staffId: Id; name: string }; text: string; labels: readonly Id[] };

const noFilters: Filters = { text: '', labels: [] };

function Fields({ deptId, onDone }: { deptId: Id; onDone: () => void }) {
  const navigation = useNavigation<Navigation<'GrowthArchivesStack'>>();
  const isOfStaff = userStore(isStaff);
  const { setSearchText, setSearchUserId, setSearchLabelId } = useGrowthArchivesStore();
  const [filters, setFilters] = useState(noFilters);
  const { publisher, text, labels } = filters;

  const choosePublisher = () =>
    navigation.navigate('SelectTeacherScreen', {
      deptId,
      callback: (staffId, name) => setFilters((before) => ({ ...before, publisher: { staffId, name } })),
    });
  const apply = (next: Filters) => {
    setFilters(next);
    setSearchText(next.text.trim());
    setSearchUserId(next.publisher?.staffId ?? '');
    setSearchLabelId(next.labels.join(','));
    onDone();
  };
  return (
    <View style={styles.sheet}>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.fields}>
        {isOfStaff && (
          <FormItem
            title="发布人"
            value={publisher?.name}
            placeholder="请选择"
            hasArrow={false}
            onPress={choosePublisher}
          >
            <Icon name="caret-down" size={px(16)} color={themeColors.gray300} />
          </FormItem>
        )}
        <FormItem title="关键字">
          <TextInput
            value={text}
            placeholder="请输入关键词"
            textAlign="right"
            onChangeText={(typed) => setFilters({ ...filters, text: typed })}
          />
        </FormItem>
        {isOfStaff && (
          <FormItem title="动态标签" isStacked>
            <Labels chosen={labels} onChange={(chosen) => setFilters({ ...filters, labels: chosen })} />
          </FormItem>
        )}
      </ScrollView>
      <View style={styles.buttons}>
        <Button size="large" type="secondary" title="重置" style={styles.button} onPress={() => apply(noFilters)} />
        <Button size="large" title="确定" style={styles.button} onPress={() => apply(filters)} />
      </View>
    </View>
  );
}

type LabelsProps = { chosen: readonly Id[]; onChange: (chosen: Id[]) => void };

/** All labels of the school. `onChange` gets the chosen ids in the order of the list. */
function Labels({ chosen, onChange }: LabelsProps) {
  const labels = useRequest(archivesLabelList, []);
  const toggled = (all: readonly ArchiveLabel[], id: Id) =>
    all.map(({ labelId }) => labelId).filter((each) => chosen.includes(each) !== (each === id));
  return (
    <Chips style={{ minHeight: px(34) }}>
      <Loaded request={labels} isSmall>
        {(all) =>
          all.map(({ labelId, name }) => (
            <Chip
              key={labelId}
              text={name}
              isChosen={chosen.includes(labelId)}
              isFilled
              onPress={() => onChange(toggled(all, labelId))}
            />
          ))
        }
      </Loaded>
    </Chips>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  // Shrinks and scrolls, as a school may have many labels. It also cuts off the line above the first row.
  fields: { flexGrow: 0, flexShrink: 1 },
  buttons: { flexDirection: 'row', gap: px(12), padding: px(16) },
  button: { flex: 1 },
});
