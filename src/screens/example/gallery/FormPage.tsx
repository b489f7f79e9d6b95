import { StyleSheet, View } from 'react-native';
import { Container } from '#/components/page/Container';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { Button, FormItem, KeyboardScrollView, ListSection, RadioList, Switch, TextArea, TextItem } from '#/kit';
import { px, themeColors } from '#/theme';

const empty = { name: '', relation: undefined as string | undefined, isEmergency: false, note: '' };
const relations = ['爸爸', '妈妈', '其他'].map((label) => ({ label, value: label }));

/** A form as screens build it: it says what is missing, asks before typed text is lost, and closes once it has saved. */
export function FormPage() {
  const { form, change, text, submit, problems, isBusy } = useRecordForm({
    empty,
    check: ({ name, relation }) => ({
      name: name.trim() ? undefined : '请输入姓名',
      relation: relation ? undefined : '请选择关系',
    }),
    save: async () => {},
    unsaved: '联系人尚未保存',
    success: '保存成功',
    closes: true,
  });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <ListSection title="紧急联系人">
          <TextItem title="姓名" isRequired {...text('name')} placeholder="请输入" maxLength={20} />
          <FormItem title="关系" isRequired problem={problems.relation}>
            <RadioList
              options={relations}
              value={form.relation}
              onChange={(relation) => change({ relation })}
              isInline
            />
          </FormItem>
          <FormItem title="优先拨打">
            <Switch value={form.isEmergency} onChange={(isEmergency) => change({ isEmergency })} />
          </FormItem>
          <FormItem title="备注" isStacked>
            <TextArea
              value={form.note}
              onChangeText={(note) => change({ note })}
              placeholder="请输入备注"
              maxLength={200}
              counter
              boxed
            />
          </FormItem>
        </ListSection>
        <View style={styles.foot}>
          <Button size="large" title="保存" loading={isBusy} onPress={submit} />
        </View>
      </KeyboardScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: px(32) },
  foot: { marginTop: px(24), marginHorizontal: px(12) },
});
