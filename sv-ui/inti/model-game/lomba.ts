/*
 * Builds the definitions of two race games from one recipe. dasarLomba feeds a game's module to
 * dasarDefinisi and lays the parts common to both races over the result; each definition then
 * spreads that and adds its own cleaning, defaults and texts. Later members replace earlier ones
 * of the same name, so the order of the spreads matters.
 */
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { jepitKoinGift, type ModeMain, PER_KOIN_ATAS } from '../../../sv-game/shared/dua-kubu';
import * as kualibelanga from '../../../sv-game/shared/kualibelanga';
import { KIND_TINGKAT, NILAI_AKSI, pecahTampil, teksMeter } from '../../../sv-game/shared/lomba';
import * as pacu3 from '../../../sv-game/shared/pacu3';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { dasarDefinisi } from './dasar-definisi';
import type { DefinisiGame } from './tipe';

// The rules of the two races under the same names, for pages that serve either.

export const modulKualiBelanga = Object.freeze({ ...kualibelanga });
/**
 * A name found in both spreads comes from pacu3, and the three members listed last win over
 * either. The freeze covers only this top level.
 */
export const modulPacu3 = Object.freeze({
  ...pacu3.ATURAN_EVENT,
  ...pacu3,
  GOLONGAN: DAFTAR_TIM,
  PER_KOIN_ATAS,
  jepitKoinGift,
});

export type IdLomba = 'kualibelanga' | 'pacu3';

export const LABEL_MODE_MAIN: Readonly<Record<IdLomba, Readonly<Record<ModeMain, string>>>> = {
  kualibelanga: { lama: 'Loncat Berirama', duakubu: 'Dua Kubu' },
  pacu3: { lama: 'Kayuh Serempak', duakubu: 'Dua Kubu' },
};

export const LABEL_TIM_DUAKUBU: Readonly<Record<IdLomba, Readonly<Record<Tim, string>>>> = {
  kualibelanga: kualibelanga.GOLONGAN_LABEL,
  pacu3: pacu3.GOLONGAN_LABEL,
};

/**
 * VERSI_BAWAAN and pecahTangga also come out of dasarDefinisi, so they have to stay below its
 * spread to take effect.
 */
const dasarLomba = (modul: typeof modulKualiBelanga | typeof modulPacu3, awalan: string, sub: Record<Tim, string>) => ({
  ...dasarDefinisi({
    id: modul.GAME_ID,
    awalan,
    AKSI: modul.AKSI,
    AKSI_TIM: KIND_TINGKAT,
    kit: modul.ATURAN_EVENT,
    sub,
    likeSegambar: true,
  }),
  nama: modul.NAMA,
  VERSI_BAWAAN: modul.VERSI_BAWAAN,
  efekAksi: (kind: string, n?: number) => modul.efekAksi(kind, n),
  pecahTangga: pecahTampil,
  layarTetap: true,
  latar: ['tegak' as const],
  ketLike: (tim: Tim) => teksMeter(tim, 1),
  // The value for a single action, not multiplied by a count; an unknown kind gives 0.
  meter: (kind: string) => ambilMilik(NILAI_AKSI, kind)?.meter ?? 0,
});

export const DEFINISI_KUALIBELANGA: DefinisiGame<kualibelanga.SetelanKualibelanga> = {
  ...dasarLomba(modulKualiBelanga, 'kb', { maju: 'Bersama host: dorong Si Kuali ke finis', mundur: 'Jegal Si Kuali' }),
  clean: modulKualiBelanga.cleanKualiBelanga,
  setelanBawaan: modulKualiBelanga.setelanBawaan,
  // Depends on the settings here, true just for "duakubu", whereas the other race answers true
  // whatever it is given.
  lewatPapan: ({ cara }) => cara === 'duakubu',
  kendali:
    'Anda meloncat di dalam karung: ketuk Spasi / W / ↑ tepat saat mendarat untuk MULUS (atau tombol LONCAT di layar).',
};

export const DEFINISI_PACU3: DefinisiGame<pacu3.SetelanPacu3> = {
  ...dasarLomba(modulPacu3, 'p3', {
    maju: 'Bersama host: dorong jalur Anda dari buritan',
    mundur: 'Tahan jalur Anda dari luan',
  }),
  clean: modulPacu3.cleanPacu3,
  setelanBawaan: modulPacu3.setelanBawaan,
  lewatPapan: () => true,
  // A like has no picture here: it shows its team's first action.
  gambarAksi(kind) {
    // Replaces the inherited gambarAksi, which can answer "like.webp" because likeSegambar is set.
    // A known kind without `khusus` uses its own name; one with it uses the first KIND_TINGKAT
    // entry of its golongan, and an unknown kind uses the first of "maju".
    const aksi = ambilMilik(NILAI_AKSI, kind);
    return `${aksi && !aksi.khusus ? kind : KIND_TINGKAT[aksi?.golongan ?? 'maju'][0]}.webp`;
  },
  kendali:
    'Anda mengayuh bersama anak pacu: ketuk Spasi / W / ↑ tepat di ketukan gendang untuk SERENTAK (atau tombol KAYUH di layar).',
};
