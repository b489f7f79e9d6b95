import { ScrollView } from 'react-native';
import { Container } from '../../../components/Container';
import type { ScreenProps } from '../../../components/featureStack';
import { ListRow, ListSection, useTheme } from '../../../kit';
import { pages } from './pages';

/** The index of all pages that show controls. */
export function GalleryScreen({ navigation }: ScreenProps) {
  const { colors } = useTheme();
  return (
    <Container backgroundColor={colors.gray50}>
      <ScrollView contentContainerStyle={{ paddingVertical: 12 }}>
        <ListSection isCard>
          {Object.entries(pages).map(([name, { title }]) => (
            <ListRow key={name} title={title} note={name} onPress={() => navigation.navigate(name)} />
          ))}
        </ListSection>
      </ScrollView>
    </Container>
  );
}
