import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Chip, Chips, Empty, Pressable, ScrollView, Text } from '#/kit';
import { getProductCategory, type HardwareCategory } from '#/screens/hardware/requests/products';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors, unitWidth } from '#/theme';
import { ProductList } from './ProductList';

/** All categories in a column, next to the products of the current one, with its subcategories above them. */
export function CategoriesScreen() {
  const categories = useRequest(getProductCategory, [{}]);
  return (
    <Container>
      <Loaded request={categories}>
        {([first, ...rest]) => (first ? <Categories categories={[first, ...rest]} /> : <Empty />)}
      </Loaded>
    </Container>
  );
}

function Categories({ categories }: { categories: [HardwareCategory, ...HardwareCategory[]] }) {
  const [choice, setChoice] = useState<{ category: Id; tag?: Id }>({ category: categories[0].category_id });
  const current = categories.find(({ category_id }) => category_id === choice.category) ?? categories[0];
  const tags = current.children ?? [];
  const category = current.category_id;
  const tag = tags.find(({ category_id }) => category_id === choice.tag)?.category_id;
  return (
    <View style={styles.page}>
      <View style={styles.categories}>
        <ScrollView role="tablist" style={styles.ground}>
          {categories.map(({ category_id, name }) => (
            <Pressable
              key={category_id}
              role="tab"
              aria-selected={category_id === category}
              onPress={() => setChoice({ category: category_id })}
              style={[styles.category, category_id === category && styles.current]}
            >
              <Text variant="p2" textAlign="center" numberOfLines={2}>
                {name}
              </Text>
            </Pressable>
          ))}
        </ScrollView>
      </View>
      <View style={styles.products}>
        <ProductList
          key={tag ?? category}
          category_id={tag ?? category}
          header={
            tags.length > 0 ? (
              <Chips style={styles.tags}>
                {tags.map(({ category_id, name }) => (
                  <Chip
                    key={category_id}
                    text={name}
                    isChosen={category_id === tag}
                    onPress={() => setChoice({ category, tag: category_id === tag ? undefined : category_id })}
                  />
                ))}
              </Chips>
            ) : undefined
          }
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row' },
  categories: { width: 210 * unitWidth },
  ground: { backgroundColor: themeColors.gray50 },
  category: { justifyContent: 'center', minHeight: px(56), padding: px(8) },
  current: { backgroundColor: '#fff' },
  products: { flex: 1 },
  tags: { marginTop: 40 * unitWidth, paddingHorizontal: px(12) },
});
