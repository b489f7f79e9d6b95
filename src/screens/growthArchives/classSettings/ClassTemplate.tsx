/*
 * Connects the form of one graduation page with the hosted editor that shows it. The form holds
 * the switch and the content; both go to the editor as `data`, and the editor's changes come back
 * through `onContent`. The form belongs to the caller, so edits don't depend on this component's
 * own state. Only the photo wall also needs the class's faces.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HostedPageHandle } from '#/components/page/HostedPage';
import { Loaded } from '#/components/requests/Loaded';
import { isSame } from '#/components/requests/mergeChanges';
import { useRequest } from '#/components/requests/useRequest';
import { confirm, ListRow, ListSection, Switch } from '#/kit';
import { getStudentFaceListByClass } from '#/screens/growthArchives/requests/faces';
import { TemplateEditor } from '#/screens/growthArchives/template/TemplateEditor';
import { type Id, webUrl } from '#/services/serviceAddresses';
import type { useClassPageForm } from './useClassPageForm';

type Props = { form: ReturnType<typeof useClassPageForm>; classId: Id };

/** Turns one page of the graduation season on or off, and edits it. */
export function ClassTemplate({ form, classId }: Props) {
  const { page, record, change, submit, isBusy } = form;
  const hostedPage = useRef<HostedPageHandle>(null);
  const isWall = page.name === 'photoWall';
  // Hooks must run on every render, so `when` limits the request to the photo wall.
  const faces = useRequest(getStudentFaceListByClass, [{ classId }], { when: isWall });

  const { title, type, template } = page;
  const { isOn, content } = form.form;
  const renderEditor = (extendData?: object[]) => {
    // The form's boolean becomes the number that the platform uses, 1 for on and 0 for off.
    const data = { title, type, status: isOn ? 1 : 0, template, data: content, extendData };
    const reset = async () => {
      const isBlank = Object.keys(content).length === 0;
      // Blank content is reset without a question, as nothing can be lost. The form isn't touched
      // here: it changes when the editor reports its new content.
      if (isBlank || (await confirm(resetQuestion))) hostedPage.current?.post({ ...data, data: {} });
    };
    // Content equal to the form's is dropped in `onContent`, so a mere echo from the editor
    // doesn't count as a change. While the switch is off, `checkElement` answers with the reason
    // why elements can't be edited.
    return (
      <TemplateEditor
        page={hostedPage}
        link={webUrl`/album/pageEdit`}
        data={data}
        loadedAt={record.answeredAt}
        checkElement={() => (isOn ? undefined : '开启开关才可以修改数据')}
        onContent={(changed) => isSame(changed, content) || change({ content: changed })}
        onSubmit={submit}
        isBusy={isBusy}
        action={{ title: '重置', onPress: reset }}
      >
        <View style={styles.switch}>
          <ListSection>
            <ListRow
              title="是否开启"
              description="（修改后点击确定按钮才生效）"
              right={<Switch value={isOn} onChange={(next) => change({ isOn: next })} />}
            />
          </ListSection>
        </View>
      </TemplateEditor>
    );
  };
  // The photo wall waits for two requests, one inside the other, and passes on only children with
  // `hasFace` 1. The other pages render as soon as their record is there.
  return (
    <Loaded request={record}>
      {() =>
        isWall ? (
          <Loaded request={faces}>{(all) => renderEditor(all.filter(({ hasFace }) => hasFace === 1))}</Loaded>
        ) : (
          renderEditor()
        )
      }
    </Loaded>
  );
}

const resetQuestion = { title: '提示', content: '页面上的内容都会清空，确定重置吗？' };

const styles = StyleSheet.create({ switch: { alignSelf: 'stretch' } });
