// What the control app reads of the games' settings models, from where the game page has it.

export { koinSah } from '../../../sv-game/shared/aturan/papan-gift';
export { bersihkanSetelanTanjakan, type SetelanTanjakan } from '../../../sv-game/shared/tanjakan/setelan';
export {
  aksiTanjakanTampilan,
  efekAksiTanjakan,
  efekKoinTanjakan,
  gambarAksiTanjakan,
  KIND_KOIN_TANJAKAN,
  skalaArenaTanjakan,
  timDariAksiBaris,
} from '../../../sv-game/shared/tanjakan/tampilan-aksi';
export { JENIS_LIKE } from '../../../sv-game/shared/tanjakan/tangga';
