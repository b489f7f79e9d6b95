import { create } from 'zustand';

type FriendsState = {
  /** Whether the family group has not loaded yet. Only its first load may open the invitation. */
  isFirst: boolean;
  /** 1: the deep link opens the family group for inviting. */
  friendsOpen: number;
  setIsFirst(isFirst: boolean): void;
  setFriendsOpen(friendsOpen: number): void;
};

export const circleOfdFriendsStore = create<FriendsState>()((set) => ({
  isFirst: true,
  friendsOpen: 0,
  setIsFirst: (isFirst) => set({ isFirst }),
  setFriendsOpen: (friendsOpen) => set({ friendsOpen }),
}));
