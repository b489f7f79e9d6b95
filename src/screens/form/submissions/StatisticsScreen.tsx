import { StyleSheet, View } from 'react-native';
import { FormIcon } from '#/components/designedForms/FormIcon';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTabPress } from '#/components/navigation/useTabPress';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Arrow, Card, Text } from '#/kit';
import { type CustomForm, getForm } from '#/screens/form/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { px, themeColors } from '#/theme';

/** How often each form was submitted. */
export function StatisticsScreen({ navigation }: ScreenProps<'FormStack'>) {
  const forms = useRequest(getForm, [{ isSubmit: 1 }]);
  useTabPress(() => Analytics.track('ledger_statistics'));
  return (
    <Container inTab backgroundColor={themeColors.primaryBackground}>
      <PagedList
        request={forms}
        keyExtractor={({ instanceId }) => String(instanceId)}
        renderItem={({ item }) => (
          <CountCard
            form={item}
            onPress={() => navigation.navigate('SubmitRecordScreen', { instanceId: item.instanceId })}
          />
        )}
        contentContainerStyle={{ flexGrow: 1, padding: px(16) }}
      />
    </Container>
  );
}

function CountCard({ form, onPress }: { form: CustomForm; onPress: () => void }) {
  return (
    <Card onPress={onPress} style={styles.card}>
      <FormIcon uri={form.iconUrl} size={32} />
      <View style={styles.texts}>
        <Text variant="h3" numberOfLines={1}>
          {form.instanceName}
        </Text>
        <Text variant="p3" color="gray300" textAlign="right">
          已提交： {form.submitNum || 0}
        </Text>
      </View>
      <Arrow />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: px(12), marginBottom: px(12) },
  texts: { flex: 1, gap: px(4) },
});
