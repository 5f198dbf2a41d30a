import { adalahRekam } from '../../shared/bersih/saring';
import type { EntriBusGift, PenontonBus } from '../bus-gift';
import { buatPeta, jepitNilaiBulat, NAMA_MAKS, type Peta, potongTeks, saringUrlHttps } from './jepit';

const bacaBanyak = (nilai: unknown) => jepitNilaiBulat(nilai, 0, 0, 1e9);

function cleanEntri(isi: unknown, jenisSah: (kind: string) => boolean): EntriBusGift | null {
  if (!adalahRekam(isi) || typeof isi.kind !== 'string' || !jenisSah(isi.kind)) return null;
  const n = bacaBanyak(isi.n);
  if (n < 1) return null;
  const names = (Array.isArray(isi.names) ? isi.names : [])
    .slice(0, 3)
    .filter((nama): nama is string => typeof nama === 'string' && nama !== '')
    .map((nama) => nama.slice(0, NAMA_MAKS));
  const per = buatPeta<PenontonBus>();
  for (const [nama, penonton] of Object.entries(adalahRekam(isi.per) ? isi.per : {}).slice(0, 2000)) {
    const banyak = adalahRekam(penonton) ? bacaBanyak(penonton.n) : 0;
    if (nama === '' || !adalahRekam(penonton) || banyak < 1) continue;
    const av = saringUrlHttps(penonton.av);
    per[nama.slice(0, NAMA_MAKS)] = { n: banyak, ev: potongTeks(penonton.ev, NAMA_MAKS), ...(av && { av }) };
  }
  const { koin, kg } = isi;
  const adalahKoin = (nilai: unknown): nilai is number => typeof nilai === 'number' && nilai >= 0 && nilai <= 1e6;
  return {
    ...{ kind: isi.kind, n, names, ev: potongTeks(isi.ev, NAMA_MAKS), per },
    ...(adalahKoin(koin) && koin > 0 && { koin }),
    ...(adalahKoin(kg) && { kg }),
  };
}

/** The gift bus entries of a snapshot. */
export function cleanAntreanAksi(daftar: unknown, jenisSah: (kind: string) => boolean, maks = 500): EntriBusGift[] {
  return (Array.isArray(daftar) ? daftar.slice(0, maks) : [])
    .map((isi) => cleanEntri(isi, jenisSah))
    .filter((entri) => entri !== null);
}

/** The top of a ranking map, short enough to store; only the first few keep their avatars. */
export function ringkasPeringkat<K extends string = 'm'>(
  peta: unknown,
  { maks = 150, nFoto = 20, kunci = 'm' as K }: { maks?: number; nFoto?: number; kunci?: K } = {},
): Peta<Record<K, number> & { av?: string }> {
  const hasil = buatPeta<Record<K, number> & { av?: string }>();
  const baris = Object.entries(adalahRekam(peta) ? peta : {}).flatMap(([nama, isi]) => {
    const nilai = adalahRekam(isi) ? isi[kunci] : undefined;
    if (nama === '' || !adalahRekam(isi) || typeof nilai !== 'number' || !Number.isFinite(nilai)) return [];
    return [{ nama, nilai, av: isi.av }];
  });
  baris.sort((a, b) => b.nilai - a.nilai);
  for (const [i, { nama, nilai, av }] of baris.slice(0, maks).entries()) {
    const foto = i < nFoto ? saringUrlHttps(av) : '';
    hasil[nama.slice(0, NAMA_MAKS)] = { [kunci]: nilai, ...(foto && { av: foto }) } as Record<K, number> & {
      av?: string;
    };
  }
  return hasil;
}
