import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { UpLoadImgHW } from '#/components/media/upload/UpLoadImgHW';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { Container } from '#/components/page/Container';
import { Button, FormItem, KeyboardScrollView, ListSection, TextArea } from '#/kit';
import { px, themeColors } from '#/theme';
import { Approver } from './Approver';
import type { ApplicationFields } from './applicationFields';

type Props = {
  form: ApplicationFields;
  change: (edit: Partial<ApplicationFields>) => void;
  problems: { reason?: string; applyPeople?: string };
  submit: () => void;
  isBusy: boolean;
  /** "请假事由" or "补卡理由". */
  reasonTitle: string;
  isReasonRequired?: boolean;
  /** The application needs no approver. */
  withoutApprover?: boolean;
  /** The rows that only this kind of application has. */
  children: ReactNode;
};

/** The form for a leave or a fill-card. */
export function ApplicationForm({ form, change, problems, submit, isBusy, reasonTitle, ...props }: Props) {
  const [isUploading, setIsUploading] = useState(false);
  useUnsavedChanges(isUploading, '图片正在上传');
  return (
    <Container backgroundColor={themeColors.gray50}>
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <ListSection>{props.children}</ListSection>
        <ListSection>
          <FormItem title={reasonTitle} isRequired={props.isReasonRequired} isStacked problem={problems.reason}>
            <TextArea
              value={form.reason}
              onChangeText={(reason) => change({ reason })}
              placeholder={`请输入${reasonTitle}`}
              maxLength={100}
              counter
              boxed
            />
          </FormItem>
          <FormItem title="图片" isStacked>
            <UpLoadImgHW
              module="attendance"
              maxCount={1}
              pickerOptions={{ maxSelectedAssets: 1 }}
              imageArr={form.images}
              changeHandle={(images) => change({ images })}
              delImg={() => change({ images: [] })}
              onUploading={setIsUploading}
            />
          </FormItem>
          {!props.withoutApprover && (
            <Approver
              applyPeople={form.applyPeople}
              changeHandle={(applyPeople) => change({ applyPeople })}
              problem={problems.applyPeople}
            />
          )}
        </ListSection>
        <View style={styles.foot}>
          <Button size="large" title={isBusy ? '加载中...' : '提交'} loading={isBusy || isUploading} onPress={submit} />
        </View>
      </KeyboardScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: px(24) },
  foot: { marginTop: px(24), marginHorizontal: px(12) },
});
