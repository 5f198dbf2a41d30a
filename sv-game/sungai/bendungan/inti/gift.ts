import type { EntriBusGift } from '../../../runtime/bus-gift';
import { coba } from '../../../runtime/coba';
import { namaUji } from '../../../shared/aturan/penonton';
import {
  type AturanBendungan,
  adalahKindBendungan,
  airAksiBendungan,
  EFEK_BENDUNGAN,
  type EfekBendungan,
} from '../../../shared/bendungan';
import { jepit } from '../../../shared/bersih/saring';
import { alirkan } from '../../bersama/aliran';
import { bagiPemberi, sebutEntri } from '../../bersama/pemberi';
import { catatSumbangan } from '../../bersama/peringkat';
import { tahan } from '../../bersama/tunda';
import { TINGKAT_BESAR } from '../tetapan';
import { beriKartu } from './kartu';
import { GUNCANG_MAKS } from './keadaan';
import type { KartuAksi, KonteksBendungan } from './tipe';

const keAtas = (n: number) => Math.ceil(n - 1e-9);
/** Coins that drain within an action's own seconds. */
const KOIN_SEKALIGUS = 1000;

function kartuAksiBendungan(
  aturan: AturanBendungan,
  { g, nama, tingkat }: EfekBendungan,
  entri: EntriBusGift,
): KartuAksi {
  const { kind, n, koin } = entri;
  return { tim: g, judul: nama, nama: sebutEntri(entri), n, air: airAksiBendungan(aturan, kind, koin) * n, tingkat };
}

/** Answers the HP that leaks without a place cost. */
function ubahBocor({ bocor, aturan }: KonteksBendungan, efek: EfekBendungan['bocor'], kali: number): number {
  if (efek === 'semua' || efek < 0) bocor.tambal(efek === 'semua' ? efek : keAtas(-efek * kali));
  if (efek === 'semua' || efek <= 0) return 0;
  const minta = keAtas(efek * kali);
  return (minta - bocor.buka(Math.min(minta, aturan.bocorMaks - bocor.aktif.length))) * aturan.bocorLebih;
}

/** What a greater gift drains would only stop at the floor at once: it keeps the water away longer, within the round. */
function lamaAlir({ S }: KonteksBendungan, { g, detik }: EfekBendungan, koin: number): number {
  const lama = g === 'jaga' ? Math.min(S.sisa, (detik * koin) / KOIN_SEKALIGUS) : 0;
  return Math.max(detik, lama);
}

/** Answers the change of HP, which a batch adds up before it is clamped. */
function terapkanAksiBendungan(K: KonteksBendungan, entri: EntriBusGift): number {
  const { S } = K;
  const { kind, n, per } = entri;
  if (!adalahKindBendungan(kind)) return 0;
  const efek = EFEK_BENDUNGAN[kind];
  const berbayar = efek.tingkat > 0;
  const koin = berbayar ? entri.koin || efek.koin : 0;
  const kali = n * (berbayar ? jepit(koin / efek.koin, 1, 10) : 1);
  const air = airAksiBendungan(K.aturan, kind, koin);
  const meter = Math.abs(air);

  S.diterapkan += n;
  alirkan(K.aliran, air * n, lamaAlir(K, efek, koin));
  S.guncang = Math.min(GUNCANG_MAKS, S.guncang + efek.guncang * Math.min(3, 1 + Math.log10(kali)));
  if (berbayar && meter > 0) K.adu.catat(K.waktuMain, efek.g, meter, entri);
  for (const nama in per) {
    if (namaUji(nama)) continue;
    catatSumbangan(S.mvp[efek.g], nama, per[nama], meter);
    if (berbayar) catatSumbangan(S.koinTim[efek.g], nama, per[nama], entri.kg ?? koin);
  }
  return efek.hp * kali - ubahBocor(K, efek.bocor, kali);
}

export function terapkanSemua(K: KonteksBendungan, daftar: readonly EntriBusGift[]): void {
  let hp = 0;
  for (const entri of daftar) hp += terapkanAksiBendungan(K, entri);
  K.S.hp = jepit(K.S.hp + hp, 0, 100);
}

function tampilkanKartu(K: KonteksBendungan, efek: EfekBendungan, entri: EntriBusGift) {
  const buat = (satu: EntriBusGift) => kartuAksiBendungan(K.aturan, efek, satu);
  if (efek.tingkat >= TINGKAT_BESAR) for (const satu of bagiPemberi(entri)) beriKartu(K, buat(satu));
  else if (efek.tingkat > 0) K.hud.toast(buat(entri));
}

function mainkan({ hud, pentas }: KonteksBendungan, entri: EntriBusGift) {
  if (entri.ev) hud.sorot(entri.ev, entri.n);
  pentas.mulai(entri);
}

/** A result covers the scenes: as the next round begins, those of the big gifts that came under it play again, the dearest last. */
export function tampilkanTertahan(K: KonteksBendungan): void {
  const besar = K.tunda.flatMap((entri) => {
    const efek = adalahKindBendungan(entri.kind) && EFEK_BENDUNGAN[entri.kind];
    return efek && efek.tingkat >= TINGKAT_BESAR ? { entri, koin: entri.n * (entri.koin || efek.koin) } : [];
  });
  for (const { entri } of besar.sort((a, b) => a.koin - b.koin)) coba(() => mainkan(K, entri));
}

/** Actions are shown at once, but act only while a round is in play. */
export function serapBusBendungan(K: KonteksBendungan, daftar: readonly EntriBusGift[] | null): void {
  if (!daftar) return;
  const { S } = K;
  const berlaku = S.fase === 'main' && S.ayo <= 0;
  for (const entri of daftar) {
    S.masuk += entri.n;
    if (!adalahKindBendungan(entri.kind)) continue;
    const efek = EFEK_BENDUNGAN[entri.kind];
    // One that cannot be shown acts all the same, and so do those behind it.
    coba(() => {
      tampilkanKartu(K, efek, entri);
      mainkan(K, entri);
    });
    if (!berlaku) tahan(K.tunda, entri);
  }
  if (berlaku) terapkanSemua(K, daftar);
}
