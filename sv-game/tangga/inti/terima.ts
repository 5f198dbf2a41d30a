import { buatPeta, type Peta } from '../../runtime/keadaan/jepit';
import { saringReal } from '../../shared/bersih/saring';
import { evGratis } from '../../shared/tangga/aksi-masuk';
import { KOIN_DISEBUT, waktuTier } from '../tetapan';
import { antreanBaru, tambahAntrean } from './antrean';
import { TANPA_NAMA } from './keadaan-awal';
import { cobaLuncur } from './luncur';
import { type AksiDikenal, type Ruang, topBerlaku } from './ruang';
import { pilihModeSinema, sambutSinema, sisaJeda } from './sinema';
import type { DorongTangga, GiftMasuk, HasilTerima, Pengirim } from './tipe';

/** As many as the gift bus lets through; the sums of more would not stay exact. */
const BANYAK_MAKS = 1e9;
/** A push whose lane has more seconds than this before it gets its card when it comes, not when it sets out. */
const TUNGGU_KARTU = 10;

const banyak = (n: unknown, terkecil: number) => Math.floor(saringReal(n, terkecil, BANYAK_MAKS, terkecil));

/** The senders of a gift. Pushes that none of them accounts for are those of `by`. */
function daftarPengirim({ n, per, by, ev = '', av = '' }: GiftMasuk): Peta<Pengirim> {
  const hasil = buatPeta<Pengirim>();
  let sisa = banyak(n, 1);
  for (const [nama, bagian] of Object.entries(per ?? {})) {
    hasil[nama] = { n: banyak(bagian.n, 0), ev: bagian.ev || ev, av: bagian.av ?? '' };
    sisa -= hasil[nama].n;
  }
  if (sisa > 0) {
    const nama = by || TANPA_NAMA;
    hasil[nama] ??= { n: 0, ev, av };
    hasil[nama].n += sisa;
  }
  return hasil;
}

function dorongMasuk({ S }: Ruang, aksi: AksiDikenal, per: Peta<Pengirim>): DorongTangga {
  const { kind, akey, sisi, tier, like, koin, unit, ciri } = aksi;
  const semua = Object.entries(per);
  const [nama, { ev, av }] = semua[0];
  return {
    ...{ id: ++S.seq, kind, akey, sisi, tier, like, nama, ev, av, koin, unit, tangga: unit, per, ...ciri },
    gratis: !like && semua.every(([, pengirim]) => evGratis(pengirim.ev)),
    n: semua.reduce((jumlah, [, pengirim]) => jumlah + pengirim.n, 0),
    ...{ t0: S.now, sinema: null, kenaDlm: 0 },
  };
}

function bukukan({ S, beda, teratas }: Ruang, dorong: DorongTangga, nilai: number) {
  const { sisi, unit, per } = dorong;
  const top = topBerlaku(S)[sisi];
  for (const nama in per) {
    const { n, ev } = per[nama];
    const koin = evGratis(ev) ? 0 : Math.round(nilai * n);
    if (S.rayakan <= 0) S.koin[sisi] += koin;
    top[nama] ??= { koin: 0, tangga: 0 };
    top[nama].koin += koin;
    top[nama].tangga += unit * n;
    teratas.catat(top, nama);
    beda.catatPengirim?.(S, dorong, nama, per[nama], koin);
  }
  beda.usaiTerima?.(S);
  S.akun[sisi === 'naik' ? 'terimaNaik' : 'terimaTurun'] += unit * dorong.n;
  S.akun.gift += dorong.n;
}

/** Steps that a lane still has before it: what runs, what is about to hit, and what is queued. */
function tanggaLajur({ arus, acara, antre }: Ruang['S'], akey: string): number {
  let tangga = antre[akey]?.tangga ?? 0;
  for (const satu of arus) if (satu.akey === akey) tangga += satu.sisa;
  for (const { jenis, g } of acara) if (jenis === 'kena' && g.akey === akey) tangga += g.jumlah;
  return tangga;
}

/** Of those who give much in one moment the last one waits for the others, too: so many steps. */
function tanggaSebelumnya({ koin, unit, per }: DorongTangga): number {
  let [semua, sebelumnya] = [0, 0];
  for (const { n } of Object.values(per)) {
    if (koin * n >= KOIN_DISEBUT) sebelumnya = semua;
    semua += unit * n;
  }
  return sebelumnya;
}

/** Shows a gift that has to wait in a long lane, where its sender would see his card minutes later; false for others. */
function tampilkanDulu({ S, pancar }: Ruang, dorong: DorongTangga): boolean {
  const { akey, like, tier } = dorong;
  if (like || tanggaLajur(S, akey) + tanggaSebelumnya(dorong) <= TUNGGU_KARTU * S.A.lajuMaks) return false;
  dorong.kenaDlm = sisaJeda(S) + waktuTier(tier).kena;
  pancar('gift', dorong);
  return true;
}

/** `tampak`: its card has been shown. */
function antrekan({ S }: Ruang, dorong: DorongTangga, kind: string, tampak: boolean) {
  const { akey, koin, unit, tier, like, per, sinema } = dorong;
  S.antre[akey] ??= antreanBaru();
  for (const nama in per) {
    const gratis = !like && evGratis(per[nama].ev);
    const mode = tampak ? 'singkat' : gratis ? null : sinema;
    tambahAntrean(S.antre[akey], { kind, koin, unit, tier, like, gratis, sinema: mode }, nama, per[nama], S.A.lajuMaks);
  }
}

export function terimaGift(ruang: Ruang, gift: GiftMasuk): HasilTerima | null {
  const { S } = ruang;
  const aksi = ruang.beda.kenali(S, gift);
  if (!aksi) return null;
  const dorong = dorongMasuk(ruang, aksi, daftarPengirim(gift));
  bukukan(ruang, dorong, aksi.nilai);
  const mode = aksi.bersinema && !dorong.gratis ? pilihModeSinema(S) : null;
  if (mode) sambutSinema(ruang, dorong, mode);
  antrekan(ruang, dorong, aksi.kindAntre, !mode && tampilkanDulu(ruang, dorong));
  const luncur = cobaLuncur(ruang, dorong.akey);
  // The cards that the gift opened are those that throw.
  if (luncur && dorong.vis) luncur.vis = dorong.vis.filter(({ nama }) => nama in luncur.per);

  const { id, akey, tier, koin, tangga, n, nama, sinema, km, tingkat, kg } = dorong;
  const antre = S.antre[akey]?.n ?? 0;
  return { id, aksi: akey, tier, koin, tangga, n, nama, sinema, antre, ...(km && { km, tingkat, kg }) };
}
