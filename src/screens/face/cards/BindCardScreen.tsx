import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/components/navigation/navigate';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { CardRows } from '#/components/school/CardRows';
import { Button, Card, KeyboardScrollView, ListSection, Pressable, Text, TextInput, toast } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { type CardOwner, changeCards, getCardList } from '#/services/requests/terminal';
import { settings } from '#/settings';
import { userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { isTeacher } from '#/utils/build';

/** The attendance cards of a parent's child, or a member of staff's own. */
export function BindCardScreen() {
  const { studentId, userId } = userStore();
  const owner: CardOwner = isTeacher ? { id: userId, userType: 1 } : { id: studentId, userType: 0 };
  const cards = useRequest(getCardList, [owner]);
  useEffect(() => Analytics.track('bindcard_homepage'), []);

  return (
    <Container backgroundColor={themeColors.gray50}>
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <NumberForm owner={owner} bound={cards.data} />
        <View style={styles.cards}>
          <Loaded request={cards} isSmall>
            {(numbers) => (
              <ListSection>
                <CardRows owner={owner} numbers={numbers} />
              </ListSection>
            )}
          </Loaded>
        </View>
      </KeyboardScrollView>
    </Container>
  );
}

/** A field for the number of a new card; `bound` are the cards that are already bound. */
function NumberForm({ owner, bound = [] }: { owner: CardOwner; bound?: readonly string[] }) {
  const [typed, setTyped] = useState('');
  const number = typed.trim();
  useUnsavedChanges(number !== '' && !bound.includes(number), '卡号尚未绑定');

  const binding = useAction(() => changeCards(owner, (cards) => [...new Set([...cards, number])]), {
    success: '绑定成功',
    blocksPage: true,
    next: () => {
      Analytics.track('bindcard_success');
      setTyped('');
    },
  });
  // No comma: the platform returns the numbers of several cards as one text, joined by commas.
  const isNumber = number.length >= 10 && !number.includes(',');
  const submit = () => (isNumber ? void binding.run() : toast.middle('请输入正确的卡号'));

  return (
    <Card style={styles.form}>
      <TextInput boxed value={typed} onChangeText={setTyped} placeholder="请输入卡号" keyboardType="numeric" />
      <Pressable role="link" hitSlop={12} onPress={openHelp} style={styles.help}>
        <Text variant="p2" color="accentText">
          如何绑定考勤卡
        </Text>
      </Pressable>
      <Button size="large" title="确定" loading={binding.isBusy} onPress={submit} />
      <Text variant="p3" color="gray300">
        提示：请输入考勤卡背面的号码，为避免绑错考勤卡，请认真检查卡号。
      </Text>
    </Card>
  );
}

const openHelp = () =>
  navigate('CommonStack', {
    screen: 'WebViewScreen',
    params: { title: '如何绑定考勤卡', link: `${settings.helpUrl}/help/bindCardGuide/` },
  });

const styles = StyleSheet.create({
  page: { paddingBottom: px(24) },
  form: { gap: px(12), margin: px(12), marginBottom: 0 },
  cards: { minHeight: px(120) }, // room for the loading state
  help: { alignSelf: 'flex-end' },
});
