import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { useConfirmButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { CheckMark, Pressable, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { hairlineWidth, px, themeColors } from '#/theme';
import { type ScopeOption, scopeOptions, withResult } from './scopeOptions';

export type ScopeParams = { callback: (scopeType: number, selected: Id[], placeholder: string) => void };

/** Chooses the recipients of a new notice. Each type of recipients keeps its own selection; the current type's is returned. */
export function ScopeScreen({ route }: ScreenProps<'NoticeStack', ScopeParams>) {
  const [options, setOptions] = useState(scopeOptions);
  const [type, setType] = useState(1);

  useConfirmButton('完成', () => {
    const current = options.find((option) => option.type === type);
    if (current) route.params?.callback?.(type, current.selected, current.placeholder);
  });
  const openPicker = ({ type: openedType, picker }: ScopeOption) => {
    const callback = (result: Parameters<typeof withResult>[1]) =>
      setOptions((before) =>
        before.map((option) => (option.type === openedType ? withResult(option, result) : option)),
      );
    if (picker) navigate('CommonStack', { screen: picker, params: { callback } });
  };

  return (
    <Container>
      <View role="radiogroup">
        {options.map((option) => (
          <Option
            key={option.type}
            option={option}
            isCurrent={option.type === type}
            onPress={() => setType(option.type)}
            onChoose={() => openPicker(option)}
          />
        ))}
      </View>
    </Container>
  );
}

type OptionProps = { option: ScopeOption; isCurrent: boolean; onPress: () => void; onChoose: () => void };

function Option({ option, isCurrent, onPress, onChoose }: OptionProps) {
  const { title, actionTitle, placeholder } = option;
  return (
    <View style={styles.option}>
      <Pressable role="radio" aria-checked={isCurrent} onPress={onPress} style={styles.row}>
        <CheckMark isChecked={isCurrent} shape="flat" />
        <Text variant="p0">{title}</Text>
      </Pressable>
      {isCurrent && actionTitle && (
        <View style={styles.choice}>
          <Pressable onPress={onChoose} style={styles.action}>
            <Text variant="p1" color="accentText">
              {actionTitle}
            </Text>
          </Pressable>
          {/* Hundreds of names would push the other options off the screen. */}
          <Text variant="p3" color="gray300" numberOfLines={3}>
            {placeholder}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  option: { marginLeft: px(16), borderBottomWidth: hairlineWidth, borderColor: themeColors.gray100 },
  row: { flexDirection: 'row', alignItems: 'center', gap: px(8), minHeight: px(52) },
  choice: { paddingLeft: px(32), paddingRight: px(16), paddingBottom: px(14) },
  action: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: px(36) },
});
