import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ListRow, ListSection, SearchBar, Slider, Text, TextArea, TextInput, toast } from '#/kit';
import { px } from '#/theme';
import { EditableNote } from './EditableNote';
import { Example, GalleryPage } from './GalleryPage';

/** All text inputs, and the slider. */
export function InputsPage() {
  return (
    <GalleryPage>
      <Lines />
      <Areas />
      <Example name="在原处修改" flush>
        <EditableNote />
      </Example>
      <Searches />
      <Playback />
    </GalleryPage>
  );
}

function Lines() {
  const [name, setName] = useState('');
  const [phone, setPhone] = useState('13800000000');
  const [isLocked, setIsLocked] = useState(true);
  const [grams, setGrams] = useState(1);

  // Keeps the last valid amount while the text in the field isn't valid.
  const changeGrams = (text: string) => {
    if (/^\d+(\.\d)?$/.test(text)) setGrams(Number(text));
  };
  return (
    <ListSection title="单行输入">
      <ListRow
        title="班级名称"
        isRequired
        right={
          <TextInput
            value={name}
            onChangeText={setName}
            placeholder="请输入班级名称"
            maxLength={10}
            counter
            autoFocus
            textAlign="right"
          />
        }
      />
      <ListRow
        title="手机号"
        onPress={() => toast.middle(`拨打${phone}`)}
        right={
          <TextInput
            value={phone}
            onChangeText={setPhone}
            placeholder="请输入手机号"
            keyboardType="phone-pad"
            maxLength={11}
            editable={!isLocked}
            textAlign="right"
          />
        }
      />
      <ListRow
        title="食材用量"
        note={`${grams}克`}
        right={
          <TextInput
            defaultValue=""
            onChangeText={changeGrams}
            placeholder="0"
            keyboardType="decimal-pad"
            maxLength={6}
            textAlign="right"
          />
        }
      />
      <View style={styles.rest}>
        <Button
          type="secondary"
          title={isLocked ? '允许修改手机号' : '锁定手机号'}
          onPress={() => setIsLocked(!isLocked)}
        />
      </View>
    </ListSection>
  );
}

function Areas() {
  const [remark, setRemark] = useState('');
  const [comment, setComment] = useState('');
  return (
    <Example name="多行输入">
      <TextArea
        value={remark}
        onChangeText={setRemark}
        placeholder="请输入请假原因"
        maxLength={20}
        counter
        boxed
        aria-label="请假原因"
      />
      <TextArea value={comment} onChangeText={setComment} placeholder="请输入评语" maxLength={10} rows={2} counter />
      <Button type="secondary" title="使用评语模板" onPress={() => setComment('宝贝本周按时入园，午睡安稳。')} />
    </Example>
  );
}

function Searches() {
  const [searched, setSearched] = useState<string>();
  const [dish, setDish] = useState('');
  return (
    <Example name="搜索">
      <SearchBar placeholder="请输入要搜索人员" onSearch={setSearched} />
      <SearchBar placeholder="搜索菜品" searchButton value={dish} onChangeText={setDish} onSearch={setSearched} />
      <SearchBar placeholder="搜索公告" editable={false} onPress={() => setSearched('公告搜索页')} />
      {searched !== undefined && <Text variant="p2">{`搜索了：“${searched}”`}</Text>}
    </Example>
  );
}

function Playback() {
  const [seconds, setSeconds] = useState(30);
  const [length, setLength] = useState(120);
  return (
    <Example name="滑动条">
      <Slider value={seconds} max={length} onSlidingComplete={setSeconds} aria-label="播放进度" />
      <Text variant="p2">{`${Math.round(seconds)}秒 / ${length}秒`}</Text>
      <Button type="secondary" title="换一首更长的" onPress={() => setLength(240)} />
    </Example>
  );
}

const styles = StyleSheet.create({
  rest: { gap: px(12), padding: px(16) },
});
