import { levelDariKoin } from '../../../shared/hud';

export const BATAS_REGU_PACU = 3000;

export interface Pendukung {
  nama: string;
  av: string;
  koin: number;
  lv: number;
  /** The order of joining, over both sides. */
  urut: number;
}

interface OpsiRegu<G> {
  tim: readonly G[];
  onNaik?(g: G, pendukung: Pendukung, lvLama: number): void;
}

const urutanKursi = (a: Pendukung, b: Pendukung) => b.lv - a.lv || b.koin - a.koin || a.urut - b.urut;

/** Everyone who joined or gave, a side: the best of them row in the boats. */
export function buatReguPendukung<G extends string>({ tim, onNaik }: OpsiRegu<G>) {
  const regu = new Map(tim.map((g) => [g, new Map<string, Pendukung>()]));
  let urut = 0;
  let versi = 0;

  function naikkan(g: G, orang: Pendukung, total: number) {
    if (!(total > orang.koin)) return;
    const lvLama = orang.lv;
    orang.koin = total;
    orang.lv = levelDariKoin(total);
    if (orang.lv === lvLama) return;
    versi++;
    onNaik?.(g, orang, lvLama);
  }

  /** The fewest coins go; a map keeps the order of joining, so among equals the latest. */
  function pangkas(anggota: Map<string, Pendukung>, terbaru: Pendukung) {
    let buang = terbaru;
    for (const orang of anggota.values()) if (orang.koin <= buang.koin) buang = orang;
    anggota.delete(buang.nama);
  }

  function tambah(g: G, nama: string, koin = 0, av = ''): Pendukung | null {
    const anggota = regu.get(g);
    if (!anggota || !nama) return null;
    let orang = anggota.get(nama);
    if (!orang) {
      orang = { nama, av: '', koin: 0, lv: 1, urut: urut++ };
      anggota.set(nama, orang);
      versi++;
    }
    orang.av ||= av;
    naikkan(g, orang, orang.koin + koin);
    if (anggota.size > BATAS_REGU_PACU) pangkas(anggota, orang);
    return orang;
  }

  const orang = (g: G, nama: string) => regu.get(g)?.get(nama) ?? null;

  return {
    tambah,
    orang,
    pastikanKoin(g: G, nama: string, total: number) {
      const dikenal = orang(g, nama);
      if (dikenal) naikkan(g, dikenal, total);
    },
    jumlah: (g: G) => regu.get(g)?.size ?? 0,
    kursi: (g: G, n: number) => [...(regu.get(g)?.values() ?? [])].sort(urutanKursi).slice(0, n),
    /** Grows with each new supporter and each new level. */
    get versi() {
      return versi;
    },
  };
}

export type ReguPendukung<G extends string> = ReturnType<typeof buatReguPendukung<G>>;
