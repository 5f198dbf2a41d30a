export { bacaPesanInduk, cariAsalUi, dalamBingkai, kirimKeInduk } from './induk';
export * from './jembatan-aktif';
export * from './kait-game';
