import { useHelpButton } from '#/components/navigation/useHelpButton';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { Text } from '#/kit';
import type { ArchiveActivity } from '#/screens/growthArchives/requests/moments';
import { themeColors } from '#/theme';
import { ActivityItem } from './ActivityItem';
import { NoMoments } from './NoMoments';
import { momentListByFace } from './requests';

/** The moments at school on whose photos a parent's child was found, and the parent's own. */
export function IndexScreen() {
  const moments = usePaging(momentListByFace, (_, last) => [{ lastId: last?.actionId ?? '0' }]);
  useHelpButton('在园时光说明', help);

  return (
    <Container backgroundColor={themeColors.gray50}>
      <PagedList
        request={moments}
        keyExtractor={({ actionId }) => String(actionId)}
        renderItem={renderMoment}
        initialNumToRender={4}
        empty={<NoMoments />}
      />
    </Container>
  );
}

const renderMoment = ({ item }: { item: ArchiveActivity }) => <ActivityItem {...item} />;

const help = (
  <Text variant="p2" color="gray400">
    老师在学校拍摄的照片，识别到自己家的孩子人脸后，照片会展示在这里；家长自己发的动态也会显示在这里。{'\n\n'}
    <Text variant="h3">为什么这里没有内容？</Text>
    {'\n'}可能有几个原因：1、老师还未发布孩子照片； 2、未给孩子录入人脸照片，系统无法自动识别照片；
    3、家长没有发布过孩子动态；
  </Text>
);
