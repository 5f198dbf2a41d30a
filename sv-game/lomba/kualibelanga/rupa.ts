/*
 * Gathers what the shared stage needs to look like this game: colours, action info, quality
 * presets, texts, layout and camera. The values come from the palette, the shared game tables and
 * `tetapan`, and are joined here into one object that the state and the stage both use. It holds
 * no race state.
 */
import { AKSI, GAME_ID, GOLONGAN_LABEL, LETAK_HUD } from '../../shared/kualibelanga';
import { infoAksiLomba, type PresetKualitas, type RupaLomba } from '../mesin/pentas/rupa';
import { RUPA_HUD_KUALIBELANGA } from './hud/rupa';
import { PALET_KUALIBELANGA, WARNA_TIM_KUALIBELANGA } from './palet';
import * as TETAPAN from './tetapan';

export interface PresetKualibelanga extends PresetKualitas {
  /** Glow layers, the ghosts of a warp, and the HUD's ornaments. */
  pendar: boolean;
  bayangWarp: boolean;
  hiasHud: boolean;
}

/**
 * Narrows the general types, so that this game's drawing code can read its own colours and preset
 * switches without a cast.
 */
export interface RupaKualibelanga extends RupaLomba {
  palet: typeof PALET_KUALIBELANGA;
  preset: readonly PresetKualibelanga[];
}

/**
 * The order matters: the state keeps the quality as an index, with 'tinggi' at 2. An index outside
 * the list, such as 7, gives 'sedang', so that name must stay in the table.
 */
export const PRESET_KUALITAS_KUALIBELANGA: readonly PresetKualibelanga[] = [
  { nama: 'rendah', partikel: 90, dpr: 1, pendar: false, bayangWarp: false, hiasHud: false, aset: 'rendah' },
  { nama: 'sedang', partikel: 160, dpr: 1.25, pendar: true, bayangWarp: true, hiasHud: true, aset: 'sedang' },
  { nama: 'tinggi', partikel: 220, dpr: 1.5, pendar: true, bayangWarp: true, hiasHud: true, aset: 'tinggi' },
];

const INFO_AKSI_KUALIBELANGA = infoAksiLomba(AKSI);
const LABEL_TIM_KUALIBELANGA = GOLONGAN_LABEL;
const JUDUL_PANDUAN_KUALIBELANGA = { bantuan: 'Tim KUALI ▶', musuh: '◀ Tim BELANGA' } as const;

/**
 * One shared object, not a copy for each stage, so a change made to it at run time would show
 * wherever it is used. `ySalip` is derived: it lies 90 above the midpoint of the two runners'
 * ground lines, and moves along when either line does.
 */
export const RUPA_KUALIBELANGA: RupaKualibelanga = {
  game: GAME_ID,
  palet: PALET_KUALIBELANGA,
  warnaTim: WARNA_TIM_KUALIBELANGA,
  info: INFO_AKSI_KUALIBELANGA,
  preset: PRESET_KUALITAS_KUALIBELANGA,
  letakHud: LETAK_HUD,
  teks: {
    labelTim: LABEL_TIM_KUALIBELANGA,
    namaPelari: TETAPAN.NAMA_PELARI_KUALIBELANGA,
    judulPanduan: JUDUL_PANDUAN_KUALIBELANGA,
    gelar: TETAPAN.GELAR_MULUS_LOMBA,
  },
  hud: RUPA_HUD_KUALIBELANGA,
  tata: {
    spanduk: TETAPAN.KOTAK_SPANDUK_LOMBA,
    angkaHitung: TETAPAN.ANGKA_HITUNG_LOMBA,
    angkaHitungBesar: TETAPAN.ANGKA_HITUNG_BESAR_LOMBA,
    kartuHasil: TETAPAN.KOTAK_KARTU_HASIL_LOMBA,
    kartuIkutRuang: false,
    kolomMini: TETAPAN.KOLOM_KARTU_MINI_LOMBA,
    maksKartuMini: TETAPAN.MAKS_KARTU_MINI_LOMBA,
    kartuSedang: TETAPAN.KARTU_SEDANG_LOMBA,
    garisSplash: TETAPAN.GARIS_SPLASH_LOMBA,
    labelSplash: TETAPAN.JANGKAR_LABEL_SPLASH_LOMBA,
    yDuel: TETAPAN.Y_DUEL_SPLASH_LOMBA,
  },
  benihVisual: 20261016,
  kamera: {
    fokus: { x: TETAPAN.X_PELARI_LOMBA, y: 420 },
    diam: { x: TETAPAN.X_PELARI_LOMBA, y: 415 },
    ySalip: (TETAPAN.Y_TANAH_PELARI_LOMBA + TETAPAN.Y_TANAH_SAINGAN_LOMBA) / 2 - 90,
    yFoto: 425,
    yAdu: 405,
    zoom: TETAPAN.ZOOM_KAMERA_LOMBA,
  },
};
