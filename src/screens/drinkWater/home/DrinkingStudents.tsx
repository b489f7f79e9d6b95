import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Image, type ImageSourcePropType, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { drinkWaterImages } from '#/assets/images/drinkWater';
import type { Navigation } from '#/components/navigation/routes';
import { TabsBar } from '#/components/navigation/TabsBar';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useTitleClass } from '#/components/school/useTitleClass';
import { Empty } from '#/kit';
import { Dispenser } from '#/screens/drinkWater/Dispenser';
import { readableColor } from '#/theme';
import { CupPage } from './CupPage';
import { DrinkCensus } from './DrinkCensus';

/** What the children of a class drink, and which cups are theirs. */
export const DrinkingStudents = () => (
  <Container inTab>
    <Dispenser poster={drinkWaterImages.parentDrinkingStatistics}>
      <ClassWater />
    </Dispenser>
  </Container>
);

function ClassWater() {
  const navigation = useNavigation<Navigation<'DrinkWaterStack'>>();
  const { classes, current, dropDown } = useTitleClass();
  const [tab, setTab] = useState('census');
  const scan = () => navigation.navigate('DrinkingBind', { deptId: current?.classId });
  useHeaderButton(current && '绑定水杯', scan, { icon: commonImages.scanIcon });

  const { IWaterDef, IWaterAct, IBindDef, IBindAct } = drinkWaterImages;
  const Page = tab === 'census' ? DrinkCensus : CupPage;
  return (
    <>
      <View style={{ flex: 1 }}>
        <Loaded request={classes}>
          {/* The `key` resets the page to today when the class changes. */}
          {() => (current ? <Page key={current.classId} deptId={current.classId} /> : <Empty />)}
        </Loaded>
      </View>
      <TabsBar
        tabs={[
          { name: 'census', label: '饮水统计', icon: tabIcon(IWaterDef, IWaterAct) },
          { name: 'cups', label: '水杯绑定', icon: tabIcon(IBindDef, IBindAct) },
        ]}
        current={tab}
        color={readableColor('#17C5A6')}
        onPress={setTab}
      />
      {dropDown}
    </>
  );
}

const tabIcon =
  (plain: ImageSourcePropType, selected: ImageSourcePropType) =>
  ({ isFocused, size }: { isFocused: boolean; size: number }) => (
    <Image source={isFocused ? selected : plain} style={{ width: size, height: size }} />
  );
