import type { DataPenonton } from '../../sv-game/shared/live/event';
import type { BatasGratis, CaraGratis } from './aturan-game';
import type { KeadaanLive } from './keadaan';

export interface Moderasi {
  users: string[];
  words: string[];
  perUserMax: number;
  perUserSec: number;
}

/** Who asks, when, and under which moderation. */
interface Peminta {
  moderasi: Moderasi;
  user: DataPenonton;
  kini: number;
}

export const belumLewat = (kini: number, pada: number, detik: number) => kini - pada < detik * 1000;

/** How much of what viewers do for free reaches a game. */
export function buatBatasGratis(keadaan: KeadaanLive) {
  let detikLike = 0;
  const likeDetikIni = new Map<string, number>();
  const terakhir = new Map<string, number[]>();

  /** A viewer's free actions within the window that the streamer set. */
  function dalamJatah({ moderasi: { perUserMax, perUserSec }, user: { id }, kini }: Peminta) {
    if (perUserMax <= 0) return true;
    const baru = (terakhir.get(id) ?? []).filter((pada) => belumLewat(kini, pada, perUserSec));
    const boleh = baru.length < perUserMax;
    terakhir.set(id, boleh ? [...baru, kini] : baru);
    return boleh;
  }

  return {
    dalamJatah,
    /** The pushes that a viewer's new likes complete. */
    dorongLike({ user }: Peminta, banyak: number, likeTiap: number) {
      const sebelum = keadaan.suka.get(user.id) ?? 0;
      return Math.floor((sebelum + banyak) / likeTiap) - Math.floor(sebelum / likeTiap);
    },
    /** Those of them that fit into this second of the `kelompok`: a team, or all viewers. */
    izinkanLike(peminta: Peminta, dorongan: number, kelompok: string, maksDtk: number) {
      const detik = Math.floor(peminta.kini / 1000);
      if (detik !== detikLike) likeDetikIni.clear();
      detikLike = detik;
      const sudah = likeDetikIni.get(kelompok) ?? 0;
      const boleh = Math.min(dorongan, maksDtk - sudah);
      if (boleh < 1 || !dalamJatah(peminta)) return 0;
      likeDetikIni.set(kelompok, sudah + boleh);
      return boleh;
    },
    izinkan(peminta: Peminta, cara: CaraGratis, batas: BatasGratis) {
      const { user, kini } = peminta;
      const habis = keadaan.gratis.banyak(user.id, cara, batas.per) >= batas[cara];
      const terlaluCepat = cara === 'share' && belumLewat(kini, keadaan.gratis.shareTerakhir(user.id), batas.shareJeda);
      return !habis && !terlaluCepat && dalamJatah(peminta);
    },
  };
}

export type PembatasGratis = ReturnType<typeof buatBatasGratis>;
