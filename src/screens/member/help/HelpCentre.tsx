import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { memberImages } from '#/assets/images/member';
import { call } from '#/components/controls/call';
import { push } from '#/components/navigation/navigate';
import type { Navigation } from '#/components/navigation/routes';
import { red } from '#/components/offers/colors';
import { actionSheet, FoldArrow, Pressable, Text } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { settings } from '#/settings';
import { hairlineWidth, px, themeColors } from '#/theme';
import { questions } from './questions';

/** `sourceType`: 1 on the purchase page, 2 in the member centre. */
export function HelpCentre({ sourceType }: { sourceType: number }) {
  const [open, setOpen] = useState<string>();
  const toggle = (question: string, shortQuestion: string) => {
    Analytics.track('vip_helpcenter_QA_click', { helpcenter_QA: shortQuestion });
    setOpen(open === question ? undefined : question);
  };
  return (
    <>
      <Shortcuts sourceType={sourceType} />
      <View>
        {questions.map(({ question, shortQuestion, answer }) => (
          <View key={question} style={styles.question}>
            <Pressable
              aria-expanded={open === question}
              onPress={() => toggle(question, shortQuestion)}
              style={styles.row}
            >
              <Image source={memberImages.questionCircleIcon} style={styles.mark} />
              <Text variant="p1" style={styles.text}>
                {question}
              </Text>
              <FoldArrow isOpen={open === question} />
            </Pressable>
            {open === question && (
              <View style={styles.answer}>
                {answer.map(({ head, parts }) => (
                  <Text key={parts[0]} variant="p2" color="gray400" style={styles.paragraph}>
                    {head && <Text fontWeight="bold">{head}</Text>}
                    {parts.map((part, place) => (
                      <Text key={part} style={place % 2 === 1 && styles.marked}>
                        {part}
                      </Text>
                    ))}
                  </Text>
                ))}
              </View>
            )}
          </View>
        ))}
      </View>
    </>
  );
}

function Shortcuts({ sourceType }: { sourceType: number }) {
  const navigation = useNavigation<Navigation<'MemberStack'>>();
  const isCentre = sourceType !== 1;
  const shortcuts = [
    {
      name: isCentre ? '专属客服' : '联系客服',
      icon: memberImages.headsetIcon,
      open: isCentre ? openServiceCode : offerCall,
    },
    {
      name: '查看购买记录',
      icon: memberImages.receiptIcon,
      // Its second tab has the paid orders.
      open: () => push('TavrelStack', { screen: 'ParentOrderListScreen', params: { index: 1 } }),
    },
    {
      name: '管理自动续费',
      icon: memberImages.arrowsClockwiseIcon,
      open: () => navigation.push('AutoRenewalScreen'),
    },
  ];
  return (
    <View style={styles.shortcuts}>
      {shortcuts.map(({ name, icon, open }) => (
        <Pressable
          key={name}
          onPress={() => {
            Analytics.track('vip_helpcenter_btn_click', { helpcenter_btn: name });
            open();
          }}
          style={styles.shortcut}
        >
          <Image source={icon} style={styles.icon} />
          <Text fontSize={12} numberOfLines={1}>
            {name}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const openServiceCode = () =>
  push('CommonStack', {
    screen: 'WebViewScreen',
    params: {
      title: '客服中心',
      link: `${settings.mediaUrl}/production/app/member/qiweiQrCode.jpeg`,
      isWithoutLogin: true,
    },
  });

const offerCall = () =>
  actionSheet({
    entries: [{ text: `呼叫${settings.servicePhone}`, onPress: () => call(settings.servicePhone) }],
  });

const styles = StyleSheet.create({
  shortcuts: { flexDirection: 'row', justifyContent: 'space-between' },
  shortcut: { alignItems: 'center', gap: px(6), width: '30%', paddingVertical: px(10) },
  icon: { width: 24, height: 24 },
  question: { borderBottomWidth: hairlineWidth, borderColor: themeColors.gray100 },
  row: { flexDirection: 'row', alignItems: 'center', gap: px(8), minHeight: px(48) },
  mark: { width: px(16), height: px(16) },
  text: { flex: 1 },
  paragraph: { lineHeight: 20 },
  marked: { color: red },
  answer: {
    gap: px(8),
    marginBottom: px(12),
    padding: px(12),
    borderRadius: px(8),
    backgroundColor: themeColors.gray50,
  },
});
