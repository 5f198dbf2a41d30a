export { bacaPesanInduk, dalamBingkai, kirimKeInduk, type PesanInduk } from './induk';
export * from './jembatan-aktif';
export * from './kait-game';
