import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { Button, FormItem, KeyboardScrollView, ListSection, TextArea } from '#/kit';
import { themeColors } from '#/theme';
import { type PageParams, usePageForm } from './usePageForm';

/** 5 for the parents' words, 6 for the teacher's. */
type Params = PageParams & { pageType: number };

/** Edits the album's page with the words of the parents, or of the teacher, to the child. */
export function WordEditScreen({ route, navigation }: ScreenProps<'GrowthArchivesStack', Params>) {
  const isParents = route.params?.pageType === 5;
  useTitle(isParents ? '家长寄语' : '老师寄语');
  const { record, form, change, text, submit, isBusy } = usePageForm(route.params, { message: '' }, ({ message }) =>
    message.trim() ? undefined : '请输入寄语内容',
  );
  const openLibrary = () =>
    navigation.navigate('EvaluateTextScreen', {
      type: isParents ? 2 : 0,
      currentText: form.message,
      update: (message) => change({ message }),
    });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {() => (
          <>
            <KeyboardScrollView>
              <ListSection>
                <FormItem
                  title="寄语内容"
                  value="从评语库选择"
                  valueColor={themeColors.accentText}
                  onPress={openLibrary}
                  isStacked
                >
                  <TextArea {...text('message')} placeholder="请输入寄语内容" maxLength={400} rows={10} counter boxed />
                </FormItem>
              </ListSection>
            </KeyboardScrollView>
            <BottomBar>
              <Button size="large" title="完成" loading={isBusy} onPress={submit} />
            </BottomBar>
          </>
        )}
      </Loaded>
    </Container>
  );
}
