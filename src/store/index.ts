/** All stores. Each is created when it is first used, so that a screen loads only those that it needs. */
export { circleOfdFriendsStore } from './circleOfdFriendsStore';
export { discoverStorage } from './discoverStorage';
export { hardwareStorage } from './hardwareStorage';
export { useAdvertisementStore } from './useAdvertisementStore';
export { useAudioStore } from './useAudioStore';
export { useBookStore } from './useBookStore';
export { useClassPickerStore } from './useClassPickerStore';
export { useCommunicationBook } from './useCommunicationBook';
export { useFaceStore } from './useFaceStore';
export { useGrowthArchivesStore } from './useGrowthArchivesStore';
export { useNoticeStore } from './useNoticeStore';
export { useObsStore } from './useObsStore';
export { usePaymentStore } from './usePaymentStore';
export { userStore } from './userWallet';
export { useWeeklyPlanStore } from './useWeeklyPlanStore';
export { walletStorage } from './walletStorage';
