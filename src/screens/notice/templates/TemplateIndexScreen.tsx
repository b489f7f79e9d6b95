import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '../../../components/Container';
import type { ScreenProps } from '../../../components/featureStack';
import { Loaded } from '../../../components/Loaded';
import { useRequest } from '../../../components/useRequest';
import { Button, px } from '../../../kit';
import { reportUMeng } from '../../../services/host';
import { CategoryTabs } from '../CategoryTabs';
import { noticeTemplateCategory } from '../requests';
import { TemplateList } from './TemplateList';

/** Where a new notice begins: from a template, blank, or as a link. */
export function TemplateIndexScreen({ navigation }: ScreenProps) {
  const categories = useRequest(['noticeTemplateCategory'], async () => (await noticeTemplateCategory()).data ?? []);
  useEffect(() => reportUMeng('notice_template_homepage'), []);

  const start = (type: 1 | 2, event: string) => () => {
    navigation.navigate('NoticeCreateScreen', { type });
    reportUMeng(event);
  };
  return (
    <Container>
      <Loaded request={categories}>
        {(list) => (
          <>
            <CategoryTabs categories={list}>{(cateId) => <TemplateList id={cateId} />}</CategoryTabs>
            {list.length > 0 && (
              <View style={styles.bar}>
                <Button
                  title="新建空白通知"
                  type="secondary"
                  width={px(120)}
                  onPress={start(1, 'notice_template_blank')}
                />
                <Button
                  title="发布链接通知"
                  type="secondary"
                  width={px(120)}
                  onPress={start(2, 'notice_template_link')}
                />
              </View>
            )}
          </>
        )}
      </Loaded>
    </Container>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', height: px(70) },
});
