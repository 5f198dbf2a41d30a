import { ambilMilik } from '../bersih/saring';
import { faktorGanti, type GrafikSuara } from './grafik';
import { DAFTAR_SIRINE, SIRINE_KENDARAAN, type Sirine } from './katalog';
import { ketukMusik, mainkan, PERIODE_KETUK, SIKLUS_SIRINE } from './resep';
import type { SetelanSuara } from './setelan';

// Both loops are scheduled ahead on the audio clock, so that a late timer is not heard.
const DETAK_MS = 100;
const TATAP_MUSIK = 0.35;
const TATAP_SIRINE = 0.3;

export interface KeadaanMesin {
  grafik(): GrafikSuara | null;
  /** The context runs and the master level is on. */
  berjalan(): boolean;
  volume(): SetelanSuara;
}

export function buatMusik({ grafik, berjalan, volume }: KeadaanMesin) {
  let pewaktu: ReturnType<typeof setInterval> | undefined;
  let intensitas = 1;
  let berikut = 0;
  let ketukan = 0;

  function detak() {
    const g = grafik();
    if (!g || !berjalan()) return;
    const kini = g.ctx.currentTime;
    while (berikut < kini + TATAP_MUSIK) {
      // Beats that a throttled timer has missed stay silent.
      if (berikut >= kini) {
        const bus = g.saluran('musik', 'musik');
        mainkan(g, ketukMusik(ketukan, intensitas), berikut, () => bus);
      }
      berikut += PERIODE_KETUK;
      ketukan++;
    }
  }

  return (nyala: boolean, kuat = 1) => {
    intensitas = kuat;
    if (!nyala || volume().musik === 0 || faktorGanti(volume().ganti, 'musik') === 0) {
      clearInterval(pewaktu);
      pewaktu = undefined;
    } else if (pewaktu === undefined && berjalan()) {
      berikut = grafik()!.ctx.currentTime + 0.1;
      ketukan = 0;
      pewaktu = setInterval(detak, DETAK_MS);
    }
  };
}

interface KeadaanSirine {
  nama: Sirine;
  kunci: string;
  /** Vehicles that ask for it. */
  tuntutan: number;
  cobaSampai: number;
  /** Start of the next cycle; 0 while silent. */
  berikut: number;
  siklus: number;
}

export function buatSirine({ grafik, berjalan, volume }: KeadaanMesin) {
  const daftar = DAFTAR_SIRINE.map(
    (nama): KeadaanSirine => ({ nama, kunci: `sirine:${nama}`, tuntutan: 0, cobaSampai: 0, berikut: 0, siklus: 0 }),
  );
  let berdetak = false;

  function jadwalkan(g: GrafikSuara, sirine: KeadaanSirine) {
    const kini = g.ctx.currentTime;
    const level = Math.max(sirine.tuntutan, sirine.cobaSampai > kini ? 1 : 0);
    if (level === 0 || faktorGanti(volume().ganti, sirine.kunci) === 0) {
      sirine.berikut = 0;
      return;
    }
    if (sirine.berikut < kini) sirine.berikut = kini + 0.05;
    const skala = Math.min(1.6, 1 + 0.25 * (level - 1));
    const { periode, isi } = SIKLUS_SIRINE[sirine.nama];
    const bus = g.saluran(sirine.kunci, 'sirine');
    while (sirine.berikut < kini + TATAP_SIRINE) {
      sirine.siklus++;
      mainkan(g, isi(sirine.siklus), sirine.berikut, () => bus, skala);
      sirine.berikut += periode;
    }
  }

  function detakSirine() {
    const g = grafik();
    if (!g || !berjalan() || volume().sirine === 0) return;
    for (const sirine of daftar) jadwalkan(g, sirine);
  }

  return {
    /** Sets the demand from the counts of active vehicles by action kind; true when some siren is wanted. */
    tuntut(jumlah: Readonly<Record<string, number>>): boolean {
      for (const sirine of daftar) sirine.tuntutan = 0;
      let ada = false;
      for (const kind in jumlah) {
        const nama = ambilMilik(SIRINE_KENDARAAN, kind);
        if (!nama || !(jumlah[kind] > 0)) continue;
        daftar[DAFTAR_SIRINE.indexOf(nama)].tuntutan += jumlah[kind];
        ada = true;
      }
      return ada;
    },
    coba(nama: string, detik: number) {
      const sirine = daftar.find((s) => s.nama === nama);
      const g = grafik();
      if (sirine && g) sirine.cobaSampai = g.ctx.currentTime + detik;
    },
    /** From the first siren on the ticker runs for the life of the page. */
    mulai() {
      if (!berdetak) setInterval(detakSirine, DETAK_MS);
      berdetak = true;
    },
  };
}
