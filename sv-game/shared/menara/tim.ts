import {
  type CaraGabung,
  type Pendukung,
  podiumTimDariDaftar,
  putuskanGabung,
  timDariKomentar,
} from '../aturan/penonton';
import { adalahRekam, keDaftar, type Rekam, saringInt } from '../bersih/saring';
import { cacah, namaPendek } from '../roblox/medan';
import { urutPendukungM } from '../tangga/pendukung';
import { SISI_M, type Sisi, sisiKeTim, sisiSah, timKeSisi } from './aksi';
import type { GratisMenara } from './setelan';

// Who is on which side, and who stands on the podium.

/** Supporters shown a side, on the usual layout and on the big one. */
export const MAKS_PENDUKUNG_M = 5;
export const MAKS_PENDUKUNG_BESAR_M = 3;

/** The side whose team word the comment is. */
export function komenGabungMn(komentar: unknown, gratis?: Pick<GratisMenara, 'kataNaik' | 'kataTurun'> | null) {
  const kata = { kataMaju: gratis?.kataNaik, kataMundur: gratis?.kataTurun };
  return timKeSisi(timDariKomentar(komentar, kata, { maju: 'naik', mundur: 'turun' }));
}

/** What a wish to join a side does to a viewer, whose record may name a side or a team. */
export function putuskanTimMn(
  penonton: { sisi?: unknown; tim?: unknown } | null | undefined,
  sisi: unknown,
  cara?: CaraGabung,
) {
  const catatan = penonton && { tim: sisiKeTim(penonton.sisi) || sisiKeTim(penonton.tim) || penonton.tim };
  return putuskanGabung(catatan, sisiKeTim(sisi), cara);
}

/** The side for a viewer who has chosen none. */
export const timKecilMn = ({ naik, turun }: Record<Sisi, number>): Sisi => (naik < turun ? 'naik' : 'turun');

export const pendukungTampilM = <P extends Pendukung>(daftar: readonly P[], { besar = false, jumlah = 0 } = {}) =>
  urutPendukungM(daftar, besar ? MAKS_PENDUKUNG_BESAR_M : MAKS_PENDUKUNG_M, jumlah);

export interface BarisPodiumMenara {
  peringkat: number;
  nama: string;
  koin: number;
  sisi: Sisi;
  tangga: number;
  avatar?: string;
}

const yangBernama = (daftar: readonly unknown[]) =>
  daftar.filter(adalahRekam).filter(({ nama }) => typeof nama === 'string' && nama !== '');

/** Each side's three best by coins, of equal ones the earlier. */
export function podiumTimM(masuk: unknown): Record<Sisi, BarisPodiumMenara[]> {
  // A podium gives names cut, so rows are kept under the cut name.
  const asal = { naik: new Map<string, Rekam>(), turun: new Map<string, Rekam>() };
  const pendukung = yangBernama(keDaftar(masuk)).map((baris, i): Pendukung => {
    const [nama, sisi] = [namaPendek(baris.nama), sisiSah(baris.sisi)];
    asal[sisi].set(nama, baris);
    const t = typeof baris.t === 'number' && Number.isFinite(baris.t) ? baris.t : i;
    return { nama, koin: Number(baris.koin), tim: sisiKeTim(sisi), t, uji: Boolean(baris.uji) };
  });
  const podium = podiumTimDariDaftar(pendukung);
  const [naik, turun] = SISI_M.map((sisi) =>
    podium[sisiKeTim(sisi)].map(({ peringkat, nama, koin }): BarisPodiumMenara => {
      const { tangga, avatar } = asal[sisi].get(nama) ?? {};
      const baris = { peringkat, nama, koin, sisi, tangga: saringInt(tangga, 0, Number.MAX_SAFE_INTEGER, 0) };
      return typeof avatar === 'string' && avatar !== '' ? { ...baris, avatar } : baris;
    }),
  );
  return { naik, turun };
}

export const podiumRataM = ({ naik, turun }: Record<Sisi, BarisPodiumMenara[]>) => [...naik, ...turun];

/** A podium as the Roblox game sent it, ranked anew. */
export function cleanPodiumM(masuk: unknown): BarisPodiumMenara[] {
  const baris = yangBernama(keDaftar(masuk).slice(0, 20));
  return podiumRataM(
    podiumTimM(baris.map(({ nama, koin, tangga, sisi }) => ({ nama, sisi, koin: cacah(koin), tangga: cacah(tangga) }))),
  );
}
