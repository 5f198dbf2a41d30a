/*
 * Works out how many steps gifts and actions are worth in the tower game and builds its
 * definition. There are two scales: the classic ladder, where coins pick a tier and a kind, and
 * the melayang table, where each of ten prices gets its steps, duration and speed. The definition
 * shows the classic figures in its texts and ladder, and asks for the version only to tell whether
 * gifts go by the board.
 */
import type { SetelanJoin } from '../../../sv-game/shared/aturan/event';
import { koinSah } from '../../../sv-game/shared/aturan/papan-gift';
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import {
  AKSI_TANGGA,
  aksiTanggaSesuaiKoin,
  KIND_TINGKAT_TANGGA,
  kaliAksi,
  kindTanggaDariKoin,
  tanggaDariKoin,
  teksAksiTangga,
  teksEfekTangga,
  tingkatTanggaDariKoin,
} from '../../../sv-game/shared/tangga/aksi';
import { GAME_ID_TANGGA, NAMA_TANGGA } from '../../../sv-game/shared/tangga/aturan';
import { aturanEventTangga } from '../../../sv-game/shared/tangga/aturan-event';
import { ADMIN_BERLAKU } from '../../../sv-game/shared/tangga/bawaan';
import { durDorong, LAJU_MAKS_M, tanggaGiftM } from '../../../sv-game/shared/tangga/dorong';
import {
  KIND_MELAYANG,
  KOIN_TINGKAT_M,
  TINGKAT_KUASAI_M,
  TINGKAT_SINEMA_M,
} from '../../../sv-game/shared/tangga/melayang';
import { cleanTangga, type SetelanTangga, setelanTanggaBawaan } from '../../../sv-game/shared/tangga/setelan';
import type { Tim } from '../../../sv-game/shared/tim';
import { dasarDefinisi } from './dasar-definisi';
import type { DefinisiGame } from './tipe';

/**
 * `||` rather than `??`, so an empty version name falls back to `v1` as well.
 */
const VERSI_TANGGA_BAWAAN: string = ADMIN_BERLAKU?.versi || 'v1';

/** Steps that a classic action moves; a like counts one, whatever the rules make of it. */
export function tanggaAksi(kind: string, n: unknown = 1, koin = 0): number {
  // When kind, count and coins fit together, the coins set the steps; otherwise the table value is
  // multiplied by the count. An unknown kind gives 0.
  if (aksiTanggaSesuaiKoin(kind, n, koin)) return tanggaDariKoin(koin);
  return (ambilMilik(AKSI_TANGGA, kind)?.tangga ?? 0) * kaliAksi(n);
}

/** A gift's coins as one row of the classic ladder. */
export function pecahTampilTangga(koin: number, join: Partial<Pick<SetelanJoin, 'tanggaAksi'>> | null, tim: Tim) {
  // Tiers count from 1 and the list from 0: 150 coins are tier 4, so `i` is 3.
  const i = tingkatTanggaDariKoin(koin) - 1;
  // `join.tanggaAksi` is the streamer's own list of kinds for each team, not the function above.
  // An empty or missing entry falls back to the kind for these coins, such as `turun4` for 150
  // coins of `mundur`.
  const kind = join?.tanggaAksi?.[tim]?.[i] || kindTanggaDariKoin(koin, tim);
  return [{ i, kali: 1, kind, tangga: tanggaDariKoin(koin) }];
}

/**
 * `koin` is unknown on purpose: it is checked before use, and a bad list gives way to the built-in
 * prices.
 */
interface BahanTingkat {
  papan?: { koin?: unknown };
  aturan?: { tanggaKoin?: number };
}

/** The ten melayang tiers at a document's prices; `lajuMaks` and `laju` are steps a second. */
export const tabelTingkatMelayang = (lajuMaks = LAJU_MAKS_M, setelan: BahanTingkat | null = null) =>
  (koinSah(setelan?.papan?.koin) ?? KOIN_TINGKAT_M).map((koin, i) => {
    const tingkat = i + 1;
    // With a rate in the rules the steps are coins times rate, for example 20 coins at 2 make 40.
    const tangga = tanggaGiftM(setelan?.aturan, koin);
    // The duration depends on the speed limit, and `laju` below is the average that follows from
    // it: 1978 steps in about 19.94 seconds are some 99 a second, just under a limit of 100.
    const dur = durDorong(tangga, lajuMaks);
    return {
      tingkat,
      koin,
      naik: KIND_MELAYANG.maju[i],
      turun: KIND_MELAYANG.mundur[i],
      tangga,
      dur,
      laju: tangga / dur,
      sinema: tingkat >= TINGKAT_SINEMA_M,
      kuasai: tingkat >= TINGKAT_KUASAI_M,
    };
  });

export const DEFINISI_TANGGA: DefinisiGame<SetelanTangga> = {
  ...dasarDefinisi({
    id: GAME_ID_TANGGA,
    awalan: 'tg',
    AKSI: AKSI_TANGGA,
    AKSI_TIM: KIND_TINGKAT_TANGGA,
    kit: aturanEventTangga,
    sub: { maju: 'Bersama host: dorong ke puncak', mundur: 'Tarik host ke bawah & jebol tembok' },
    likeSegambar: true,
  }),
  nama: NAMA_TANGGA,
  clean: cleanTangga,
  setelanBawaan: setelanTanggaBawaan,
  VERSI_BAWAAN: VERSI_TANGGA_BAWAAN,
  efekAksi: (kind, n) => teksAksiTangga(kind, n),
  pecahTangga: pecahTampilTangga,
  layarTetap: true,
  latar: ['tegak'],
  // Only the melayang version pays gifts by the board; in the others the gift rows count.
  lewatPapan: ({ versi }) => versi === 'melayang',
  kendali: 'Anda memanjat menara: D / → maju, Spasi lompat ke anak tangga berikutnya (atau tombol di layar).',
  // The text is for a single like; scale and rules are ignored.
  ketLike: (tim) => teksEfekTangga(tim, 1),
  meter: (kind) => ambilMilik(AKSI_TANGGA, kind)?.tangga ?? 0,
};
