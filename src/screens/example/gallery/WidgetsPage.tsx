import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Button } from '#/components/controls/Button';
import { CirclePercentage } from '#/components/controls/CirclePercentage';
import { DraggableBox, type DraggableBoxHandle } from '#/components/controls/DraggableBox';
import { ListItem } from '#/components/controls/ListItem';
import { ListTools } from '#/components/controls/ListTools';
import { QrCode } from '#/components/controls/QrCode';
import { SearchBarComponent } from '#/components/controls/SearchBar';
import { useSearchText } from '#/components/controls/useSearchText';
import { Description } from '#/components/designedForms/Description';
import type { FormFields } from '#/components/designedForms/formSchema';
import { StartList } from '#/components/designedForms/StartList';
import { Media } from '#/components/media/Media';
import { BarAction } from '#/components/page/BarAction';
import { BottomBar } from '#/components/page/BottomBar';
import { CreateRow } from '#/components/page/CreateRow';
import { Facts } from '#/components/page/Facts';
import { ReviewBar } from '#/components/requests/ReviewBar';
import { useSelection } from '#/components/requests/useSelection';
import { Avatar, ListRow, Button as PlainButton, SearchBar, Text } from '#/kit';
import { settings } from '#/settings';
import { deviceHeight, deviceWidth, px, themeColors } from '#/theme';
import { Example, GalleryPage } from './GalleryPage';

const files = [
  { resourceType: 1, url: `${settings.mediaUrl}/production/photos/kite.jpg`, fileSize: 0 },
  { resourceType: 2, url: `${settings.mediaUrl}/production/films/kite.mp4`, fileSize: 0 },
  { resourceType: 3, url: `${settings.mediaUrl}/production/recordings/10.wav`, fileSize: 0 },
];

const templates = ['采购申请', '固定资产领用申请'].map((name) => ({ id: name, name, iconUrl: settings.examplePhoto }));

const questions: FormFields = {
  what: { title: '采购物品', widget: 'input' },
  files: { title: '报价单', widget: 'attachment' },
};
const answers = { what: '户外平衡车', files: [{}, {}] };

/** Various widgets, each with its name as a title. */
export function WidgetsPage() {
  const box = useRef<DraggableBoxHandle>(null);
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);
  const search = useSearchText();
  return (
    <>
      <GalleryPage>
        <Example name="渐变按钮">
          <Button title="立即开通" smallTitle="（省30元）" onPress={press} />
          <Button title="已售罄" disabled onPress={press} />
          <Button
            title="三种颜色"
            colors={['#31C5FF', '#4E78FF', '#8A4EFF']}
            textStyle={{ color: '#fff' }}
            topRadius={false}
            onPress={press}
          />
          <Text variant="p3" color="gray300">{`按了${presses}次`}</Text>
        </Example>
        <Example name="百分比">
          <View style={styles.row}>
            <CirclePercentage attendRate={66.666} title="已读" onPress={press} />
            <CirclePercentage
              attendRate={100}
              title="已签字"
              gradientColorArr={[themeColors.primary400, themeColors.primary200]}
            />
            <CirclePercentage attendRate={0} title="未读" width={80} height={80} />
          </View>
        </Example>
        <Example name="表单行" flush>
          <ListItem title="发布范围" required value="已选择2个班级" onPress={press} />
          <ListItem title="头像" imageUrl={settings.exampleFace} onPress={press} />
          <ListItem title="开始时间" value="2026年12月1日 08时00分" disabled onPress={press} />
        </Example>
        <Example name="二维码">
          <QrCode text="https://example.com/invite" size={px(120)} />
        </Example>
        <Example name="记录的附件" flush>
          <View style={styles.files}>
            <Media resource={files} />
          </View>
        </Example>
        <Example name="批量审核" flush>
          <Review onDecide={press} />
        </Example>
        <Example name="底部操作栏" flush>
          <BottomBar>
            <BarAction title="编辑" icon={commonImages.editIcon} onPress={press} />
            <BarAction title="复制" icon={commonImages.copyIcon} onPress={press} />
          </BottomBar>
          <BottomBar>
            <PlainButton size="large" type="secondary" title="拒绝" onPress={press} />
            <PlainButton size="large" title="同意" onPress={press} />
          </BottomBar>
        </Example>
        <Example name="新建与模板" flush>
          <CreateRow title="新建审批" onPress={press} />
          <StartList kinds={[{ name: '行政', items: templates }]} empty="暂无模板数据" onPress={press} />
        </Example>
        <Example name="表单摘要">
          <Description form={questions} formData={answers} />
        </Example>
        <Example name="搜索与筛选" flush>
          <ListTools filter="筛选" isFiltered={presses % 2 === 1} onFilter={press}>
            <SearchBar placeholder="按发起人搜索" />
          </ListTools>
        </Example>
        <Example name="边输边搜">
          <SearchBarComponent
            placeholder="按姓名搜索"
            cancelTitle="取消"
            value={search.text}
            onChangeText={search.type}
            onSubmitEditing={search.submit}
          />
          <Text variant="p3" color="gray300">{`列表按“${search.keyword}”搜索`}</Text>
        </Example>
        <Example name="逐行信息">
          <Facts
            facts={[
              ['订单编号：', 'LH202612010001', 'canBeCopied'],
              ['收货地址：', '云溪市青禾区梧桐路18号小橡树幼儿园东门传达室'],
            ]}
          />
        </Example>
        <Example name="浮动客服">
          <PlainButton title="藏到边上" onPress={() => box.current?.hideToNearestBoundary()} />
          <PlainButton type="secondary" title="回来" onPress={() => box.current?.restore()} />
        </Example>
      </GalleryPage>
      <DraggableBox
        ref={box}
        boxStyle={{ left: deviceWidth - 70, top: 420, width: 60, height: 60 }}
        minDist={15}
        maxX={deviceWidth - 70}
        minY={100}
        maxY={deviceHeight - 200}
      >
        <Avatar uri={settings.exampleFace} size={60} label="我的客服" />
      </DraggableBox>
    </>
  );
}

const applicants = ['陈小雨', '李小明'];

function Review({ onDecide }: { onDecide: () => void }) {
  const choice = useSelection(applicants);
  return (
    <>
      {applicants.map((name) => (
        <ListRow key={name} title={name} isChecked={choice.chosen.includes(name)} onPress={() => choice.toggle(name)} />
      ))}
      <ReviewBar choice={choice} onPass={onDecide} onReject={onDecide} />
    </>
  );
}

const styles = StyleSheet.create({
  files: { paddingBottom: px(16) },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-around', gap: px(12) },
});
