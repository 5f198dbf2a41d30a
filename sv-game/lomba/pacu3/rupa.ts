/*
 * Gathers the race's fixed look and layout into one record, which `buatPentasPacu3` hands to the
 * stage. Boxes, texts and colours come ready from other modules; the action info and the camera
 * heights are worked out here, once, when the module loads. A later change to a setting would
 * therefore not reach the record.
 */
import { AKSI, GAME_ID, GOLONGAN_LABEL, LETAK_HUD, NAMA_JALUR_PACU3 } from '../../shared/pacu3';
import { infoAksiLomba, type PresetKualitas, type RupaLomba } from '../mesin/pentas/rupa';
import { RUPA_HUD_PACU3 } from './hud/rupa';
import { GELAR_RANTAI_PACU3 } from './inti/kayuh';
import { PALET_PACU3, WARNA_TIM_PACU3 } from './palet';
import * as TETAPAN from './tetapan';

export interface PresetPacu3 extends PresetKualitas {
  /** Rows of ripples on the water. */
  riak: number;
}

export interface RupaPacu3 extends RupaLomba {
  palet: typeof PALET_PACU3;
  preset: readonly PresetPacu3[];
}

/**
 * Runs from the lightest preset to the heaviest, with particles, pixel ratio and ripple rows
 * rising together.
 */
const PRESET_KUALITAS_PACU3: readonly PresetPacu3[] = [
  { nama: 'rendah', partikel: 90, dpr: 1, riak: 14, aset: 'rendah' },
  { nama: 'sedang', partikel: 160, dpr: 1.25, riak: 28, aset: 'sedang' },
  { nama: 'tinggi', partikel: 220, dpr: 1.5, riak: 40, aset: 'tinggi' },
];

export const INFO_AKSI_PACU3 = infoAksiLomba(AKSI);

const { X_JALUR_TUAN_PACU3: X_TUAN, Y_AIR_PACU3: Y_AIR } = TETAPAN;
/**
 * Canvas y grows downwards, so this is 60 units above the `maju` water line. The resting camera
 * and the photo share it.
 */
const Y_FOKUS = Y_AIR.maju - 60;

/**
 * `ySalip` lies 40 units above the midpoint of the two water lines: lines at 600 and 500 would
 * give 510.
 */
export const RUPA_PACU3: RupaPacu3 = {
  game: GAME_ID,
  palet: PALET_PACU3,
  warnaTim: WARNA_TIM_PACU3,
  info: INFO_AKSI_PACU3,
  preset: PRESET_KUALITAS_PACU3,
  letakHud: LETAK_HUD,
  teks: {
    labelTim: GOLONGAN_LABEL,
    namaPelari: NAMA_JALUR_PACU3,
    judulPanduan: { bantuan: 'Tim KAWAN ▶', musuh: '◀ Tim LAWAN' },
    gelar: GELAR_RANTAI_PACU3,
  },
  hud: RUPA_HUD_PACU3,
  tata: {
    spanduk: TETAPAN.KOTAK_SPANDUK_PACU3,
    angkaHitung: TETAPAN.ANGKA_HITUNG_PACU3,
    angkaHitungBesar: TETAPAN.ANGKA_HITUNG_BESAR_PACU3,
    kartuHasil: TETAPAN.KOTAK_KARTU_HASIL_PACU3,
    kartuIkutRuang: true,
    kolomMini: TETAPAN.KOLOM_KARTU_MINI_PACU3,
    maksKartuMini: TETAPAN.MAKS_KARTU_MINI_PACU3,
    kartuSedang: TETAPAN.KARTU_SEDANG_PACU3,
    garisSplash: TETAPAN.GARIS_SPLASH_PACU3,
    labelSplash: TETAPAN.JANGKAR_LABEL_SPLASH_PACU3,
    yDuel: TETAPAN.Y_DUEL_SPLASH_PACU3,
  },
  benihVisual: 20261018,
  kamera: {
    fokus: { x: X_TUAN, y: 600 },
    diam: { x: X_TUAN, y: Y_FOKUS },
    ySalip: (Y_AIR.maju + Y_AIR.mundur) / 2 - 40,
    yFoto: Y_FOKUS,
    yAdu: null,
    zoom: TETAPAN.ZOOM_KAMERA_PACU3,
  },
};
