// What the control app reads of the games' settings models, from where the game page has it.

export { koinSah, TANGGA_BAWAAN } from '../../../sv-game/shared/aturan/papan-gift';
export { buatSetelanBawaan } from '../../../sv-game/shared/tanjakan/bawaan';
export { bersihkanSetelanTanjakan, type SetelanTanjakan } from '../../../sv-game/shared/tanjakan/setelan';
export {
  aksiTanjakanTampilan,
  efekAksiTanjakan,
  efekKoinTanjakan,
  fmtMeterTanjakan,
  gambarAksiTanjakan,
  KIND_KOIN_TANJAKAN,
  meterPerKoinTanjakan,
  skalaArenaTanjakan,
  timDariAksiBaris,
} from '../../../sv-game/shared/tanjakan/tampilan-aksi';
export { JENIS_LIKE } from '../../../sv-game/shared/tanjakan/tangga';
