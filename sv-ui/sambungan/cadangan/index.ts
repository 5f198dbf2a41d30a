import { sesiDiHp } from '../../aksi/giliran';
import { tulisLogAksi } from '../../aksi/log';
import { jalankanEventLive } from '../../aksi/masukan-live';
import { hostDesktop } from '../../host/desktop';
import { panggilApi } from '../../inti/api';
import { saatLepasAkun } from '../../inti/api/milik-akun';
import { cariGift, cariGiftNama } from '../../inti/katalog/gift';
import { cariGame } from '../../inti/katalog/katalog-game';
import { ambilKeadaan, ubahKeadaan } from '../../inti/toko';
import type { GameBersetelan } from '../../inti/toko/keadaan';
import { pengumpulTt } from '../soket/pengumpul-tt';
import { buatModeCadangan } from './mode';

export type * from './tipe';

/** The app's fallback mode. No local engine comes with the app, so that it never leaves its waiting state. */
export const modeCadangan = buatModeCadangan({
  akun() {
    const { me } = ambilKeadaan();
    return me && { boleh: Boolean(me.admin || me.dev) };
  },
  sesi() {
    const { session, live } = ambilKeadaan();
    return session && live.on && !sesiDiHp() ? { id: session.id, game: live.game } : null;
  },
  gameWeb: (game) => cariGame(game)?.web === true,
  wsOn: () => ambilKeadaan().net.ws === 'on',
  sv: hostDesktop,
  muat: () => Promise.reject(new Error('tidak_didukung')),
  setelan: (game) => ambilKeadaan()[game as GameBersetelan]?.data ?? null,
  ambilSetelan: async (game) =>
    (await panggilApi<'setelanGame'>(`/v1/games/${encodeURIComponent(game)}/settings`)).settings ?? null,
  statusGame: () => ambilKeadaan().session?.game ?? null,
  moderasi: () => ambilKeadaan().docs.kontrol?.data?.moderasi ?? null,
  harga(id, nama) {
    const gift = cariGift(id) ?? cariGiftNama(nama);
    return { unit: gift?.coin ?? 0, img: gift?.img ?? '' };
  },
  liveEvent: (e) => jalankanEventLive(e),
  penonton: (viewers) => ubahKeadaan({ viewers }),
  feed: (baris) => ubahKeadaan(({ feed }) => ({ feed: [baris, ...feed].slice(0, 60) })),
  ubah: (cadangan) => ubahKeadaan({ cadangan }),
  log: (teks) => tulisLogAksi(teks),
  ambilTertunda: (pilih) => pengumpulTt.ambil(pilih),
  jendelaGame: () => ambilKeadaan().jendelaGame?.terbuka ?? null,
});
saatLepasAkun(modeCadangan.lupakan);
