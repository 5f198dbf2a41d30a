// The widgets that show live events. Each cleaner keeps the fields that it does not know.

export * from './alert';
export * from './hujan';
export * from './statistik';
export * from './terakhir';
export * from './ticker';

export const CHAT_BAWAAN = {
  showName: true,
  showLevel: true,
  showFans: true,
  showTeam: true,
  showGifter: true,
  showMod: true,
  showTime: false,
  nameColor: 'beragam',
  fansName: '',
  anim: 'geser',
};
