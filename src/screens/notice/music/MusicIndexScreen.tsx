import { useState } from 'react';
import { useConfirmButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { CategoryTabs } from '#/screens/notice/CategoryTabs';
import { announceChoice } from '#/screens/notice/preview/backgroundChoice';
import { noticeMusicCategory } from '#/screens/notice/requests/library';
import type { Id } from '#/services/serviceAddresses';
import { MusicList } from './MusicList';

/** The whole music library. The chosen music goes to the preview of the notice, where it keeps playing. */
export function MusicIndexScreen() {
  const categories = useRequest(noticeMusicCategory, []);
  const [musicId, setMusicId] = useState<Id>();
  useConfirmButton('完成', () => announceChoice({ musicId }));
  return (
    <Container>
      <Loaded request={categories}>
        {(list) => (
          <CategoryTabs categories={list}>
            {(cateId) => <MusicList id={cateId} chosen={musicId} onChoose={setMusicId} />}
          </CategoryTabs>
        )}
      </Loaded>
    </Container>
  );
}
