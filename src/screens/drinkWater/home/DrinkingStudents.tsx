import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { drinkWaterImages } from '#/assets/images/drinkWater';
import type { Navigation } from '#/components/navigation/routes';
import { TabsBar } from '#/components/navigation/TabsBar';
import { tabPicture } from '#/components/navigation/tabPicture';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useTitleClass } from '#/components/school/useTitleClass';
import { Empty } from '#/kit';
import { Dispenser } from '#/screens/drinkWater/Dispenser';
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
  const pictures = { water: IWaterDef, waterActive: IWaterAct, bind: IBindDef, bindActive: IBindAct };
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
          { name: 'census', label: '饮水统计', icon: tabPicture(pictures, 'water') },
          { name: 'cups', label: '水杯绑定', icon: tabPicture(pictures, 'bind') },
        ]}
        current={tab}
        onPress={setTab}
      />
      {dropDown}
    </>
  );
}
