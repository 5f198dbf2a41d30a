import { IKON_HP } from './ikon-hp';
import { IKON_PC, IKON_TAMBAHAN } from './ikon-pc';
import { ALIAS_IKON_HP, ALIAS_IKON_INGGRIS, ALIAS_IKON_PC, type ArahIkon, IKON_KECIL, IKON_PADAT } from './nama';

export interface IkonPcTerpilih {
  nama: string;
  isi: string;
  arah: ArahIkon;
}

export interface IkonHpTerpilih {
  nama: string;
  isi: string;
  padat: boolean;
}

/** Answers with a drawing for a name, or null when it has none. */
export type ResolverIkon = (nama: string, aktif?: boolean) => IkonHpTerpilih | null;

const BANTUAN = 'bantuan';

/** The row of a table under its own key: a name such as "constructor" must not find what every object inherits. */
const ambil = <T>(tabel: Readonly<Record<string, T>>, kunci: string): T | undefined =>
  Object.hasOwn(tabel, kunci) ? tabel[kunci] : undefined;

export function tebalGarisIkon(size = 24): number {
  if (size <= 13) return 2.5;
  if (size <= 16) return 2.25;
  return size <= 26 ? 2 : 1.75;
}

function pilihIkonKecil(nama: string, size = 24): string {
  const target = ambil(ALIAS_IKON_PC, nama) ?? nama;
  const kecil = ambil(IKON_KECIL, target);
  return kecil && size <= kecil[1] ? kecil[0] : target;
}

export function resolverIkonPc(nama: string, size = 24): IkonPcTerpilih {
  const baris = ambil(ALIAS_IKON_INGGRIS, nama) ?? nama;
  const [target, arah] = typeof baris === 'string' ? [baris, '' as const] : baris;
  const tambahan = ambil(IKON_TAMBAHAN, target);
  if (tambahan !== undefined) return { nama: target, isi: tambahan, arah };
  const dasar = ambil(IKON_PC, ambil(ALIAS_IKON_PC, target) ?? target);
  if (dasar === undefined) return { nama: BANTUAN, isi: IKON_PC[BANTUAN], arah: '' };
  const pilihan = pilihIkonKecil(target, size);
  return { nama: pilihan, isi: ambil(IKON_PC, pilihan) ?? dasar, arah };
}

export function resolverIkonHp(nama: unknown, aktif = false): IkonHpTerpilih | null {
  if (typeof nama !== 'string') return null;
  const dasar = ambil(ALIAS_IKON_HP, nama) ?? nama;
  const isi = ambil(IKON_HP, dasar);
  if (isi === undefined) return null;
  const padat = IKON_PADAT.includes(dasar);
  const isiAktif = aktif && !dasar.endsWith('-aktif') ? ambil(IKON_HP, `${dasar}-aktif`) : undefined;
  return isiAktif === undefined ? { nama: dasar, isi, padat } : { nama: `${dasar}-aktif`, isi: isiAktif, padat: false };
}

let resolver: ResolverIkon | null = null;

/** Registers the resolver that `Ikon` asks first; anything but a function clears it. */
export function pasangResolverIkon(fungsi: unknown): void {
  resolver = typeof fungsi === 'function' ? (fungsi as ResolverIkon) : null;
}

export interface IkonDigambar {
  isi: string;
  padat: boolean;
  arah: ArahIkon;
  nama: string;
}

/** What `Ikon` draws for a request: the registered set first, then the desktop set. */
export function pilihIkon(nama: string, size: number, aktif: boolean): IkonDigambar {
  const hp = resolver?.(nama, aktif);
  if (hp) return { ...hp, arah: '' };
  const pc = resolverIkonPc(nama, size);
  return { ...pc, padat: IKON_PADAT.includes(pc.nama) };
}
