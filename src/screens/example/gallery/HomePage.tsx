import { useState } from 'react';
import { featureTabs } from '#/components/navigation/featureTabs';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import { Container } from '#/components/page/Container';
import { Badge, Button, Icon, type IconName, Text, TextInput } from '#/kit';
import { px, themeColors } from '#/theme';
import { isTeacher } from '#/utils/build';

/** The home of a feature: tabs at the bottom, each with a header of its own. */
export const HomePage = featureTabs({
  first: 'ApplyTab',
  tabs: {
    MineTab: { label: '我的', title: '我的申请', icon: icon('calendar-blank'), screen: () => MineTab },
    ApplyTab: { label: '申请', icon: icon('pencil-simple', true), screen: () => ApplyTab },
    ManageTab: { label: '管理', icon: icon('check-circle'), screen: () => MineTab, isShown: () => isTeacher },
  },
});

function icon(name: IconName, isNew = false) {
  return ({ isFocused, size }: { isFocused: boolean; size: number }) => (
    <Badge value={isNew}>
      <Icon name={name} size={size} color={isFocused ? themeColors.primaryColor : themeColors.gray400} />
    </Badge>
  );
}

function MineTab({ navigation }: ScreenProps<'ExampleStack'>) {
  const [returns, setReturns] = useState(0);
  useOnReturn(() => setReturns(returns + 1));
  return (
    <Container inTab>
      <Text variant="p1" style={{ margin: px(16) }}>{`回来了${returns}次`}</Text>
      <Button title="下一页" onPress={() => navigation.push('ListsPage')} />
    </Container>
  );
}

function ApplyTab() {
  const [text, setText] = useState('');
  useHeaderButton('提交', () => setText('已提交'));
  return (
    <Container inTab>
      <TextInput boxed value={text} onChangeText={setText} placeholder="申请理由" style={{ margin: px(16) }} />
    </Container>
  );
}
