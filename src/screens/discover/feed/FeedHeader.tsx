/*
 * Stacks the carousel above the grid with a gap of 20, and passes `coinEnabled` to both unchanged.
 * It fetches nothing: both lists come from the caller, and the wrapper is rendered even when they
 * are empty.
 */
import { StyleSheet, View } from 'react-native';
import type { GirdEntry } from '#/screens/discover/requests';
import { BannerCarousel } from './BannerCarousel';
import { BannerGrid } from './BannerGrid';

type Props = { banners: readonly GirdEntry[]; links: readonly GirdEntry[]; coinEnabled: boolean };

/** The banners and quick links above the cards of a column. */
export const FeedHeader = ({ banners, links, coinEnabled }: Props) => (
  <View style={styles.header}>
    <BannerCarousel data={banners} coinEnabled={coinEnabled} />
    <BannerGrid data={links} coinEnabled={coinEnabled} />
  </View>
);

const styles = StyleSheet.create({ header: { gap: 20, paddingTop: 10 } });
