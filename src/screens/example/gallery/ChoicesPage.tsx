import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelection } from '#/components/requests/useSelection';
import {
  CheckList,
  CheckMark,
  Chip,
  Chips,
  ListRow,
  ListSection,
  Pressable,
  RadioList,
  Segments,
  Stepper,
  Switch,
  Text,
  toast,
} from '#/kit';
import { px } from '#/theme';
import { Example, GalleryPage } from './GalleryPage';

/** Controls that choose something with a tap. */
export function ChoicesPage() {
  return (
    <GalleryPage>
      <Switches />
      <Marks />
      <Lists />
      <Pills />
    </GalleryPage>
  );
}

function Switches() {
  const [isOn, setIsOn] = useState(true);
  return (
    <ListSection title="开关">
      <ListRow title="签到提醒" right={<Switch value={isOn} onChange={setIsOn} />} />
      <ListRow
        title="量化食谱"
        note="保存失败，保持原样"
        right={<Switch value={false} onChange={() => toast.middle('保存失败')} />}
      />
      <ListRow
        title="家长签名"
        note="已锁定"
        onPress={() => toast.middle('打开家长签名')}
        right={<Switch value={isOn} disabled />}
      />
    </ListSection>
  );
}

const notices = ['春游通知', '防疫须知', '放假安排'];

function Marks() {
  const { chosen, isAll, toggle, toggleAll } = useSelection(notices);
  return (
    <ListSection title="勾选">
      {notices.map((notice) => (
        <ListRow
          key={notice}
          title={notice}
          right={<CheckMark isChecked={chosen.includes(notice)} aria-label={notice} onPress={() => toggle(notice)} />}
          onPress={() => toast.middle(`打开${notice}`)}
        />
      ))}
      <View style={styles.bar}>
        <CheckMark label="全选" isChecked={isAll} onPress={toggleAll} />
        <Text variant="p2">{`已选${chosen.length}条`}</Text>
      </View>
    </ListSection>
  );
}

const reasons = ['药品信息不全', '缺少处方', '其他'].map((label, index) => ({ label, value: index + 1 }));
const hobbies = ['钓鱼', '看书', '跑步'].map((label) => ({ label, value: label }));

function Lists() {
  const [reason, setReason] = useState<number>();
  const [liked, setLiked] = useState<string[]>([]);
  const [age, setAge] = useState<number>();
  return (
    <>
      <Block title="拒绝原因" state={`原因编号：${reason ?? '无'}`}>
        <RadioList options={reasons} value={reason} onChange={setReason} aria-label="拒绝原因" />
      </Block>
      <Block title="爱好" state={`爱好：${liked.join('、')}`}>
        <CheckList options={hobbies} value={liked} onChange={setLiked} isInline aria-label="爱好" />
      </Block>
      <ListSection title="步进器">
        <ListRow title="年龄" right={<Stepper value={age} onChange={setAge} max={120} />} />
      </ListSection>
    </>
  );
}

const kinds = ['病假', '事假', '年假'];

function Pills() {
  const [kind, setKind] = useState<string>();
  const [period, setPeriod] = useState('日');
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Block title="短选项" state={`请假类型：${kind ?? '未选'}，统计：按${period}`}>
        <Chips>
          {kinds.map((each) => (
            <Chip
              key={each}
              text={each}
              isChosen={each === kind}
              onPress={() => setKind(each === kind ? undefined : each)}
            />
          ))}
        </Chips>
        <Segments
          options={['日', '月'].map((word) => ({ label: word, value: word }))}
          value={period}
          onChange={setPeriod}
          style={{ width: px(120) }}
        />
      </Block>
      <Block title="卡片上的开关" state={isOpen ? '卡片已打开' : '卡片未打开'}>
        <View style={styles.card}>
          <Pressable aria-label="卡片" onPress={() => setIsOpen(true)} style={styles.words}>
            <Text variant="p1">点卡片打开，点开关不打开</Text>
          </Pressable>
          <Switch value={false} disabled aria-label="卡片开关" />
        </View>
      </Block>
    </>
  );
}

function Block({ title, state, children }: { title: string; state: string; children: ReactNode }) {
  return (
    <Example name={title}>
      {children}
      <Text variant="p3" color="gray300">
        {state}
      </Text>
    </Example>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between', padding: px(16) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: px(16),
    borderRadius: px(8),
    backgroundColor: '#F7F9FF',
  },
  words: { flex: 1, padding: px(16) },
});
