import { cekFiturAkun } from '../../inti/katalog/katalog-game';
import type { AkunSaya } from '../../inti/toko/keadaan';

// What the account shows of its lives to others. A leaf: home, account and live-now screens read it.

type Akun = AkunSaya | null | undefined;

const pertamaBoolean = (...nilai: unknown[]): boolean | undefined => nilai.find((isi) => typeof isi === 'boolean');

/** The account may see who else is live. */
export const fiturSedangLiveAktif = (akun: Akun): boolean =>
  pertamaBoolean(akun?.sedangLive?.boleh) ?? cekFiturAkun(akun ?? null, 'fitur:sedang_live', 'admin');

/** The account's lives are on the list that other streamers see. */
export const bacaTampilSedangLive = (akun: Akun): boolean =>
  pertamaBoolean(akun?.sedangLive?.tampil, akun?.sedangLive?.saya, akun?.tampilSedangLive) ?? false;

/** The account's lives are on the web site and in the community's Discord. */
export const bacaTampilWebDiscord = (akun: Akun): boolean => akun?.sedangLive?.tampilWeb === true;
