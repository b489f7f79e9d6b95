import { useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { TabBarCustom } from '#/screens/attendance/TabBarCustom';
import { isStaff, userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { ApplyRecordType } from './ApplyRecordType';
import { ParentApplyList } from './ParentApplyList';

/** The index of the tab to open with, and of the inner tab. Parents see no tabs. */
type Params = { firstIndex: number; twoIndex: number };

/** The leaves and fill-cards that concern the user. */
export function ApplyRecordScreen({ route }: ScreenProps<'AttendanceStack', Params>) {
  const { firstIndex = 0, twoIndex = 0 } = route.params ?? {};
  const [tab, setTab] = useState<string>((tabs[firstIndex] ?? tabs[0]).key);

  return (
    <Container backgroundColor={themeColors.gray50}>
      {userStore(isStaff) ? (
        <TabView
          routes={tabs}
          tab={tab}
          onChange={setTab}
          renderTabBar={(bar) => <TabBarCustom {...bar} borderBottom />}
          renderScene={({ key, roleType }) => (
            <ApplyRecordType roleType={roleType} isShown={key === tab} twoIndex={twoIndex} />
          )}
        />
      ) : (
        <ParentApplyList />
      )}
    </Container>
  );
}

const tabs = [
  { key: 'children', title: '宝贝申请', roleType: 2 },
  { key: 'staff', title: '老师申请', roleType: 1 },
] as const;
