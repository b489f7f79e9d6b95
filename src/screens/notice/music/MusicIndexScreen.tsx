import { useState } from 'react';
import { Container } from '../../../components/Container';
import type { ScreenProps } from '../../../components/featureStack';
import { Loaded } from '../../../components/Loaded';
import { useConfirmButton } from '../../../components/useHeaderButton';
import { onBackPressed } from '../../../services/host';
import type { Id } from '../../../services/serviceAddresses';
import { CategoryTabs } from '../CategoryTabs';
import { announceChoice } from '../preview/backgroundChoice';
import { MusicList } from './MusicList';
import { useMusicCategories } from './useMusic';

/** The whole music library. What is chosen here goes to the preview of the notice, where it plays on. */
export function MusicIndexScreen({ navigation }: ScreenProps) {
  const categories = useMusicCategories();
  const [musicId, setMusicId] = useState<Id>();
  useConfirmButton('完成', () => {
    announceChoice({ musicId });
    onBackPressed(navigation);
  });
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
