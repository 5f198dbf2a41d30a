import type { SesiLayanan } from '../../sv-game/shared/live/akun';
import type { BarisGift } from '../../sv-game/shared/live/jawaban';
import type { PelacakGift } from '../../sv-game/shared/live/pelacak-gift';
import type { MasukMentah, PesanStatus, StatusGame } from '../../sv-game/shared/live/pesan';
import { buatPenyaringTetap } from '../../sv-game/shared/saring-kata';
import { bukaCatatan, type Catatan } from '../catatan';
import { buatBatasGratis, type PembatasGratis } from './batas-gratis';
import type { KeadaanLive, Langkah } from './keadaan';
import { pulihkan } from './potret';
import { buatPemutus } from './putusan';

/** A live as the store keeps it. */
export interface CatatanSesi {
  id: string;
  akun: string;
  status: 'live' | 'ended';
  startedAt: number;
  endedAt: number;
  gameCode: string;
  gameId: string;
  title: string;
  handle: string;
  asal: 'hp' | 'pc';
  /** The sign-in that started it; older records have none. */
  masuk?: string;
  /** Names this run of event numbers to the control app. */
  ep: string;
  endReason?: string;
  summary?: ReturnType<KeadaanLive['ringkasan']>;
  rekap?: ReturnType<KeadaanLive['rekap']>;
  gifts?: BarisGift[];
}

/** A running live. */
export interface Live {
  sesi: CatatanSesi;
  /** The time of everything in it, in ms. It goes on evenly when the computer's clock is set back or forward. */
  jam: () => number;
  keadaan: KeadaanLive;
  catatan: Catatan<Langkah>;
  /** The log's file. */
  berkas: string;
  /** The log's length when its last snapshot was begun, and that up to which the one in place tells. */
  dipotret: number;
  terpasang: number;
  /** When it may next write a snapshot itself. */
  potretLagi: number;
  /** On a full disk the log gets stuck. Then lines are missing in it, until a snapshot has what they said. */
  tertulis: 'utuh' | 'macet' | 'bolong';
  pelacak: PelacakGift;
  batasGratis: PembatasGratis;
  putuskan: ReturnType<typeof buatPemutus>;
  penyaring: ReturnType<typeof buatPenyaringTetap>;
  /** The last status of the game page, and of the desktop's reader. */
  game?: MasukMentah<StatusGame & Pick<PesanStatus, 'terlihat'> & Pick<SesiLayanan['game'], 'phase'>>;
  lokal: { connected: boolean; error: string };
  /** The last lost event numbers that the control app was told of. */
  celah: { bayar: number; gratis: number };
  /** When the phone said that its game is out of sight, 0 while it shows. */
  sembunyi: number;
  /** The control app's record of it is out of date. */
  berubah: boolean;
}

/** Opens a live's log and goes on from where it ends; what a snapshot has of it is not read again. */
export function bukaLive(sesi: CatatanSesi, berkas: string): Live {
  const { keadaan, pelacak, dibaca, terapkan, jam } = pulihkan(berkas);
  const catatan = bukaCatatan(berkas, terapkan, dibaca);
  const awal = Math.max(sesi.startedAt, jam(), Date.now()) - performance.now();
  const batasGratis = buatBatasGratis(keadaan);
  return {
    sesi,
    jam: () => Math.round(awal + performance.now()),
    catatan,
    berkas,
    dipotret: dibaca,
    terpasang: dibaca,
    potretLagi: 0,
    tertulis: 'utuh',
    keadaan,
    pelacak,
    batasGratis,
    putuskan: buatPemutus(keadaan, batasGratis),
    penyaring: buatPenyaringTetap(),
    lokal: { connected: false, error: '' },
    celah: { bayar: 0, gratis: 0 },
    sembunyi: 0,
    berubah: false,
  };
}

/** The game's effects wait until viewers see it again. */
export const ditahan = ({ keadaan }: Live) => keadaan.batas !== Number.POSITIVE_INFINITY;
