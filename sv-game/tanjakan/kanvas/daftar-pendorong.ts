// Who is still pushing: the rows, their texts and their fading. The views draw them.
import { singkatkanNama } from '../../shared/bersih/nama';
import type { Tim } from '../../shared/tim';
import type { AktorPendorong, PengirimDorong } from '../tipe';

/** A pusher with less left is not listed, m. */
export const SISA_MIN_DORONG = 0.5;
/** Rows that a view lists, by its quality. */
export const BARIS_PER_KUALITAS = { rendah: 2, sedang: 3, tinggi: 4 } as const;
const NAMA_SEBARIS = 3;
/** Letters of all names where several share a line, which would else be too small to read. */
const NAMA_BERSAMA_MAKS = 18;
const LAMA_MASUK = 0.3;
const LAMA_HILANG = 0.35;

export interface OrangPendorong {
  nama: string;
  av: string;
  n: number;
}

export interface BarisPendorong {
  a: AktorPendorong;
  id: number;
  tim: Tim;
  kind: string;
  orang: OrangPendorong[];
  /** Further senders, named or not. */
  lain: number;
  /** Metres still to push, divided by the scale that the list was made with. */
  sisa: number;
}

export interface BarisTampil extends BarisPendorong {
  /** It has left the list and fades out. */
  habis: boolean;
  masuk: number;
  alfa: number;
}

/** By row id: the last row, its age, and the seconds since it left (-1 while it is there). */
export type PetaDaftar = Map<number, { data: BarisPendorong; t: number; hilang: number }>;
export const buatPetaDaftar = (): PetaDaftar => new Map();

/** Either word of a side gives its team; anything else is `maju`. */
export const normalkanTim = (tim: unknown): Tim => (tim === 'musuh' || tim === 'mundur' ? 'mundur' : 'maju');
export const timPendorong = (aktor: { tim: string }): Tim => normalkanTim(aktor.tim);

export function hitungSisaDorong(pushes: readonly { m: number }[] | undefined, skala = 1): number {
  let jumlah = 0;
  if (pushes) for (const { m } of pushes) if (Number.isFinite(m)) jumlah += Math.abs(m);
  return skala > 0 ? jumlah / skala : jumlah;
}

/** What each team still has to push, divided by the scale. A push that waits for its round counts for neither. */
export function hitungTotalTim(
  pushes: readonly ({ m: number; tahan?: boolean } | null | undefined)[],
  skala = 1,
  keluar: Record<Tim, number> = { maju: 0, mundur: 0 },
): Record<Tim, number> {
  keluar.maju = keluar.mundur = 0;
  for (const satu of pushes) {
    if (satu?.m && !satu.tahan) keluar[satu.m > 0 ? 'maju' : 'mundur'] += Math.abs(satu.m) / (skala > 0 ? skala : 1);
  }
  return keluar;
}

/** The senders with the most gifts, the later of equals, in the order in which they came. */
function pilihPendorong(
  siapa: ReadonlyMap<string, Partial<PengirimDorong>> | undefined,
  anon = 0,
  maks = NAMA_SEBARIS,
): Pick<BarisPendorong, 'orang' | 'lain'> {
  const orang: OrangPendorong[] = [];
  // A crowd's pusher has hundreds of senders: only the few best so far are kept.
  for (const [nama, { n = 0, av = '' }] of siapa ?? []) {
    if (orang.length >= maks) {
      let lemah = 0;
      for (let i = 1; i < orang.length; i++) if (orang[i].n < orang[lemah].n) lemah = i;
      if (maks < 1 || n < orang[lemah].n) continue;
      orang.splice(lemah, 1);
    }
    orang.push({ nama, av, n });
  }
  return { orang, lain: (siapa?.size ?? 0) - orang.length + Math.max(0, Math.floor(anon) || 0) };
}

const menurutSisa = (a: { sisa: number }, b: { sisa: number }) => b.sisa - a.sisa;

/** At most `maks` rows, the largest first. The teams take them in turn, so the weaker one is seen too. */
export function susunDaftarPendorong(
  aktor: readonly (AktorPendorong | null | undefined)[] | null | undefined,
  skala = 1,
  maks = 4,
): BarisPendorong[] {
  const maju: { a: AktorPendorong; sisa: number }[] = [];
  const mundur: typeof maju = [];
  for (const a of aktor ?? []) {
    if (a?.fase !== 'dorong' || a.selesai) continue;
    const sisa = hitungSisaDorong(a.pushes, skala);
    if (sisa >= SISA_MIN_DORONG) (timPendorong(a) === 'maju' ? maju : mundur).push({ a, sisa });
  }
  maju.sort(menurutSisa);
  mundur.sort(menurutSisa);
  const giliran = (mundur[0]?.sisa ?? 0) > (maju[0]?.sisa ?? 0) ? [mundur, maju] : [maju, mundur];
  const baris: BarisPendorong[] = [];
  for (let i = 0; i < Math.max(maju.length, mundur.length); i++) {
    for (const tim of giliran) {
      if (i >= tim.length || baris.length >= maks) continue;
      const { a, sisa } = tim[i];
      const { orang, lain } = pilihPendorong(a.siapa, a.anon);
      baris.push({ a, id: a.urut, tim: timPendorong(a), kind: a.kind, orang, lain, sisa });
    }
  }
  return baris.sort(menurutSisa);
}

/** The rows to draw in this frame: those that have left stay a moment, at the end, and fade. */
export function animasikanDaftarPendorong(
  peta: PetaDaftar,
  baris: readonly BarisPendorong[],
  dt: number,
): BarisTampil[] {
  for (const data of baris) {
    const ada = peta.get(data.id);
    if (!ada) peta.set(data.id, { data, t: 0, hilang: -1 });
    else {
      ada.data = data;
      ada.hilang = -1;
    }
  }
  const tampil: BarisTampil[] = [];
  for (const [id, entri] of peta) {
    entri.t += dt;
    const habis = !baris.includes(entri.data);
    if (habis) entri.hilang = entri.hilang < 0 ? 0 : entri.hilang + dt;
    if (entri.hilang >= LAMA_HILANG) {
      peta.delete(id);
      continue;
    }
    const masuk = Math.min(1, entri.t / LAMA_MASUK);
    const alfa = habis ? 1 - entri.hilang / LAMA_HILANG : 1;
    tampil.push({ ...entri.data, sisa: habis ? 0 : entri.data.sisa, habis, masuk, alfa });
  }
  return tampil.sort((a, b) => b.sisa - a.sisa || a.id - b.id);
}

export function teksBarisPendorong(
  { orang, lain, sisa }: Pick<BarisPendorong, 'orang' | 'lain' | 'sisa'>,
  format: (n: number) => string = (n) => String(Math.round(n)),
): { nama: string; sisa: string } {
  const maks = orang.length > 1 ? NAMA_BERSAMA_MAKS / orang.length : Number.POSITIVE_INFINITY;
  const nama = orang.map((satu) => singkatkanNama((satu.nama || 'penonton').replace(/^@/, ''), maks)).join(' · ');
  return {
    // What all viewers have won together was sent by nobody.
    nama: nama ? `${nama}${lain > 0 ? ` dkk +${lain}` : ''}` : 'Penonton',
    sisa: `sisa ${format(Math.max(0, Math.ceil(sisa - 1e-6)))} m`,
  };
}
