import type { ScreenProps } from '#/components/navigation/featureStack';
import { ListRow, ListSection } from '#/kit';
import { GalleryPage } from './GalleryPage';
import { pages } from './pages';

/** The index of all pages that show controls. */
export function GalleryScreen({ navigation }: ScreenProps) {
  return (
    <GalleryPage>
      <ListSection>
        {Object.entries(pages).map(([name, { title }]) => (
          <ListRow key={name} title={title} note={name} onPress={() => navigation.navigate(name)} />
        ))}
      </ListSection>
    </GalleryPage>
  );
}
