import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Card, Empty, ScrollView, Text } from '#/kit';
import { groupByCategory } from '#/screens/form/groupByCategory';
import { getPendingSubmitList, type PendingForm } from '#/screens/form/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { px, themeColors } from '#/theme';
import { FormTile } from './FormTile';

/** The forms that the user may fill in. */
export function PendingSubmitScreen({ navigation }: ScreenProps<'FormStack'>) {
  const forms = useRequest(getPendingSubmitList, []);
  useEffect(() => Analytics.track('ledger_open'), []);

  const fillIn = ({ instanceId }: PendingForm) => {
    Analytics.track('ledger_submit_click');
    navigation.navigate('SubmitScreen', { instanceId });
  };
  return (
    <Container inTab backgroundColor={themeColors.primaryBackground}>
      <Loaded request={forms}>
        {(list) =>
          list.length === 0 ? (
            <Empty emptyText="学校还未创建台账 " />
          ) : (
            <ScrollView contentContainerStyle={styles.page}>
              {groupByCategory(list).map(({ id, name, items }) => (
                <View key={id} style={styles.section}>
                  <Text role="heading" variant="h2">
                    {name}
                  </Text>
                  <Card style={styles.card}>
                    {items.map((form) => (
                      <FormTile key={form.instanceId} form={form} onPress={() => fillIn(form)} />
                    ))}
                  </Card>
                </View>
              ))}
            </ScrollView>
          )
        }
      </Loaded>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { padding: px(16), gap: px(16) },
  section: { gap: px(8) },
  card: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: px(12), padding: px(12) },
});
