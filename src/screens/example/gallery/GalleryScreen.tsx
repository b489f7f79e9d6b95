import type { ScreenProps } from '#/components/navigation/routes';
import { ListRow, ListSection } from '#/kit';
import { GalleryPage } from './GalleryPage';
import { pages } from './pages';

/** The index of all pages that show controls. */
export function GalleryScreen({ navigation }: ScreenProps<'ExampleStack'>) {
  return (
    <GalleryPage>
      <ListSection>
        {(Object.keys(pages) as (keyof typeof pages)[]).map((name) => (
          <ListRow key={name} title={pages[name].title} note={name} onPress={() => navigation.navigate(name)} />
        ))}
      </ListSection>
    </GalleryPage>
  );
}
