import { adalahRekam, potongAwal, type Rekam } from '../bersih/saring';
import type { Tim } from '../tim';
import { AKSI_TANGGA, kaliAksi, tanggaDariKoin } from './aksi';
import { KOIN_MAKS_M, koinGiftSahM, koinSahM } from './dorong';
import {
  AKSI_M,
  type IdMelayang,
  kindMelayangAda,
  kindMelayangDariKoin,
  kindMelayangDariLama,
  timSahM,
} from './melayang';
import { type Sisi, sisiDariTim } from './sisi';

/** A viewer's action as the melayang version takes it in. */
export interface AksiMasukM {
  km: IdMelayang;
  tim: Tim;
  sisi: Sisi;
  like: boolean;
  tingkat: number;
  /** Coins and steps of one push by the plain curve; 0 for likes. */
  koin: number;
  unit: number;
  n: number;
  by: string;
  av: string;
  ev: string;
  gratis: boolean;
  /** The sender's own team, which need not be the one that he pushes for. */
  tp: Tim | '';
  /** What the gift was really worth; it counts for the podium. */
  koinGift: number;
}

/** The event of a follow, share or like, which pushes but brings no coins. */
export const evGratis = (ev: string): boolean => ev.startsWith('gratis-');

const potong = (nilai: unknown, batas: number) => (typeof nilai === 'string' ? potongAwal(nilai, batas) : '');

/** The id and its coins. A classic kind gets the id of its team that its coins select. */
function kenali({ km, kind, koin }: Rekam): [IdMelayang, number] | null {
  if (kindMelayangAda(km)) return [km, AKSI_M[km].khusus ? 0 : koinSahM(koin) || AKSI_M[km].koin];
  const penerus = kindMelayangDariLama(kind);
  if (!penerus) return null;
  if (AKSI_M[penerus].khusus) return [penerus, 0];
  const sah = koinSahM(koin) || AKSI_TANGGA[String(kind)].koin;
  return [kindMelayangDariKoin(sah, AKSI_M[penerus].golongan), sah];
}

export function bersihAksiM(aksi: unknown): AksiMasukM | null {
  if (!adalahRekam(aksi)) return null;
  const dikenal = kenali(aksi);
  if (!dikenal) return null;
  const [km, koin] = dikenal;
  const { golongan: tim, tingkat } = AKSI_M[km];
  const like = tingkat === 0;
  const ev = potong(aksi.ev, 40);
  const av = potong(aksi.av, 600);
  const gratis = evGratis(ev);
  return {
    ...{ km, tim, sisi: sisiDariTim(tim), like, tingkat, koin },
    unit: like ? 0 : tanggaDariKoin(koin),
    n: Math.min(KOIN_MAKS_M, kaliAksi(aksi.n)),
    by: potong(aksi.by, 40),
    av: av.startsWith('https://') ? av : '',
    ev,
    gratis,
    tp: timSahM(aksi.tp),
    koinGift: like || gratis || aksi.kg === 0 ? 0 : koinGiftSahM(aksi.kg) || koin,
  };
}
