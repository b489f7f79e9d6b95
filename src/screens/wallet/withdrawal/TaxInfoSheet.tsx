import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView, Sheet, type SheetHandle, Text } from '#/kit';
import { hairlineWidth, px, themeColors } from '#/theme';
import { TaxInfoModal } from './TaxInfoModal';

/** Opens together with its page: if it came later, it could catch a tap, or cover what the tap has opened. */
export function TaxInfoSheet() {
  const sheet = useRef<SheetHandle>(null);
  useEffect(() => sheet.current?.show(), []);
  return (
    <Sheet ref={sheet} id="TaxInfoSheet" resetsOnOpen>
      <View style={styles.sheet}>
        <Text role="heading" variant="h2" textAlign="center" style={styles.title}>
          税费说明
        </Text>
        <ScrollView>
          <TaxInfoModal />
        </ScrollView>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sheet: { height: 500 },
  title: { paddingVertical: px(14), borderBottomWidth: hairlineWidth, borderColor: themeColors.gray100 },
});
