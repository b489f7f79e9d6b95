import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInFront } from '#/components/navigation/useInFront';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Modal, ScrollView } from '#/kit';
import { createContract, getSignContractDetail, type Subject } from '#/screens/contract/requests';
import type { Id } from '#/services/serviceAddresses';
import { deviceHeight, deviceWidth, px, unitWidth } from '#/theme';
import { ContractText } from './ContractText';

type TextProps = {
  contractId: Id;
  subject: Subject;
  /** How long the user must still read the contract before signing. */
  secondsLeft: number;
  /** Called for each second of reading. */
  onSecond: () => void;
  /** Called with the URL of the page on which the contract is signed. */
  onSign: (link: string) => void;
};

/** The contract as it will be signed. The user must read it for some time before signing. */
export const ContractPreview = ({ isOpen, onClose, ...text }: TextProps & { isOpen: boolean; onClose: () => void }) => (
  <Modal visible={isOpen} motion="drop" onClose={onClose}>
    <ContractReader {...text} />
  </Modal>
);

function ContractReader({ contractId, subject, secondsLeft, onSecond, onSign }: TextProps) {
  const contract = useRequest(createContract, [{ contractId, type: subject }], { isUncached: true });
  const isInFront = useInFront();
  const isBeingRead = isInFront && contract.data !== undefined && secondsLeft > 0;
  useEffect(() => {
    if (!isBeingRead) return undefined;
    const timer = setInterval(onSecond, 1000);
    return () => clearInterval(timer);
  }, [isBeingRead, onSecond]);
  const signing = useAction(() => getSignContractDetail({ contractId }), { next: onSign });

  return (
    <View style={styles.panel}>
      <Loaded request={contract}>
        {(content) => (
          <ScrollView contentContainerStyle={styles.content}>
            <ContractText html={content} />
            <Button
              size="large"
              type={secondsLeft > 0 ? 'secondary' : 'primary'} // a disabled secondary button is grey
              title={signing.isBusy ? '请稍后...' : `预览完成立即签署${secondsLeft > 0 ? `(${secondsLeft}s)` : ''}`}
              disabled={secondsLeft > 0}
              loading={signing.isBusy}
              onPress={signing.run}
            />
          </ScrollView>
        )}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    width: deviceWidth - 64 * unitWidth,
    height: deviceHeight * 0.8,
    borderRadius: px(12),
    overflow: 'hidden',
    backgroundColor: '#fff',
  },
  content: { padding: 10 * unitWidth, paddingBottom: px(16) },
});
