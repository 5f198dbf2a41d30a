import { buatPeta } from '../../runtime/keadaan/jepit';
import { pasangKoin } from '../../shared/tanjakan/tabel';
import type { EntriTertunda, PengirimDorong } from '../tipe';

interface Kelompok {
  kind: string;
  koin?: number;
  n: number;
  siapa: Map<string, PengirimDorong>;
}

/** Counts the units that wait for their pusher, so that a snapshot need not walk a long queue. */
export function buatCatatanTertunda() {
  const kelompok = new Map<string, Kelompok>();
  const kunci = (kind: string, koin?: number) => (koin ? `${kind}|${koin}` : kind);

  function tambah(kind: string, koin: number | undefined, kiriman: readonly { nama: string; av: string; n: number }[]) {
    let k = kelompok.get(kunci(kind, koin));
    if (!k) {
      k = { kind, koin, n: 0, siapa: new Map() };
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

  /** These units have acted. */
  function kurangi(kind: string, koin: number | undefined, nama: string, n: number) {
    const k = kelompok.get(kunci(kind, koin));
    if (!k) return;
    k.n -= n;
    if (k.n < 1) kelompok.delete(kunci(kind, koin));
    const pengirim = k.siapa.get(nama);
    if (!pengirim) return;
    pengirim.n -= n;
    if (pengirim.n < 1) k.siapa.delete(nama);
  }

  function rekap(): EntriTertunda[] {
    return [...kelompok.values()].map(({ kind, koin, n, siapa }) => {
      const peta = buatPeta<PengirimDorong>();
      for (const [nama, pengirim] of siapa) peta[nama] = pengirim;
      return pasangKoin<EntriTertunda>({ kind, n, names: [...siapa.keys()].slice(0, 3), siapa: peta }, koin);
    });
  }

  return { tambah, kurangi, rekap, kosongkan: () => kelompok.clear() };
}
