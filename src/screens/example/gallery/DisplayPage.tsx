import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { iconPaths } from '#/assets/images/icons';
import {
  Avatar,
  BackgroundPicture,
  Badge,
  Carousel,
  type CarouselHandle,
  Chip,
  Chips,
  Grid,
  GridEntry,
  Icon,
  type IconName,
  ListSection,
  Picture,
  ProgressRing,
  Steps,
  Tag,
  Text,
} from '#/kit';
import { settings } from '#/settings';
import { px, themeColors } from '#/theme';
import { Example, GalleryPage } from './GalleryPage';

/** Controls that only show something. */
export function DisplayPage() {
  return (
    <GalleryPage>
      <Example name="标签与角标">
        <View style={styles.row}>
          <Tag text="置顶" />
          <Tag text="已通过" kind="success" />
          <Tag text="审批中" kind="warning" />
          <Tag text="已拒绝" kind="danger" />
          <Tag text="已撤回" kind="grey" />
          <Tag text="病假" color="#17C5A7" />
        </View>
        <View style={styles.row}>
          {(['primary', 'warning', 'danger', 'grey'] as const).map((kind) => (
            <View key={kind} style={styles.card}>
              <Tag text={cornerTexts[kind]} kind={kind} corner={kind === 'grey' ? 'right' : 'left'} />
              <Text variant="p3">春季运动会</Text>
            </View>
          ))}
        </View>
      </Example>
      <Example name="徽标">
        <View style={[styles.row, { gap: px(20) }]}>
          {[5, 120, 'new', true].map((value) => (
            <Badge key={String(value)} value={value}>
              <Avatar uri={settings.exampleFace} />
            </Badge>
          ))}
          <Badge value={0}>
            <Avatar uri="/missing-face.png" label="没有头像" />
          </Badge>
        </View>
      </Example>
      <Example name="选择">
        <Reasons />
      </Example>
      <Example name="图片">
        <View style={styles.row}>
          <Picture uri={settings.examplePhoto} width={px(96)} height={px(72)} radius={px(8)} />
          <Picture uri={settings.examplePhoto} width={px(96)} height={px(72)} radius={px(8)} fit="contain" />
          <Picture uri="/missing.png" width={px(96)} height={px(72)} radius={px(8)} />
        </View>
        <Picture uri={settings.examplePhoto} radius={px(8)} />
        <View style={styles.banner}>
          <BackgroundPicture source={{ uri: settings.examplePhoto }} />
          <Text variant="h2" color="white">
            春季运动会
          </Text>
        </View>
      </Example>
      <Example name="轮播">
        <Benefits />
      </Example>
      <ListSection title="宫格">
        <Grid>
          {['请假', '出差', '采购申请', '固定资产领用申请', '报销'].map((title) => (
            <GridEntry
              key={title}
              title={title}
              picture={<Picture uri={settings.examplePhoto} width={px(48)} height={px(48)} radius={px(12)} />}
              onPress={() => {}}
            />
          ))}
        </Grid>
      </ListSection>
      <Example name="步骤">
        <Steps
          steps={[
            { title: '王老师', time: '03-05 12:10', description: '教师 已喂药，孩子状态很好' },
            { title: '陈妈妈', time: '03-05 08:02', description: '妈妈 提交了喂药委托' },
          ]}
        />
      </Example>
      <Example name="进度">
        <View style={styles.row}>
          {[0, 35, 100].map((percent) => (
            <ProgressRing key={percent} percent={percent}>
              <Text variant="p4">{percent}%</Text>
            </ProgressRing>
          ))}
        </View>
      </Example>
      <ListSection title="图标">
        <Grid>
          {(Object.keys(iconPaths) as IconName[]).map((name) => (
            <GridEntry key={name} title={name} picture={<Icon name={name} />} />
          ))}
        </Grid>
      </ListSection>
    </GalleryPage>
  );
}

const cornerTexts = { primary: '已更新', warning: '待审核', danger: '未读', grey: '已读' };

function Reasons() {
  const [chosen, setChosen] = useState('事假');
  return (
    <Chips>
      {['事假', '病假', '其他'].map((text) => (
        <Chip key={text} text={text} isChosen={text === chosen} onPress={() => setChosen(text)} />
      ))}
      <Chip text="年假" isDisabled onPress={() => {}} />
    </Chips>
  );
}

const benefits = ['看娃', '相册', '档案'];

/** A carousel with a chip for each slide: the chip of the current slide is marked. */
function Benefits() {
  const slides = useRef<CarouselHandle>(null);
  const [current, setCurrent] = useState(0);
  return (
    <>
      <Carousel
        ref={slides}
        items={benefits}
        width={px(319)}
        height={px(120)}
        interval={2000}
        isLoop
        onSlideChange={setCurrent}
        renderItem={(name) => (
          <Picture uri={settings.examplePhoto} height="100%" radius={px(8)}>
            <Text variant="h1" style={{ margin: px(12) }}>{`${name}权益`}</Text>
          </Picture>
        )}
      />
      <View style={styles.row}>
        {benefits.map((name, index) => (
          <Chip key={name} text={name} isChosen={index === current} onPress={() => slides.current?.scrollTo(index)} />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: px(10) },
  banner: { padding: px(20), borderRadius: px(8), overflow: 'hidden' },
  card: {
    width: px(140),
    height: px(72),
    alignItems: 'center',
    justifyContent: 'flex-end',
    padding: px(12),
    borderRadius: px(12),
    backgroundColor: themeColors.tertiaryBackground,
  },
});
