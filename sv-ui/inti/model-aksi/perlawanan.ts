import { bentuk, boolean, type Medan, pilihan, rekamDari } from '../../../sv-game/shared/bersih/bentuk';
import { adalahRekam, ambilMilik, keTeks } from '../../../sv-game/shared/bersih/saring';
import { angkaRentang } from '../overlay/dasar';
import type { KeadaanAplikasi } from '../toko/keadaan';

// The resistance settings: gifts that hold the streamer's actions back, and the rules of serious mode.

export interface GiftPerlawanan {
  id: string;
  name: string;
  coin: number;
}

const gift: Medan<GiftPerlawanan | null> = (masuk) => {
  if (!adalahRekam(masuk)) return null;
  const [id, name] = [keTeks(masuk.id), keTeks(masuk.name)];
  return id || name ? { id, name, coin: Number(masuk.coin) || 0 } : null;
};

const bulat =
  (bawaan: number, maks: number): Medan<number> =>
  (masuk) =>
    angkaRentang(masuk, 1, maks, bawaan);

const detik = (bawaan: number) => rekamDari(bentuk({ on: boolean(false), detik: bulat(bawaan, 3600) }));

const PERLAWANAN = bentuk({
  serius: rekamDari(
    bentuk({
      gift,
      /** Ends serious mode; may be the same gift. */
      batal: gift,
      /** Running actions are paused, or stopped. */
      saat: pilihan(['jeda', 'paksa'], 'jeda'),
      /** Least time before a viewer may end it, and after an end before a viewer may start it again. */
      minAktif: detik(60),
      jedaUlang: detik(30),
      /** Ends by itself after this time. */
      maks: rekamDari(bentuk({ on: boolean(false), menit: bulat(10, 600) })),
    }),
  ),
  skip: rekamDari(bentuk({ gift })),
  sapu: rekamDari(bentuk({ gift })),
});

export type SetelanPerlawanan = ReturnType<typeof PERLAWANAN.bersihkan>;

const PERLAWANAN_BAWAAN: SetelanPerlawanan = PERLAWANAN.bawaan();

/** Documents are replaced, never changed in place, so each stored record is cleaned once. */
const bersih = new WeakMap<object, SetelanPerlawanan>();

type AdaDok = Pick<KeadaanAplikasi, 'docs'>;

/** The resistance settings of a game: its own as a whole, else the account's. */
export function ambilSetelanPerlawanan({ docs }: AdaDok, game = ''): SetelanPerlawanan {
  const dok = docs.aksi?.data;
  const milikGame = game && game !== 'global' ? ambilMilik(dok?.perlawananGames ?? {}, game) : undefined;
  const asal = adalahRekam(milikGame) ? milikGame : dok?.perlawanan;
  if (!adalahRekam(asal)) return PERLAWANAN_BAWAAN;
  const hasil = bersih.get(asal) ?? PERLAWANAN.bersihkan(asal);
  bersih.set(asal, hasil);
  return hasil;
}

export const setelanPerlawananLive = (keadaan: AdaDok & Pick<KeadaanAplikasi, 'live'>): SetelanPerlawanan =>
  ambilSetelanPerlawanan(keadaan, keadaan.live.on ? keadaan.live.game : '');
