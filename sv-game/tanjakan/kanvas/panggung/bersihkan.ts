// The service's messages about the show around a round, as the views may trust them.

import { daftarRekam, keRekam, keTeks, potongAwal, saringReal } from '../../../shared/bersih/saring';
import type { MasukMentah, PesanGameMasuk, PesanPendukung } from '../../../shared/live/pesan';
import { adalahKendaraan } from '../../../shared/tanjakan/kendaraan';
import type { Tim } from '../../../shared/tim';
import type { PerTim } from '../../tipe';
import { normalkanTim } from '../daftar-pendorong';

export type PendukungTim = Omit<PesanPendukung, 't'>;
export type Pendukung = PendukungTim[Tim]['top'][number];

export interface PeringkatPodium extends Pendukung {
  peringkat: number;
  tim: Tim;
}

const FASE_GO = ['hitung', 'jalan', 'menang', 'habis', 'batal'] as const;
export type FaseGo = (typeof FASE_GO)[number];

export interface KeadaanGo extends PerTim<number> {
  id: string;
  fase: FaseGo;
  /** The number of the count-in. */
  hitung: number;
  kata: string;
  target: number;
  /** Seconds left to vote. */
  sisa: number;
  /** The winner, and each team's prize: a tiered vehicle or "". */
  tim: Tim;
  km: PerTim<string>;
  /** Seconds since its message. */
  tAkhir: number;
}

const NAMA_MAKS = 40;
const angka = (nilai: unknown, min = Number.NEGATIVE_INFINITY) => saringReal(nilai, min, Number.POSITIVE_INFINITY, 0);

const pendukung = ({ nama, av, koin }: MasukMentah<Pendukung>): Pendukung => ({
  nama: potongAwal(keTeks(nama), NAMA_MAKS),
  av: typeof av === 'string' ? av : '',
  koin: angka(koin),
});

export const bersihkanNamaHost = (nama: unknown): string =>
  potongAwal(keTeks(nama).replace(/[\u0000-\u001f]/g, ''), NAMA_MAKS);

export function bersihkanPendukung(pesan: MasukMentah<PendukungTim>, nMin?: number): PendukungTim {
  function blok(tim: Tim) {
    const { n, top }: MasukMentah<PesanPendukung[Tim]> = keRekam(pesan[tim]);
    return { n: angka(n, nMin), top: daftarRekam(top).slice(0, 5).map(pendukung) };
  }
  return { maju: blok('maju'), mundur: blok('mundur'), ronde: angka(pesan.ronde) };
}

/** A team's own list counts; without one its places are taken from the list of both, and numbered anew. */
export function bersihkanPodium(pesan: PesanGameMasuk<'tn_podium'>): PerTim<PeringkatPodium[]> {
  function tempat(tim: Tim) {
    const sendiri = Array.isArray(pesan[tim]);
    const daftar = sendiri
      ? daftarRekam(pesan[tim])
      : daftarRekam(pesan.podium).filter((satu) => normalkanTim(satu.tim) === tim);
    return daftar.slice(0, 3).map((satu, i) => ({
      ...pendukung(satu),
      peringkat: (sendiri && angka(satu.peringkat)) || i + 1,
      tim: normalkanTim(satu.tim),
    }));
  }
  return { maju: tempat('maju'), mundur: tempat('mundur') };
}

/** Null when no vote runs. */
export function bersihkanGo(pesan: PesanGameMasuk<'tn_go'>): KeadaanGo | null {
  const fase = FASE_GO.find((satu) => satu === pesan.fase);
  if (!fase) return null;
  const km = keRekam(pesan.km);
  return {
    id: keTeks(pesan.id),
    fase,
    hitung: angka(pesan.hitung, 0),
    kata: potongAwal(keTeks(pesan.kata), 20) || 'go',
    target: Math.max(1, angka(pesan.target)),
    sisa: angka(pesan.sisa, 0),
    maju: angka(pesan.maju, 0),
    mundur: angka(pesan.mundur, 0),
    tim: normalkanTim(pesan.tim),
    km: { maju: adalahKendaraan(km.maju) ? km.maju : '', mundur: adalahKendaraan(km.mundur) ? km.mundur : '' },
    tAkhir: 0,
  };
}
