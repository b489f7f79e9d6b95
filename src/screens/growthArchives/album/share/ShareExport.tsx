/*
 * Lays one or two tiles over the top right of the album. Sharing hands a link to the host app at
 * once, while the export tile reflects a longer process that `usePdfExport` runs, switching
 * between a plain icon and a ring with the percentage.
 */
import { useHeaderHeight } from '@react-navigation/elements';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Pressable, ProgressRing, Text } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { share } from '#/services/host';
import { type Id, webUrl } from '#/services/serviceAddresses';
import { isStaff, userStore } from '#/store/userStore';
import { px } from '#/theme';
import { brandName, defaultCover } from '#/utils/build';
import { usePdfExport } from './usePdfExport';

type Props = { archivesId: Id; name: string };

/** Shares the album: everybody can share its web page, staff can also export a PDF. */
export function ShareExport({ archivesId, name }: Props) {
  // The tiles are positioned absolutely, so the header's height is what keeps them below it.
  const top = useHeaderHeight();
  const shareAlbum = () => {
    Analytics.track('growth_share_click');
    // With an empty `name` the inner `&&` yields an empty string, so the title begins with 《成长档案》
    // and has no stray 的.
    share({
      type: 0,
      title: `《${name && `${name}的`}成长档案》 生成了，快来看看吧`,
      description: `${brandName}，共同陪伴孩子成长`,
      thumbImage: defaultCover,
      url: webUrl`/album?archivesId=${archivesId}`,
    });
  };
  return (
    <View style={[styles.tiles, { top }]}>
      <Tile title="分享" onPress={shareAlbum}>
        <Icon name="share-network" size={px(14)} />
      </Tile>
      {userStore(isStaff) && <ExportTile archivesId={archivesId} name={name} />}
    </View>
  );
}

/**
 * A component of its own, because hooks can't be called conditionally: for users who aren't staff
 * it isn't mounted, and no saved progress is read or polled.
 */
function ExportTile({ archivesId, name }: Props) {
  const { percent, isBusy, start } = usePdfExport(archivesId, name);
  // Compared with `undefined` because 0 is a valid percentage: an export that has just begun must
  // already show the ring.
  if (percent === undefined) {
    return (
      <Tile title="导出" isDisabled={isBusy} onPress={start}>
        <Icon name="download-simple" size={px(14)} />
      </Tile>
    );
  }
  // A running export doesn't disable the tile, only a start request does. Another press asks for
  // the PDF again.
  return (
    <Tile title={`${percent}%`} isDisabled={isBusy} onPress={start}>
      <ProgressRing percent={percent} size={px(14)} stroke={px(2)} />
    </Tile>
  );
}

type TileProps = { title: string; isDisabled?: boolean; onPress: () => void; children: ReactNode };

const Tile = ({ title, isDisabled, onPress, children }: TileProps) => (
  <Pressable
    aria-label={title}
    disabled={isDisabled}
    onPress={onPress}
    hitSlop={{ top: 4, bottom: 8 }}
    style={styles.tile}
  >
    {children}
    <Text variant="p4">{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  tiles: { position: 'absolute', right: px(16), flexDirection: 'row', gap: px(8) },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(4),
    minWidth: px(60),
    height: px(28),
    borderRadius: px(6),
    backgroundColor: '#fff',
  },
});
