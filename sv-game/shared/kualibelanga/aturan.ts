/*
 * Describes the race's rules and its overlay as tables of fields, and derives from each table a
 * cleaner and the type of what it returns. Fields common to the races come from the shared tables;
 * only the rest is set here.
 */
import { bentuk, boolean } from '../bersih/bentuk';
import { angkaAturan, MEDAN_ATURAN_LOMBA as UMUM, ukuranLomba } from '../lomba/aturan';
import { letakHudLomba, medanOverlayLomba } from '../lomba/overlay';
import { GOLONGAN_LABEL, RENTANG } from './aksi';

/**
 * Feeds the rule's default, the middle preset and the sizes taken from ukuranLomba, so that the
 * three stay in step.
 */
const DURASI_BAWAAN = 200;

/** The race lengths that the settings offer. */
export const DURASI_PRESET = [
  [120, 'Singkat'],
  [DURASI_BAWAAN, 'Biasa'],
  [300, 'Panjang'],
] as const;

export const { langkahFinis, lajuLomba } = ukuranLomba(DURASI_BAWAAN);

/**
 * Only fields listed here survive cleaning; a new rule that is missing from this table is dropped
 * from saved settings.
 */
const ATURAN = bentuk({
  durasi: angkaAturan(DURASI_BAWAAN, RENTANG.durasi),
  karet: UMUM.karet,
  hostKuat: UMUM.hostKuat,
  /** Holding the control keeps hopping. */
  santai: boolean(true),
  sprintAkhir: UMUM.sprintAkhir,
  hitungAkhir: UMUM.hitungAkhir,
  lambatAkhir: UMUM.lambatAkhir,
  skalaLambat: UMUM.skalaLambat,
  jedaHasil: UMUM.jedaHasil,
  likeMeter: UMUM.likeMeter,
  targetWin: UMUM.targetWin,
  seriPiala: UMUM.seriPiala,
  /** A team's coins for one parade; 0 has none. */
  pawaiKoin: angkaAturan(300, RENTANG.pawaiKoin),
  sinematik: UMUM.sinematik,
  followSekali: UMUM.followSekali,
  shareJeda: UMUM.shareJeda,
  suara: UMUM.suara,
  cara: UMUM.cara,
  duakubu: UMUM.duakubu,
});
export type AturanKualibelanga = ReturnType<typeof ATURAN.bersihkan>;
export const cleanAturan = (masuk?: unknown): AturanKualibelanga => ATURAN.bersihkan(masuk);

export const LETAK_HUD = letakHudLomba(GOLONGAN_LABEL, { nama: 'Status loncat', kotak: [470, 545, 230, 66] });

const OVERLAY = bentuk(medanOverlayLomba(LETAK_HUD, { pawai: boolean(true) }));
export type OverlayKualibelanga = ReturnType<typeof OVERLAY.bersihkan>;
export const cleanOverlay = (masuk?: unknown): OverlayKualibelanga => OVERLAY.bersihkan(masuk);
/**
 * Built once and shared by its readers; Readonly guards just the top level against writes.
 */
export const OVERLAY_BAWAAN: Readonly<OverlayKualibelanga> = OVERLAY.bawaan();
