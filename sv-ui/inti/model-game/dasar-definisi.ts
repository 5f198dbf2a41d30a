import type { AturanEvent, KindTim } from '../../../sv-game/shared/aturan/event';
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { pilihSapaan } from '../../teks/sapaan';
import { GAME_WEB } from '../katalog/baris-game';
import type { AksiGame, IdGameWeb } from './tipe';

interface BahanDefinisi {
  id: IdGameWeb;
  /** Begins the keys of the window's preferences. */
  awalan: string;
  AKSI: Readonly<Record<string, AksiGame>>;
  AKSI_TIM: KindTim;
  kit: Pick<AturanEvent, 'timBaris' | 'kodeDonasiAktif' | 'kodeDonasi' | 'pecahTangga' | 'hitungKode' | 'like'>;
  /** A line on what each team does. */
  sub: Readonly<Record<Tim, string>>;
  /** Whether both likes share the picture "like". */
  likeSegambar?: boolean;
  /** The picture of a kind that the catalogue lacks; that of the first action unless given. */
  gambarLain?: string;
}

/** The part of a game's definition that follows from its catalogue and its rule kit. */
export function dasarDefinisi({ id, awalan, AKSI, AKSI_TIM, kit, sub, likeSegambar, gambarLain }: BahanDefinisi) {
  const { judul, judulPanel } = GAME_WEB[id].tim;
  const { timBaris, kodeDonasiAktif, kodeDonasi, pecahTangga, hitungKode, like } = kit;
  const tim = (sisi: Tim) => ({ judul: judul[sisi], sub: pilihSapaan(sub[sisi]), bawaan: AKSI_TIM[sisi][0] });

  function gambarAksi(kind: string): string {
    if (likeSegambar && (kind === like.maju || kind === like.mundur)) return 'like.webp';
    return `${ambilMilik(AKSI, kind) ? kind : (gambarLain ?? AKSI_TIM.maju[0])}.webp`;
  }

  return {
    id,
    AKSI,
    AKSI_TIM,
    GOLONGAN: DAFTAR_TIM,
    VERSI_BAWAAN: 'v1',
    gambarAksi,
    gambarDir: `${id}-aksi`,
    skalaArena: () => 1,
    timBaris,
    kodeDonasiAktif,
    kodeDonasi,
    pecahTangga,
    hitungKode,
    like,
    TIM: { maju: tim('maju'), mundur: tim('mundur') },
    judulPanel,
    prefLayar: `${awalan}Layar`,
    prefKualitas: `${awalan}Kualitas`,
    layar: 'tegak' as const,
    adminBawaan: true,
  };
}

export const tandaTim = (tim: Tim): string => (tim === 'mundur' ? '−' : '+');
