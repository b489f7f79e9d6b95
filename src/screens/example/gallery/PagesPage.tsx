/*
 * Sends the user to shared screens and shows what comes back, and below that talks to two embedded
 * web pages. The signature and name screens receive a state setter as a parameter, so their result
 * arrives through that call and redraws this page. `Conversation` exchanges messages in both
 * directions, while `ForeignHtml` only listens to the page it shows.
 */
import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { push } from '#/components/navigation/navigate';
import type { Target } from '#/components/navigation/routes';
import { HostedPage, type HostedPageHandle } from '#/components/page/HostedPage';
import { WebView } from '#/device/webView';
import { Button, Text, TextInput } from '#/kit';
import { webUrl } from '#/services/serviceAddresses';
import { settings } from '#/settings';
import { userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { Example, GalleryPage } from './GalleryPage';

const film = `${settings.mediaUrl}/production/films/kite.mp4`;

/** Opens the shared screens for signatures, texts, videos and web pages, and exchanges messages with an embedded web page. */
export function PagesPage() {
  // Empty until a signature comes back. The image is left out until then, and afterwards uses this
  // string as its `uri`.
  const [signature, setSignature] = useState('');
  // Passed to the editor as its starting value, with `setName` as the callback, so a second edit
  // starts from the last result.
  const [name, setName] = useState('小明');
  const [link, setLink] = useState('');
  // Fixes the stack's name, so callers give only a screen and its parameters.
  const open = (target: Target<'CommonStack'>) => push('CommonStack', target);
  const { instId, userId, studentId } = userStore();
  // `webUrl` is a template tag: it receives the fixed pieces and the three ids separately, not one
  // finished string. Calling it as a plain function on a built string would lose that separation.
  const mall = webUrl`/point/redirect?instId=${instId}&userId=${userId}&studentId=${studentId}`;

  return (
    <GalleryPage>
      <Example name="签名">
        {signature !== '' && (
          <Image source={{ uri: signature }} aria-label="我的签名" resizeMode="contain" style={styles.signature} />
        )}
        <Button
          title="去签名"
          onPress={() => open({ screen: 'SignatureScreen', params: { title: '家长签名', update: setSignature } })}
        />
      </Example>
      <Example name="文字">
        <Text color="black">{`姓名：${name}`}</Text>
        <Button
          title="修改姓名"
          onPress={() =>
            open({ screen: 'TextEditScreen', params: { title: '修改姓名', value: name, callback: setName } })
          }
        />
      </Example>
      <Example name="视频">
        <Button
          title="播放视频"
          onPress={() => open({ screen: 'VideoPlayerScreen', params: { title: '视频预览', url: film } })}
        />
      </Example>
      <Example name="网页">
        <Button
          title="积分商城"
          onPress={() =>
            open({ screen: 'WebViewScreen', params: { title: '积分商城', taskId: 'see_mall', link: mall } })
          }
        />
        <TextInput value={link} onChangeText={setLink} placeholder="网页地址" boxed />
        <Button title="打开网页" onPress={() => open({ screen: 'WebViewScreen', params: { title: '网页', link } })} />
      </Example>
      <Example name="与网页对话">
        <Conversation />
      </Example>
      <Example name="外来的HTML">
        <ForeignHtml />
      </Example>
    </GalleryPage>
  );
}

/**
 * Logs what the page sends under two prefixes, 记录 for `onMessage` and 文字 for `onText`. The two
 * buttons post an object and a plain string, so both kinds can be tried.
 */
function Conversation() {
  // Null until the hosted page has mounted; the optional chaining in the buttons makes a press
  // before that do nothing.
  const page = useRef<HostedPageHandle>(null);
  const [messages, setMessages] = useState<string[]>([]);
  // Appends to the latest list, not to the one this render saw, so two messages that arrive before
  // a redraw are both kept.
  const add = (text: string) => setMessages((before) => [...before, text]);
  return (
    <>
      <View style={styles.frame}>
        <HostedPage
          ref={page}
          link={webUrl`/example/echo`}
          onMessage={(message) => add(`记录${JSON.stringify(message)}`)}
          onText={(text) => add(`文字${text}`)}
        />
      </View>
      <Text color="black">{`收到：${messages.join('、')}`}</Text>
      <Button title="发送记录" onPress={() => page.current?.post({ title: '你好' })} />
      <Button title="发送文字" onPress={() => page.current?.post('你好')} />
    </>
  );
}

/** Only `script` may run, no script inside the HTML. */
function ForeignHtml() {
  // One growing string: heights 120 and then 300 turn '' into ' 120' and then ' 120 300'.
  const [messages, setMessages] = useState('');
  return (
    <>
      <View style={styles.frame}>
        <WebView source={{ html, script }} onMessage={(text) => setMessages((before) => `${before} ${text}`)} />
      </View>
      <Text color="black">{`网页高度：${messages}`}</Text>
    </>
  );
}

/**
 * The script tag and the image's `onerror` would both post the same words. Were either to run,
 * those words would appear among the heights, which makes it visible on the page.
 */
const html = `<h3>每周一书</h3><p>读书使人快乐。</p><a href="https://example.com/">更多</a>
<script>ReactNativeWebView.postMessage('外来脚本')</script><img src="x:" onerror="ReactNativeWebView.postMessage('外来脚本')">`;
/**
 * A ResizeObserver reports once when observing starts and again whenever the body's size changes,
 * so pictures or fonts that load late are covered. The height goes through `String` because
 * `postMessage` of the web view takes a string.
 */
const script = `new ResizeObserver(() => ReactNativeWebView.postMessage(String(document.body.scrollHeight)))
  .observe(document.body)`;

const styles = StyleSheet.create({
  signature: { height: 120, backgroundColor: '#F7F9FF' },
  frame: { height: 160, borderWidth: 1, borderColor: themeColors.gray100 },
});
