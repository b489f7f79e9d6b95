/*
 * Two tabs, a hosted guide page and the binding statistics, sit above a bar whose button shares
 * the invitation to bind a card. The button is outside the tabs, so it stays in place on both.
 */
import { useEffect } from 'react';
import { TabBarCustom } from '#/components/controls/TabBarCustom/plain';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { HostedPage } from '#/components/page/HostedPage';
import { Button, TabView } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { settings } from '#/settings';
import { CardBindStatistics } from './CardBindStatistics';
import { inviteToBind } from './invitation';

/** How families bind attendance cards, and how many have done so. */
export function StudentCardScreen() {
  // The empty dependency list reports one view per mount, not one per tab change.
  useEffect(() => Analytics.track('Cardmanage_usageguide_view'), []);
  return (
    <Container>
      <TabView
        routes={tabs}
        swipeEnabled={false}
        renderTabBar={(props) => <TabBarCustom {...props} indicatorColor="#627FFF" />}
        renderScene={({ Page }) => <Page />}
      />
      <BottomBar>
        <Button size="large" title="分享绑卡指南/邀请家长绑卡" onPress={inviteToBind} />
      </BottomBar>
    </Container>
  );
}

/** Both brands and all environments show the same page. */
const CardBindingGuide = () => <HostedPage link={`${settings.siteUrl.brand1.prod}/cardBindingGuide`} />;

/**
 * Must stay below `CardBindingGuide`: the array reads that constant while the module loads,
 * whereas the screen reads `tabs` only when it renders.
 */
const tabs = [
  { key: 'guide', title: '绑卡指南', Page: CardBindingGuide },
  { key: 'statistics', title: '绑卡统计', Page: CardBindStatistics },
];
