import { hitungMeterKoin } from '../aturan/penonton';
import { bentuk, pilihan } from '../bersih/bentuk';
import { ambilMilik, jepit, keRekam, type Rekam } from '../bersih/saring';
import { meterDariKoin } from '../dua-kubu';
import { KIND_TINGKAT, teksMeter } from '../lomba/aksi';
import { angkaAturan, MEDAN_ATURAN_LOMBA as UMUM, ukuranLomba } from '../lomba/aturan';
import { meterLikeDokumen } from '../lomba/event';
import { letakHudLomba, medanOverlayLomba } from '../lomba/overlay';
import { AKSI, GOLONGAN_LABEL, RENTANG } from './aksi';

const DURASI_BAWAAN = 180;

/** The race lengths that the settings offer. */
export const DURASI_PRESET = [
  [120, 'Singkat'],
  [DURASI_BAWAAN, 'Biasa'],
  [300, 'Panjang'],
] as const;

export const { langkahFinis, lajuLomba } = ukuranLomba(DURASI_BAWAAN);

export const KESULITAN = ['mudah', 'sedang', 'sulit'] as const;
export type KesulitanPacu3 = (typeof KESULITAN)[number];
export const KESULITAN_LABEL: Readonly<Record<KesulitanPacu3, string>> = {
  mudah: 'Mudah',
  sedang: 'Sedang',
  sulit: 'Sulit',
};
/** Seconds on either side of a drum beat in which a tap is on the beat. */
export const JENDELA_KETUKAN: Readonly<Record<KesulitanPacu3, number>> = { mudah: 0.14, sedang: 0.1, sulit: 0.065 };
/** Per cent of the race's pace that the crew adds at full strength, by tens of the chain. */
export const LAJU_RANTAI: readonly number[] = [2, 3, 4, 5, 6];

const ATURAN = bentuk({
  durasi: angkaAturan(DURASI_BAWAAN, RENTANG.durasi),
  karet: UMUM.karet,
  hostKuat: UMUM.hostKuat,
  kesulitan: pilihan(KESULITAN, 'sedang'),
  sprintAkhir: UMUM.sprintAkhir,
  hitungAkhir: UMUM.hitungAkhir,
  lambatAkhir: UMUM.lambatAkhir,
  skalaLambat: UMUM.skalaLambat,
  jedaHasil: UMUM.jedaHasil,
  likeMeter: UMUM.likeMeter,
  targetWin: UMUM.targetWin,
  seriPiala: UMUM.seriPiala,
  /** Likes that call the drum troupe once; 0 never calls it. */
  kompangLike: angkaAturan(500, RENTANG.kompangLike),
  sinematik: UMUM.sinematik,
  followSekali: UMUM.followSekali,
  /** Metres a coin; 0 goes by the coin curve. */
  mKoin: angkaAturan(0, RENTANG.mKoin),
  /** Like pushes for a follow and for a share, and of a team in a second. The service applies these three. */
  followDorong: angkaAturan(3, RENTANG.followDorong),
  shareDorong: angkaAturan(3, RENTANG.shareDorong),
  likeMaksDtk: angkaAturan(30, RENTANG.likeMaksDtk),
  shareJeda: UMUM.shareJeda,
  suara: UMUM.suara,
  cara: UMUM.cara,
  duakubu: UMUM.duakubu,
});
export type AturanPacu3 = ReturnType<typeof ATURAN.bersihkan>;
export const cleanAturan = (masuk?: unknown): AturanPacu3 => ATURAN.bersihkan(masuk);
export const ATURAN_BAWAAN: Readonly<AturanPacu3> = ATURAN.bawaan();

/** A document's rules. Older documents gave a follow and a share as a tier of the join ladder: as many metres in like pushes. */
export function isiDorongGratisPacu3(dok: unknown): Rekam {
  const aturan = { ...keRekam(keRekam(dok).aturan) };
  const join = keRekam(keRekam(dok).join);
  for (const cara of ['follow', 'share']) {
    const { tingkat } = keRekam(join[cara]);
    if (typeof tingkat !== 'number' || !Number.isFinite(tingkat)) continue;
    const { meter } = AKSI[KIND_TINGKAT.maju[jepit(Math.floor(tingkat), 0, KIND_TINGKAT.maju.length - 1)]];
    aturan[`${cara}Dorong`] ??= Math.max(1, Math.round(meter / meterLikeDokumen(dok)));
  }
  return aturan;
}

export const meterKoinAturan = (aturan: unknown, koin: unknown): number =>
  hitungMeterKoin(keRekam(aturan).mKoin, koin, meterDariKoin);

/** Metres of one gift of a kind; an unknown kind has none. */
export function meterAksi(aturan: unknown, kind: unknown): number {
  const aksi = ambilMilik(AKSI, kind);
  if (!aksi) return 0;
  return aksi.khusus ? meterLikeDokumen({ aturan }) : meterKoinAturan(aturan, aksi.koin);
}

/** What a gift of so many coins does for a team: "+450 m". */
export const efekGift = (aturan: unknown, tim: string, koin: unknown): string =>
  teksMeter(tim === 'mundur' ? 'mundur' : 'maju', meterKoinAturan(aturan, koin));

export const LETAK_HUD = letakHudLomba(GOLONGAN_LABEL, { nama: 'Kayuh Serempak', kotak: [450, 680, 260, 200] });

const OVERLAY = bentuk(medanOverlayLomba(LETAK_HUD, {}));
export type OverlayPacu3 = ReturnType<typeof OVERLAY.bersihkan>;
export const cleanOverlay = (masuk?: unknown): OverlayPacu3 => OVERLAY.bersihkan(masuk);
export const OVERLAY_BAWAAN: Readonly<OverlayPacu3> = OVERLAY.bawaan();
