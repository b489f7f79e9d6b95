import { Container } from '#/components/page/Container';
import { ScrollView, Text } from '#/kit';
import { px } from '#/theme';

/** What the contact book is for. */
export const HelpScreen = () => (
  <Container>
    <ScrollView contentContainerStyle={{ padding: px(16) }}>
      <Text variant="p1" style={{ lineHeight: px(26) }}>
        家园联系册是供家长和教师共同使用的记录幼儿发展、沟通家园教育信息的实用手册。它既可反映幼儿的成长轨迹，又有利于家长和教师围绕幼儿的发展沟通信息，促进家园教育资源的整合与良性互动，为幼儿的健康发展创设更为和谐的教育环境。
      </Text>
    </ScrollView>
  </Container>
);
