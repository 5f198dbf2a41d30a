import { cleanGift, type GiftSel } from '../aturan/gift';
import { cleanPapan, type PapanGift, papanBawaan, petaGift, tingkatTerdekat } from '../aturan/papan-gift';
import { bentuk, bulat, pecahan, pilihan } from '../bersih/bentuk';
import { adalahRekam, ambilMilik, keDaftar, keRekam, pilihMedan, type Rekam } from '../bersih/saring';
import { idGift, KATA_IKUT_MAKS, kataKomentar, nyala, rpKoin } from '../roblox/medan';
import { kolomDariSel } from '../roblox/sel';
import type { BarisBawaanRoblox, BarisGiftRoblox } from '../roblox/tipe';
import { SINEMATIK } from '../tangga/aturan';
import { AKSI_M, AKSI_SISI_M, aksiMSah, aksiTingkatM, LAMA_KE_M, SISI_M, type Sisi, sisiKeTim } from './aksi';

export const FORMAT_M = 2;
export const KATA_IKUT: readonly string[] = ['ikut', 'join', 'gas'];

/** The side of a gift that is not on the board, and of a free trigger: "tim" is the viewer's own. */
export const LAIN = ['tim', 'naik', 'turun'] as const;
export const SISI_GRATIS = LAIN;
export type PilihanSisi = (typeof LAIN)[number];

export const JENIS_GRATIS_M = ['like', 'follow', 'share'] as const;
export type JenisGratisM = (typeof JENIS_GRATIS_M)[number];
export const TINGKAT_GRATIS_MAKS_M = 6;
export const GRATIS_TANGGA_MAKS_M = 20_000;
/** Of the numbers of a free trigger: likes for one push, seconds between two shares, steps of a push. */
export const RENTANG_GRATIS_M = {
  tiap: { min: 1, maks: 1000 },
  jeda: { min: 0, maks: 600 },
  tangga: { min: 1, maks: GRATIS_TANGGA_MAKS_M },
};

export const NAIK_BAWAAN_M: readonly BarisBawaanRoblox[] = [{ giftId: '5655', gift: 'Rose', koin: 1, aksi: '' }];
export const TURUN_BAWAAN_M: readonly BarisBawaanRoblox[] = [{ giftId: '5269', gift: 'TikTok', koin: 1, aksi: '' }];

// ---------------------------------------------------------------- rules

const ATURAN = bentuk({
  /** Each step of a push against a wall costs it one point. */
  hpTembok: bulat(1000, { min: 100, maks: 10_000 }),
  /** The count for which the host must hold the summit. */
  hitung: bulat(10, { min: 3, maks: 30 }),
  /** Steps a coin; 0 goes by the curve. */
  tanggaKoin: pecahan(0, { min: 0, maks: 1000, desimal: 2 }),
  likeMaksDtk: bulat(30, { min: 1, maks: 1000 }),
  /** The last counts that take 1.6 s each. */
  lambatAkhir: bulat(3, { min: 0, maks: 5 }),
  /** Holding D at a stone's edge jumps; the avatar walks and jumps by itself. */
  dOtomatis: nyala,
  bantuJalan: (masuk) => masuk !== undefined && masuk !== false,
  sinematik: pilihan(SINEMATIK, 'penuh'),
});
export type AturanMenara = ReturnType<typeof ATURAN.bersihkan>;
export const cleanAturanM = (masuk?: unknown): AturanMenara => ATURAN.bersihkan(masuk);
export const ATURAN_BAWAAN_M: Readonly<AturanMenara> = ATURAN.bawaan();
export const RENTANG_ATURAN_M = ATURAN.rentang;

/** What the Roblox game needs of the rules. */
export const aturanDuniaM = (aturan: unknown) =>
  pilihMedan(cleanAturanM(aturan), 'hpTembok', 'hitung', 'lambatAkhir', 'dOtomatis', 'bantuJalan', 'sinematik');

// ---------------------------------------------------------------- join words and free triggers

export interface PemicuGratisM {
  on: boolean;
  sisi: PilihanSisi;
  /** The tier of the action that it runs, and the steps of one push. */
  tingkat: number;
  tangga: number;
}

/** The tiers of the actions that documents of format 1 knew as 1 to 4. */
const TINGKAT_LAMA = [1, 3, 5, 6];

/** `lain` reads the trigger's own field. A bare boolean is the trigger's switch. */
function cleanGratisM<T>(masuk: unknown, formatLama: boolean, lain: (isi: Rekam) => T): PemicuGratisM & T {
  const isi = typeof masuk === 'boolean' ? { on: masuk } : keRekam(masuk);
  const tingkat = formatLama
    ? TINGKAT_LAMA[bulat(1, { min: 1, maks: TINGKAT_LAMA.length })(isi.tingkat) - 1]
    : bulat(1, { min: 1, maks: TINGKAT_GRATIS_MAKS_M })(isi.tingkat);
  const tangga = bulat(AKSI_M[aksiTingkatM('naik', tingkat)].tangga, RENTANG_GRATIS_M.tangga)(isi.tangga);
  return { on: nyala(isi.on), sisi: pilihan(SISI_GRATIS, 'tim')(isi.sisi), tingkat, ...lain(isi), tangga };
}

/** No word has two meanings: the team words differ, and neither is a join word. */
function cleanKata(gratis: Rekam) {
  const kataNaik = kataKomentar(gratis.kataNaik) || 'naik';
  const diminta = kataKomentar(gratis.kataTurun) || 'turun';
  const pengganti = kataNaik === 'turun' ? 'naik' : 'turun';
  const kataTurun = diminta === kataNaik ? pengganti : diminta;
  const semua = new Set((Array.isArray(gratis.kataIkut) ? gratis.kataIkut : KATA_IKUT).map(kataKomentar));
  const kataIkut = [...semua].filter((kata) => ![kataNaik, kataTurun, ''].includes(kata)).slice(0, KATA_IKUT_MAKS);
  return { kataIkut, kataNaik, kataTurun };
}

function cleanBlokGratis(gratis: Rekam, formatLama: boolean) {
  return {
    ...cleanKata(gratis),
    ikutNama: nyala(gratis.ikutNama),
    ingat: nyala(gratis.ingat),
    like: cleanGratisM(gratis.like, formatLama, ({ tiap }) => ({ tiap: bulat(10, RENTANG_GRATIS_M.tiap)(tiap) })),
    follow: cleanGratisM(gratis.follow, formatLama, ({ sekali }) => ({ sekali: nyala(sekali) })),
    share: cleanGratisM(gratis.share, formatLama, ({ jeda }) => ({ jeda: bulat(20, RENTANG_GRATIS_M.jeda)(jeda) })),
  };
}
export type GratisMenara = ReturnType<typeof cleanBlokGratis>;
export const GRATIS_BAWAAN_M: Readonly<GratisMenara> = cleanBlokGratis({}, false);

// ---------------------------------------------------------------- the board

/** A row's tier: that of its action, on whichever side that is, else the one that its coins reach. */
function tingkatBaris(aksi: unknown, koin: number): number {
  const id = ambilMilik(LAMA_KE_M, aksi) ?? aksi;
  return aksiMSah(id) ? AKSI_M[id].tingkat : tingkatTerdekat(koin);
}

/** The board of a document that has only columns. The first row of a gift and of a cell holds. */
export function papanDariKolomM(naik: unknown, turun: unknown): PapanGift {
  const selKosong = (): GiftSel[][] => AKSI_SISI_M.naik.map(() => []);
  const papan = { gift: { maju: selKosong(), mundur: selKosong() } };
  const kolom = { naik, turun };
  let terisi = false;
  for (const sisi of SISI_M) {
    for (const baris of keDaftar(kolom[sisi]).filter(adalahRekam)) {
      const gift = cleanGift({ gift: baris.gift, giftId: idGift(baris.giftId), koin: baris.koin });
      if (!gift || petaGift(papan, gift)) continue;
      const sel = papan.gift[sisiKeTim(sisi)][tingkatBaris(baris.aksi, gift.koin) - 1];
      if (sel.length === 0) sel.push(gift);
      terisi = true;
    }
  }
  return terisi ? cleanPapan(papan) : papanBawaan();
}

function papanDokumen({ papan, naik, turun }: Rekam): PapanGift {
  if (adalahRekam(papan)) return cleanPapan(papan);
  if (!Array.isArray(naik) && !Array.isArray(turun)) return papanBawaan();
  return papanDariKolomM(Array.isArray(naik) ? naik : NAIK_BAWAAN_M, Array.isArray(turun) ? turun : TURUN_BAWAAN_M);
}

const kolomDariPapanM = ({ gift, koin }: PapanGift, sisi: Sisi): BarisGiftRoblox[] =>
  kolomDariSel(gift[sisiKeTim(sisi)], koin, AKSI_SISI_M[sisi]);

// ---------------------------------------------------------------- the document

const DONASI = bentuk({
  rpKoin,
  /** A donation whose message holds `kata` puts its giver into team TURUN. */
  kataTurun: nyala,
  kata: (masuk) => kataKomentar(masuk) || 'turun',
});
export const DONASI_BAWAAN = DONASI.bawaan();

/** `naik` and `turun` are the board read back as columns. */
export interface SetelanMenara extends Record<Sisi, BarisGiftRoblox[]> {
  format: typeof FORMAT_M;
  papan: PapanGift;
  lain: PilihanSisi;
  donasi: typeof DONASI_BAWAAN;
  gratis: GratisMenara;
  aturan: AturanMenara;
}

export function cleanMenaraM(masuk?: unknown): SetelanMenara {
  const dok = keRekam(masuk);
  const papan = papanDokumen(dok);
  return {
    format: FORMAT_M,
    papan,
    naik: kolomDariPapanM(papan, 'naik'),
    turun: kolomDariPapanM(papan, 'turun'),
    lain: pilihan(LAIN, 'tim')(dok.lain),
    donasi: DONASI.bersihkan(dok.donasi),
    gratis: cleanBlokGratis(keRekam(dok.gratis), dok.format === 1),
    aturan: cleanAturanM(dok.aturan),
  };
}

export const setelanBawaanM = (): SetelanMenara => cleanMenaraM();
