import { buatPeta } from '../../runtime/keadaan/jepit';
import { pasangKoin } from '../../shared/tanjakan/tabel';
import type { EntriTertunda, PengirimDorong } from '../tipe';

interface Kelompok {
  kind: string;
  koin?: number;
  n: number;
  /** How many of the units are on their way to the car. */
  diJalan: number;
  siapa: Map<string, PengirimDorong>;
}

/** Counts the units that wait for their pusher, so that a snapshot need not walk a long queue. */
export function buatCatatanTertunda() {
  const kelompok = new Map<string, Kelompok>();
  const kunci = (kind: string, koin?: number) => (koin ? `${kind}|${koin}` : kind);

  function tambah(kind: string, koin: number | undefined, kiriman: readonly { nama: string; av: string; n: number }[]) {
    let k = kelompok.get(kunci(kind, koin));
    if (!k) {
      k = { kind, koin, n: 0, diJalan: 0, siapa: new Map() };
      kelompok.set(kunci(kind, koin), k);
    }
    for (const { nama, av, n } of kiriman) {
      k.n += n;
      const pengirim = k.siapa.get(nama);
      if (pengirim) {
        pengirim.n += n;
        pengirim.av = av || pengirim.av;
      } else if (nama) k.siapa.set(nama, { n, av });
    }
  }

  /** These units set out for the car. */
  function berangkat(kind: string, koin: number | undefined, n: number) {
    const k = kelompok.get(kunci(kind, koin));
    if (k) k.diJalan += n;
  }

  /** These units have reached the car and act. */
  function tiba(kind: string, koin: number | undefined, nama: string, n: number) {
    const k = kelompok.get(kunci(kind, koin));
    if (!k) return;
    k.n -= n;
    k.diJalan -= n;
    if (k.n < 1) kelompok.delete(kunci(kind, koin));
    const pengirim = k.siapa.get(nama);
    if (!pengirim) return;
    pengirim.n -= n;
    if (pengirim.n < 1) k.siapa.delete(nama);
  }

  /** One entry a kind and coin value, those that still queue first. */
  function rekap(): EntriTertunda[] {
    const semua = [...kelompok.values()];
    const mengantre = semua.filter((k) => k.n > k.diJalan);
    const berangkat = semua.filter((k) => k.n <= k.diJalan);
    return [...mengantre, ...berangkat].map(({ kind, koin, n, siapa }) => {
      const peta = buatPeta<PengirimDorong>();
      for (const [nama, pengirim] of siapa) peta[nama] = pengirim;
      return pasangKoin<EntriTertunda>({ kind, n, names: [...siapa.keys()].slice(0, 3), siapa: peta }, koin);
    });
  }

  return { tambah, berangkat, tiba, rekap, kosongkan: () => kelompok.clear() };
}
