/*
 * Renders sample rows, cards, swipeable rows and collapsible groups, and prints the label of the
 * last tap near the top. Tappable items share one route: `showPress` makes the handler, the
 * handler stores its label, and the next render shows it. The text input and the switch keep state
 * of their own, so changing them can be told apart from a tap on the row around them.
 */
import { useState } from 'react';
import {
  Avatar,
  Badge,
  Card,
  Collapse,
  Icon,
  ListRow,
  ListSection,
  NoticeBar,
  SwipeRow,
  Switch,
  Text,
  TextInput,
} from '#/kit';
import { settings } from '#/settings';
import { px, themeColors } from '#/theme';
import { GalleryPage } from './GalleryPage';

/**
 * Used by both the plain card and the tappable one, so they differ only in content and tap
 * handling.
 */
const card = { marginTop: px(12), marginHorizontal: px(12) };

/** Rows and cards, and which of them receives a tap. */
export function ListsPage() {
  // Empty until the first tap. A later tap replaces the label, so two taps on the same item look
  // like one.
  const [pressed, setPressed] = useState('');
  const [isOn, setIsOn] = useState(false);
  const [name, setName] = useState('');
  // Title of the open group, or '' when none is open. One string serves both groups, so at most
  // one is open: with 小一班 open, toggling 小二班 stores 小二班 and closes the first, and toggling 小二班
  // again stores ''.
  const [open, setOpen] = useState('小一班');
  // Returns a handler instead of setting state itself. The JSX calls `showPress('班级')` during
  // render, and a direct `setPressed` there would update state while rendering; the inner function
  // delays it until the tap.
  const showPress = (label: string) => () => setPressed(label);
  return (
    <>
      <NoticeBar
        text="本期还有3位学生的在园表现未点评"
        action={{ text: '立即点评', onPress: showPress('立即点评') }}
        close={{ label: '不再提醒', onPress: showPress('不再提醒') }}
      />
      <GalleryPage>
        <Text variant="p3" color="gray400" textAlign="center" marginTop="x3">{`按了：${pressed}`}</Text>
        <ListSection title="表单行">
          <ListRow title="班级" isRequired value="小一班" onPress={showPress('班级')} />
          <ListRow title="请假类型" placeholder="请选择" onPress={showPress('请假类型')} />
          <ListRow
            title="姓名"
            onPress={showPress('姓名')}
            right={<TextInput value={name} onChangeText={setName} placeholder="请输入" textAlign="right" />}
          />
          <ListRow
            title="接收通知"
            onPress={showPress('接收通知')}
            right={<Switch value={isOn} onChange={setIsOn} />}
          />
          <ListRow title="开通时间" value="2024-03-05" />
          <ListRow title="已停用" value="不可修改" isDisabled onPress={showPress('已停用')} />
        </ListSection>
        <ListSection title="人员与审批">
          <ListRow
            title="欧阳陈小雨（名字很长，一行里放不下）"
            note="小一班"
            description="查看时间：2024-03-05 09:30"
            left={<Avatar uri={settings.exampleFace} />}
            onPress={showPress('欧阳陈小雨')}
          />
          <ListRow
            title="这是一个很长很长的审批名称，一行放不下的时候会折到第二行"
            left={<Avatar />}
            value="已停用"
            valueColor={themeColors.dangerColor}
            onPress={showPress('审批')}
          />
          <ListRow
            title="消息"
            left={<Icon name="chat-circle" />}
            right={<Badge value={120} />}
            hasArrow
            onPress={showPress('消息')}
          />
        </ListSection>
        <Card style={card}>
          <Text variant="p2">卡片</Text>
        </Card>
        <Card onPress={showPress('可点的卡片')} style={card}>
          <Text variant="p2">可点的卡片</Text>
        </Card>
        <ListSection title="可侧滑">
          <SwipeRow
            actions={[
              { text: '改名', color: themeColors.warningColor, onPress: showPress('改名') },
              { text: '删除', onPress: showPress('删除') },
            ]}
          >
            <ListRow title="第一学期联系册" onPress={showPress('第一学期')} />
          </SwipeRow>
        </ListSection>
        <ListSection title="可折叠">
          {['小一班', '小二班'].map((each) => (
            <Collapse
              key={each}
              title={each}
              value="2人"
              isOpen={open === each}
              onToggle={() => setOpen(open === each ? '' : each)}
            >
              <ListRow title={`${each}的陈小雨`} left={<Avatar size={32} uri={settings.exampleFace} />} />
              <ListRow title={`${each}的李小明`} left={<Avatar size={32} />} />
            </Collapse>
          ))}
        </ListSection>
      </GalleryPage>
    </>
  );
}
