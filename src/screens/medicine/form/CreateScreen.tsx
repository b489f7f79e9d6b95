import { StyleSheet, View } from 'react-native';
import { navigate } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { Button, FormItem, KeyboardScrollView, ListRow, ListSection, Pressable, Text, TextArea, toast } from '#/kit';
import { DosePictures } from '#/screens/medicine/DosePictures';
import { DoseTime } from '#/screens/medicine/DoseTime';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { isPast, PAST } from './registrationForm';
import { useRegistration } from './useRegistration';

/** The form to register a dose, for the parent's own child or for a child that staff choose. */
export function CreateScreen({ route }: ScreenProps<'MedicineStack', { id: Id }>) {
  const { id } = route.params ?? {};
  const { record, form, change, submit, isBusy, setIsUploading, isOfStaff, importLast } = useRegistration(id);

  const setTime = (doseTime: number) => (isPast(doseTime) ? toast.middle(PAST) : change({ doseTime }));
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {() => (
          <KeyboardScrollView contentContainerStyle={styles.page}>
            <ListSection>
              {isOfStaff ? (
                <ChosenChild form={form} onChange={change} />
              ) : (
                <OwnChild name={form.studentName} onImport={id ? undefined : importLast} />
              )}
              <DoseTime value={form.doseTime} placeholder="请设置" onChange={setTime} />
            </ListSection>
            <ListSection>
              <FormItem title="服药说明：" isStacked>
                <TextArea
                  boxed
                  value={form.describe}
                  onChangeText={(describe) => change({ describe })}
                  placeholder="请输入药物名称及用法用量，例如：xx药物、饭前饭后、 服用方式"
                  maxLength={200}
                />
              </FormItem>
              <DosePictures
                images={form.imageList}
                onChange={(imageList) => change({ imageList })}
                onUploading={setIsUploading}
                hint="药物图片（最好提供服药单据，最多4张）"
              />
              <FormItem title={`给${isOfStaff ? '家长' : '老师'}留言：`} isStacked>
                <TextArea
                  boxed
                  value={form.remark}
                  onChangeText={(remark) => change({ remark })}
                  placeholder="请输入留言（最多80个字）"
                  maxLength={80}
                />
              </FormItem>
            </ListSection>
            <View style={styles.foot}>
              <Button size="large" title="提交" loading={isBusy} onPress={submit} />
            </View>
          </KeyboardScrollView>
        )}
      </Loaded>
    </Container>
  );
}

type Child = { studentId: Id; studentName: string };

function ChosenChild({ form, onChange }: { form: Child; onChange: (child: Child) => void }) {
  const choose = () =>
    navigate('CommonStack', {
      screen: 'SelectStudentScreen',
      params: {
        alone: true,
        echoData: [form.studentId],
        callback: ({ data: [chosen] }) => chosen && onChange({ studentId: chosen.id, studentName: chosen.name }),
      },
    });
  return <ListRow title="服药学生" value={form.studentName} placeholder="请选择学生" onPress={choose} />;
}

/** `name`: the child of a registration that is being changed. A new one is for the child for whom the page was opened. */
function OwnChild({ name, onImport }: { name: string; onImport?: () => void }) {
  const currentName = userStore((user) => user.studentName);
  return (
    <ListRow
      title={`服药学生 : ${name || currentName}`}
      right={
        onImport && (
          <Pressable hitSlop={12} onPress={onImport}>
            <Text variant="p2" color="accentText">
              导入上次
            </Text>
          </Pressable>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: px(24) },
  foot: { marginTop: px(24), marginHorizontal: px(12) },
});
