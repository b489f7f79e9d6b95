import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ImagePreview } from '#/components/media/ImagePreview';
import { Container } from '#/components/page/Container';
import { Facts } from '#/components/page/Facts';
import { Loaded } from '#/components/requests/Loaded';
import type { RequestState } from '#/components/requests/useRequest';
import { useSender } from '#/components/requests/useSender';
import { Card, Picture, Pressable, ScrollView, Text } from '#/kit';
import { setMeRead } from '#/screens/attendance/requests/applications';
import type { Id } from '#/services/serviceAddresses';
import { hairlineWidth, px, themeColors } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';
import { ApplicationActions, type ApplicationHandlers } from './ApplicationActions';
import { ApplicationHead } from './ApplicationHead';
import type { Application } from './application';
import { CheckFlow } from './CheckFlow';

type Props = ApplicationHandlers & {
  request: RequestState<Application>;
  /** Set if the page shows a copy that was sent to the user: opening the page marks the copy as read. */
  copyId?: Id;
};

/** The page of one application, with its facts and its approval. */
export function ApplicationPage({ request, copyId = '', ...handlers }: Props) {
  const { send } = useSender();
  const markRead = useEffectEvent(() => {
    if (copyId) send(() => setMeRead({ copyId })).catch(() => {}); // the request client has shown the error
  });
  useEffect(() => markRead(), []);
  // If the reload after the user's decision fails, the old data is hidden: it would offer the same decision again.
  const [outdated, setOutdated] = useState<number>();
  const isOutdated = request.hasFailed && request.answeredAt === outdated;
  const current = isOutdated ? { ...request, data: undefined } : request;
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={current} failure="发生错误">
        {(application) => (
          <>
            <ScrollView contentContainerStyle={styles.page}>
              <Card style={styles.card}>
                <ApplicationHead {...application} />
                <View style={styles.divider} />
                <Facts facts={application.facts} />
                {application.picture !== '' && <Attachment url={application.picture} />}
                {application.monthCount !== undefined && (
                  <Text variant="p2" color="gray300">
                    本月已申请<Text color="dangerColor">{application.monthCount}</Text>次补卡
                  </Text>
                )}
              </Card>
              <Card style={styles.card}>
                <CheckFlow dataList={application.flow} type={application.type} />
              </Card>
            </ScrollView>
            <ApplicationActions
              {...handlers}
              application={application}
              onDone={() => setOutdated(request.answeredAt)}
            />
          </>
        )}
      </Loaded>
    </Container>
  );
}

const Attachment = ({ url }: { url: string }) => (
  <Pressable
    aria-label="查看图片"
    style={styles.picture}
    onPress={() => ImagePreview.show({ images: [{ url }], currentIndex: 0 })}
  >
    <Picture uri={imageThumbnail(url, 250, 250)} width={px(72)} height={px(72)} radius={px(8)} />
  </Pressable>
);

const styles = StyleSheet.create({
  page: { padding: px(12), gap: px(12) },
  card: { gap: px(12) },
  divider: { height: hairlineWidth, backgroundColor: themeColors.gray100 },
  picture: { alignSelf: 'flex-start' },
});
