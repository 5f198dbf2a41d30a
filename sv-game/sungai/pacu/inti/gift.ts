import type { EntriBusGift } from '../../../runtime/bus-gift';
import { coba } from '../../../runtime/coba';
import { namaUji } from '../../../shared/aturan/penonton';
import {
  AKSI_INTI_PACU,
  type AksiIntiPacu,
  adalahKindPacu,
  DAFTAR_SISI_PACU,
  type KindPacu,
  ketAksiPacu,
  NAMA_SISI_PACU,
  PUNCAK_PANGGIL_PACU,
  type SisiPacu,
} from '../../../shared/pacu';
import { type Aliran, alirkan } from '../../bersama/aliran';
import { sebutEntri } from '../../bersama/pemberi';
import { catatSumbangan } from '../../bersama/peringkat';
import { tahan } from '../../bersama/tunda';
import { SISI_HUD } from '../tetapan';
import { type EntriSinema, seniSinema } from './sinema';
import type { KonteksLomba } from './tipe';

const JENIS_TINGKAT: Partial<Record<number, EntriSinema['jenis']>> = { 3: 'dekat', 4: 'splash', 5: 'puncak' };
const LAMA_PANGGIL = 4;
/**
 * Metres that one viewer's gift pushes at once, those of 1000 coins, and the speed of what follows. The current takes any lead
 * of thousands of metres within seconds: half of what goes beyond comes later, or the biggest gift would lose the race.
 */
const SEKALIGUS_MAKS = 3000;
const LAJU_SUSULAN = 60;

const rupaSinema = (kind: string, g: SisiPacu) => ({
  gaya: kind,
  tim: SISI_HUD[g],
  ...seniSinema(kind),
});

function tampilkanPanggil(K: KonteksLomba, g: SisiPacu, n: number, meter: number) {
  const { s, hud } = K;
  const { nama, kind } = PUNCAK_PANGGIL_PACU[g];
  const tim = NAMA_SISI_PACU[g];
  K.pentas.mulai({ kind, n, names: [`Tim ${tim}`], per: {} });
  hud.panggil(g, n, s.sinematik === 'mati');
  hud.sinema.antre({
    ...rupaSinema(kind, g),
    jenis: 'puncak',
    kind: `panggil-${g}`,
    judul: `${nama}!`,
    nama: `Tim ${tim} memanggil`,
    n,
    meter,
  });
  K.bunyi('momen');
  K.bunyi('sorak', { tunda: 0.3 });
}

function dorongPerahu(aliran: Aliran[], { jarak, detik }: AksiIntiPacu, { n, per }: EntriBusGift) {
  let susulan = 0;
  for (const nama in per) susulan += Math.max(0, jarak * per[nama].n - SEKALIGUS_MAKS) / 2;
  alirkan(aliran, jarak * n - susulan, detik);
  alirkan(aliran, susulan, susulan / LAJU_SUSULAN);
}

/** Fills a side's call meter; a full one brings the side's peak. */
export function isiPanggil(K: KonteksLomba, g: SisiPacu, koin: number): void {
  const { s } = K;
  const n = s.panggil ? K.panggil.tambah(g, koin) : 0;
  if (n === 0) return;
  const meter = s.panggilBonus * n;
  alirkan(K.aliran[g], meter, LAMA_PANGGIL);
  K.S.dorong[g] += meter;
  coba(() => tampilkanPanggil(K, g, n, meter));
}

export function terapkanGift(K: KonteksLomba, entri: EntriBusGift): void {
  const { S, regu } = K;
  const { kind, n, per } = entri;
  if (!adalahKindPacu(kind)) return;
  const { g, jarak, koin } = AKSI_INTI_PACU[kind];
  S.diterapkan += n;
  dorongPerahu(K.aliran[g], AKSI_INTI_PACU[kind], entri);
  S.dorong[g] += jarak * n;
  isiPanggil(K, g, koin * n);
  K.adu.catat(K.jamMain, g, jarak, entri);
  for (const [nama, pengirim] of Object.entries(per)) {
    if (namaUji(nama)) continue;
    catatSumbangan(S.mvp[g], nama, pengirim, jarak);
    regu.tambah(g, nama, koin * pengirim.n, pengirim.av);
    K.ktBaru.add(nama);
  }
}

/** Raises supporters to their totals, once no gift waits: a total counts those too, and they would be added again. */
export function samakanTotal({ regu, kt, ktBaru, tunda }: KonteksLomba): void {
  if (tunda.length > 0) return;
  for (const nama of ktBaru) for (const g of DAFTAR_SISI_PACU) regu.pastikanKoin(g, nama, kt.get(nama) ?? 0);
  ktBaru.clear();
}

function tampilkan({ hud, pentas, tampak }: KonteksLomba, kind: KindPacu, entri: EntriBusGift) {
  const { n, ev, per } = entri;
  const { g, nama: judul, tingkat, jarak } = AKSI_INTI_PACU[kind];
  const ket = ketAksiPacu(kind, n);
  const jenis = JENIS_TINGKAT[tingkat];
  if (tingkat > 0) hud.toast({ tim: g, judul, nama: sebutEntri(entri), n, ket, tingkat });
  else pentas.like(g, n);
  if (jenis) hud.sinema.antre({ ...rupaSinema(kind, g), jenis, kind, judul: `${judul}!`, n, per, meter: jarak * n });
  if (ev) hud.sorot(ev, n);
  pentas.mulai(entri);
  if (g === 'lawan') tampak.sembur = Math.min(3, tampak.sembur + 0.6 + Math.log10(n));
}

/** A gift shows at once; between two races its metres wait for the start. One that cannot be shown pushes all the same. */
export function terimaGift(K: KonteksLomba, entri: EntriBusGift): void {
  const { S } = K;
  const { kind, n } = entri;
  if (!adalahKindPacu(kind)) return;
  S.masuk += n;
  coba(() => tampilkan(K, kind, entri));
  if (S.fase === 'main') terapkanGift(K, entri);
  else tahan(K.tunda, entri);
}
