import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Button as GradientButton } from '#/components/controls/Button';
import { ImagePreview } from '#/components/media/ImagePreview';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Title } from '#/components/page/Title';
import {
  Avatar,
  actionSheet,
  alert,
  Badge,
  Button,
  confirm,
  Empty,
  ErrorBlock,
  notification,
  Picture,
  Pressable,
  prompt,
  ScrollView,
  Text,
  toast,
} from '#/kit';
import { nativeDriver } from '#/kit/nativeDriver';
import { settings } from '#/settings';
import { themeColors } from '#/theme';

const { examplePhoto, exampleFace } = settings;

/** An overview of the controls. */
export function ExampleScreen({ navigation }: ScreenProps<'ExampleStack'>) {
  const openForm = () => navigation.navigate('LongForm');
  return (
    <Container backgroundColor={themeColors.gray50}>
      <ScrollView contentContainerStyle={styles.page}>
        <GrowingBox />
        <Picture uri={examplePhoto} height={161} radius={12} style={styles.middle}>
          <View style={styles.box}>
            <Pressable onPress={openForm} hitSlop={12}>
              <Text variant="h2">444444</Text>
            </Pressable>
          </View>
        </Picture>
        <GradientButton disabled title="渐变按钮" />
        <Section name="头像">
          <Avatar uri={exampleFace} />
        </Section>
        <Section name="徽标">
          {[4, 'new'].map((value) => (
            <Badge key={value} value={value}>
              <View style={{ width: 52, height: 52, borderRadius: 8, backgroundColor: themeColors.primary400 }} />
            </Badge>
          ))}
        </Section>
        <Section name="空状态">
          <Empty />
        </Section>
        <Section name="Error">
          <ErrorBlock text="Error" onRetry={() => {}} />
        </Section>
        <Section name="图片">
          <Pressable aria-label="预览图片" onPress={() => ImagePreview.show({ images: [{ url: examplePhoto }] })}>
            <Picture uri={examplePhoto} width={100} height={100} radius={8} />
          </Pressable>
        </Section>
        <View style={styles.buttons}>
          <Button title="消息提示" onPress={() => notification.info('你收到一条消息')} />
          <Button title="Toast" onPress={() => toast.middle('Toast提示内容')} />
          <Button title="Toast Loading" onPress={showLoading} />
          <Button title="alert" onPress={() => alert({ title: '我是弹窗', content: '我是内容' })} />
          <Button title="confirm" onPress={askToLeave} />
          <Button
            title="带输入框的弹窗"
            onPress={() => prompt({ title: '我是弹窗', content: '我是内容', placeholder: '请输入' })}
          />
          <Button title="底部选择框" onPress={offerActions} />
          <Button title="表单" onPress={openForm} />
        </View>
      </ScrollView>
    </Container>
  );
}

function showLoading() {
  toast.loading();
  setTimeout(toast.endLoading, 2000);
}

function askToLeave() {
  const icon = <Picture uri={exampleFace} width={55} height={55} />;
  void confirm({ icon, title: '退出登录', content: '确定要退出登录吗？' });
}

function offerActions() {
  const entries = ['操作1', '操作2', '操作3', '操作4'].map((text) => ({ text, isDanger: text === '操作4' }));
  actionSheet({ entries });
}

function Section({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Title name={name} />
      <View style={styles.content}>{children}</View>
    </View>
  );
}

/** Fades and grows in when the screen opens. */
function GrowingBox() {
  const [growth] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const motion = Animated.timing(growth, {
      toValue: 1,
      duration: 350,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver,
    });
    motion.start();
    return () => motion.stop();
  }, [growth]);
  const scale = growth.interpolate({ inputRange: [0, 1], outputRange: [0.5, 1] });
  return (
    <Animated.View style={[styles.box, { opacity: growth, transform: [{ scale }] }]}>
      <Text variant="p1">动画效果</Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 12 },
  box: { alignItems: 'center', padding: 20, borderRadius: 12, backgroundColor: '#fff' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  section: { borderRadius: 12, backgroundColor: '#fff' },
  content: { flexDirection: 'row', flexWrap: 'wrap', gap: 24, padding: 16, paddingTop: 8 },
  buttons: { gap: 12, paddingVertical: 12 },
});
