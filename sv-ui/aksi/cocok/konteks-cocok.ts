/*
 * Builds the `KonteksCocok` of one game from the app state. The cleaned actions and the gift of
 * each trigger sit in module-level caches that compare their sources by identity, so a source
 * edited in place would go unnoticed. `counters` is the live's own object and no copy: what the
 * matcher adds to it is there for the next event.
 */
import { adalahRekam } from '../../../sv-game/shared/bersih/saring';
import { ambilTanggaKoin } from '../../inti/dokumen/tangga-koin';
import { type AksiBersih, bersihkanAksi, giftPemicu, type PemicuDari } from '../../inti/model-aksi';
import { ambilSetelanPerlawanan } from '../../inti/model-aksi/perlawanan';
import { ambilKeadaan } from '../../inti/toko';
import type { Gift, KeadaanAplikasi } from '../../inti/toko/keadaan';
import { catatanLive } from '../jalan/catatan-live';
import { type KonteksCocok, maksJalanDonasi, minEfekDonasi } from './pencocok';

// What live events are matched against. Every event needs it, so its parts are kept until their sources change.

let aktif: { sumber: unknown[]; hasil: AksiBersih[] } | undefined;

/** The enabled actions that belong to a game. */
export function aksiAktifGame(keadaan: KeadaanAplikasi, game: string): AksiBersih[] {
  const semua = keadaan.docs.aksi?.data?.actions;
  const tangga = ambilTanggaKoin(keadaan, game);
  const sumber = [semua, tangga, game];
  // Just one entry is kept, so calls that alternate between two games rebuild it each time.
  if (!aktif || sumber.some((isi, i) => isi !== aktif?.sumber[i])) {
    // A missing scope counts as '', which belongs to every game, and `on` must be exactly true.
    const milikGame = (semua ?? []).filter(
      (aksi) => adalahRekam(aksi) && aksi.id && aksi.on === true && ['', 'global', game].includes(aksi.scope ?? ''),
    );
    aktif = { sumber, hasil: milikGame.map((aksi) => bersihkanAksi(aksi, tangga)) };
  }
  return aktif.hasil;
}

type GiftPemicu = Pick<Gift, 'name' | 'coin'> | null;

let daftarGift: unknown;
let gift = new WeakMap<PemicuDari<'gift'>, GiftPemicu>();

function giftPemicuTersimpan(pemicu: PemicuDari<'gift'>): GiftPemicu {
  const { gifts } = ambilKeadaan();
  if (gifts !== daftarGift) gift = new WeakMap();
  daftarGift = gifts;
  let hasil = gift.get(pemicu);
  // `null` is an answer too and is kept; `undefined` means that this trigger has not been looked
  // up yet.
  if (hasil === undefined) {
    hasil = giftPemicu(pemicu);
    gift.set(pemicu, hasil);
  }
  return hasil;
}

export const konteksCocok = (keadaan: KeadaanAplikasi, game: string): KonteksCocok => ({
  actions: aksiAktifGame(keadaan, game),
  tiers: ambilTanggaKoin(keadaan, game),
  perlawanan: ambilSetelanPerlawanan(keadaan, game),
  counters: catatanLive().hitung,
  giftOf: giftPemicuTersimpan,
  serius: keadaan.serius !== null,
  maksDonasi: maksJalanDonasi(keadaan),
  minDonasi: minEfekDonasi(keadaan),
});
