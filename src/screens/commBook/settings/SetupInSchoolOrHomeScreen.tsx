/*
 * Lets the user pick the template for a grade and edit its items. A first request tells which
 * template the grade uses; the segments start there, and `ItemEditor` then loads the items of the
 * template shown. Picking a segment saves nothing: it only changes local state, and the editor's
 * save makes the choice last.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Segments, Text } from '#/kit';
import { AT_HOME, IN_SCHOOL } from '#/screens/commBook/kinds';
import { getGradeSetting } from '#/screens/commBook/requests/items';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { ItemEditor } from './ItemEditor';

/**
 * The values start at 1: 小班 is 1, 中班 is 2 and 大班 is 3.
 */
const templates = ['小班', '中班', '大班'].map((name, index) => ({ label: `${name}模版`, value: index + 1 }));

/** What a grade is rated on, in the kindergarten or at home: items of a template, and the school's own. */
export function SetupInSchoolOrHomeScreen({
  route,
}: ScreenProps<'CommBookStack', { grade_id: Id; behaveType: number }>) {
  const { grade_id: gradeId = 0, behaveType = IN_SCHOOL } = route.params ?? {};
  const setting = useRequest(getGradeSetting, [{ gradeId, gradeType: 0, behaveType }], { hold: 'page' });
  const [chosen, choose] = useState<number>();
  useTitle(behaveType === AT_HOME ? '在家表现设置' : undefined);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={setting}>
        {({ template }) => {
          // Until the user picks a segment, `chosen` is undefined and the grade's own template is
          // shown. The value is also the editor's `key`, so switching from 1 to 2 mounts a new
          // editor without the changes made in 1.
          const shownTemplate = chosen ?? template;
          return (
            <>
              <View style={styles.head}>
                <Text variant="p2">适用标准</Text>
                <Segments options={templates} value={shownTemplate} onChange={choose} style={styles.templates} />
              </View>
              <ItemEditor
                key={shownTemplate}
                gradeId={gradeId}
                behaveType={behaveType}
                template={shownTemplate}
                isNew={shownTemplate !== template}
              />
            </>
          );
        }}
      </Loaded>
    </Container>
  );
}

const styles = StyleSheet.create({
  head: { gap: px(10), padding: px(16), backgroundColor: '#fff' },
  templates: { alignSelf: 'stretch' },
});
