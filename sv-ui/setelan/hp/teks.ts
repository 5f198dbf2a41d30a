/*
 * Builds the short sentences that the phone shows beside gift rows, tiers and free triggers. Each
 * text starts from the game's definition and the document's rules, so it follows the arena's
 * scale, the two-camp mode and the game's own wording where it has any. Numbers are joined to
 * their units with a fixed space as the last step, which keeps the earlier steps free to use plain
 * spaces.
 */
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import type { AturanDuaKubu } from '../../../sv-game/shared/dua-kubu';
import { efekGift } from '../../../sv-game/shared/pacu3';
import { fmtMeterTanjakan } from '../../../sv-game/shared/tanjakan/meter';
import { formatAngka } from '../../inti/dasar/angka';
import { ambilDefinisiGame, type BarisEvent, type DokumenGame } from '../../inti/model-game/definisi';
import { SPASI_TETAP } from '../../kit/huruf';
import { barisTingkatDuaKubu, teksJarakMeter } from '../dua-kubu/model';
import { meterGratisTanjakan } from '../tanjakan/meter';
import { EFEK_BARIS_GAME, koinBarisHp } from './model-baris';
import {
  ATUR_GRATIS_HP,
  bayarGratis,
  LABEL_PEMICU_GRATIS,
  type PemicuGratis,
  pemicuGratisNyala,
  rapikanSpasiSatuan,
  type TingkatGratis,
} from './model-gratis';

// What the phone's panels say of a gift row and of the free triggers.

const rekatSatuan = (teks: string): string => teks.replace(/(\d) (?=(?:m|tangga)\b)/g, `$1${SPASI_TETAP}`);

/** The id of a row that was made from a cell of the board. */
const BARIS_PAPAN = /^p-(maju|mundur)-(\d+)$/;

/**
 * Picks the most specific source first: the board cell, then the game's own text for the phone,
 * then the general effect from the game's definition. A game without a definition gives "".
 */
function efekBaris(gameId: string, baris: BarisEvent, { aturan, papan }: DokumenGame): string {
  const sel = gameId === 'pacu3' && BARIS_PAPAN.exec(baris.id);
  // The id counts columns from 1 and the array from 0, so `p-maju-3` reads `papan.koin[2]` for the
  // `maju` side.
  if (sel && papan) return efekGift(aturan, sel[1], papan.koin[Number(sel[2]) - 1]);
  const koin = koinBarisHp(gameId, baris);
  const milikGame = ambilMilik(EFEK_BARIS_GAME, gameId)?.[0];
  if (milikGame) return milikGame(baris, koin).teks;
  const def = ambilDefinisiGame(gameId);
  if (!def) return '';
  const skala = def.skalaArena(aturan);
  const { kind, n = 1 } = baris.aksi;
  // The coin-based effect needs a price above zero; without one the text comes from the action
  // alone.
  const efek = def.efekKoin && koin > 0 ? def.efekKoin(kind, koin, skala) : def.efekAksi(kind, skala);
  // `n` is how often the action runs, and a single run is not marked.
  return n > 1 ? `${efek} ×${n}` : efek;
}

export const efekBarisHp = (gameId: string, baris: BarisEvent, dokumen: DokumenGame): string =>
  rekatSatuan(efekBaris(gameId, baris, dokumen));

/** The tiers that a follow or a share can run. `duaKubu`: a race's two-camp rules while that mode is in force. */
export function tingkatGratisHp(gameId: string, dokumen: DokumenGame, duaKubu?: AturanDuaKubu): TingkatGratis[] {
  const def = ambilDefinisiGame(gameId);
  if (!def) return [];
  // These lists run in parallel: index `i` is the same tier in `tangga`, `tanggaAksi.maju` and
  // `tanggaAksi.mundur`.
  const { tangga, tanggaAksi } = dokumen.join;
  const skala = def.skalaArena(dokumen.aturan);
  const label = (kind: string) => ambilMilik(def.AKSI, kind)?.label ?? kind;
  const tingkatKubu = duaKubu && barisTingkatDuaKubu(gameId, duaKubu.tangga, duaKubu.mKoin);
  return tanggaAksi.maju.map((kind, i) => {
    if (tingkatKubu) {
      // Both camps run the same action.
      const { no, nama, meter } = tingkatKubu[i];
      // The empty `mundur` tells the tier button that there is no second action, so it names one
      // action and uses the text for both teams.
      return { i, no, efek: rekatSatuan(teksJarakMeter(meter)), maju: nama, mundur: '' };
    }
    // Falls back to the plain action text when the game has no coin-based effect or that effect
    // gives nothing.
    const efek = def.efekKoin?.(kind, tangga[i], skala) ?? def.efekAksi(kind, skala);
    // The leading sign is cut, so "−3 m" becomes "3 m", because one tier text stands for two teams
    // that push in opposite directions.
    return {
      i,
      no: i + 1,
      efek: rekatSatuan(efek.replace(/^[+−-]\s*/, '')),
      maju: label(kind),
      mundur: label(tanggaAksi.mundur[i]),
    };
  });
}

/** How far one like push reaches in the mode that is played. */
export const nilaiLikeHp = (gameId: string, { aturan }: DokumenGame, duaKubu?: AturanDuaKubu): number =>
  duaKubu?.likeMeter ?? Number(aturan[ATUR_GRATIS_HP[gameId].kunciLike]);

/**
 * Describes one trigger in a line. The off state is answered first, then comment and like, so the
 * code after them deals only with follow and share.
 */
export function ketPemicuGratisHp(
  gameId: string,
  dokumen: DokumenGame,
  pemicu: PemicuGratis,
  duaKubu?: AturanDuaKubu,
): string {
  const { join, aturan } = dokumen;
  // A game that has no entry here still gets a text, through the defaults further down.
  const { perTim, teksLike, ketKomentar } = ambilMilik(ATUR_GRATIS_HP, gameId) ?? {};
  const bayar = bayarGratis(gameId, aturan);
  if (!pemicuGratisNyala(join, pemicu)) {
    return pemicu === 'komentar'
      ? 'Mati · nyalakan agar kata tim memasukkan penonton ke tim'
      : `Mati · nyalakan agar ${LABEL_PEMICU_GRATIS[pemicu].toLowerCase()} memberi aksi`;
  }
  if (pemicu === 'komentar') return ketKomentar ?? 'Ketik kata ini = masuk tim itu (tanpa mendorong)';
  if (pemicu === 'like') {
    // With an action per team, the like's distance says nothing, so the chosen action is named
    // instead. Otherwise `aturan` is passed along because a like value of 0 may mean an automatic
    // distance that depends on the other rules.
    const hasil =
      perTim && bayar === 'aksi'
        ? '1 kali aksi pilihan'
        : (teksLike?.(nilaiLikeHp(gameId, dokumen, duaKubu), aturan) ?? '1 dorongan');
    return rapikanSpasiSatuan(`Tiap ${formatAngka(join.likeTiap)} like dari satu penonton = ${hasil} untuk timnya`);
  }
  const follow = aturan.followSekali ? 'Sekali per penonton' : 'Tiap follow';
  const umum = pemicu === 'follow' ? follow : `Jeda ${formatAngka(aturan.shareJeda)} dtk per penonton`;
  // A game with limits of its own says them.
  const milikGame = ambilDefinisiGame(gameId)?.gratisTetap?.[pemicu].ket ?? umum;
  // A game's own wording is either a fixed text or a function of the document.
  const kapan = typeof milikGame === 'string' ? milikGame : milikGame(dokumen);
  // Functions, so that only the payment in force is worked out; the metre one uses a calculation
  // made for tanjakan.
  const hasil = {
    aksi: () => (perTim ? 'aksi pilihan' : 'aksi'),
    // The rule's key is built from the trigger: follow reads `followDorong`, so 7 gives "7
    // dorongan".
    dorongan: () => `${formatAngka(aturan[`${pemicu}Dorong`])} dorongan`,
    meter: () => `${fmtMeterTanjakan(meterGratisTanjakan(dokumen, pemicu).kini)}${SPASI_TETAP}m`,
  };
  return rapikanSpasiSatuan(`${kapan} · ${hasil[bayar]()} untuk tim penonton`);
}

/** `selesai` is what stands there after a save. */
export const teksSimpanHp = (simpan: string, selesai = ''): string =>
  ambilMilik({ menyimpan: 'Menyimpan…', gagal: 'Gagal tersimpan. Coba lagi.', tersimpan: selesai }, simpan) ?? '';
