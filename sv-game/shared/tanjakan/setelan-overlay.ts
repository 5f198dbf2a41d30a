import {
  bentuk,
  boolean,
  bulat,
  type IsiTabel,
  type Medan,
  pecahan,
  petaDari,
  pilihan,
  warnaHex,
} from '../bersih/bentuk';
import { adalahRekam, ambilMilik, keRekam, rapikanTeks, saringBool, saringReal } from '../bersih/saring';
import { OVERLAY_BAWAAN } from './dokumen-bawaan';
import { type AturanElemen, ELEMEN_BAWAAN, type ElemenKanvas, type IdElemen } from './elemen-kanvas';
import { type GayaHud, keGayaHud } from './gaya-hud';
import { LETAK_BAWAAN_3D, LETAK_BAWAAN_25D, letak } from './letak';
import { VERSI_PILIHAN, type VersiPilih } from './pilihan';
import { ELEMEN } from './tanpa-teks.tetap';
import {
  GAYA_WIDGET,
  type GayaWidget,
  type LetakBawaan,
  type LetakWidget,
  type PetaLetak,
  WIDGET_BERTEMA,
  WIDGET_HUD,
  type WidgetBertema,
  type WidgetHud,
} from './widget';

const BAWAAN = OVERLAY_BAWAAN;

const judul =
  (bawaan: string): Medan<string> =>
  (masuk) =>
    rapikanTeks(masuk, 16) || bawaan;

const MEDAN_PANEL = {
  kiri: judul('PAHLAWAN'),
  kanan: judul('PENJAHAT'),
  warnaKiri: warnaHex('#a6ef6a'),
  warnaKanan: warnaHex('#ff6b5e'),
  /** Lettering of the titles. */
  huruf: pilihan(['piksel', 'tegas', 'bulat'], 'piksel'),
  /** What a row shows: metres, action name, gift picture. */
  ket: boolean(true),
  nama: boolean(false),
  gift: boolean(true),
  /** An older document's switch of the free rows; today the join block has one a row. */
  gratis: boolean(true),
  /** An incoming gift lights up its row. */
  sorot: boolean(true),
  jarak: bulat(6, { min: 0, maks: 30 }),
  /** Sizes of the action and the gift picture, percent. */
  ukAksi: bulat(100, { min: 50, maks: 250 }),
  ukGift: bulat(100, { min: 50, maks: 250 }),
  posKet: pilihan(['samping', 'bawah'], 'samping'),
  gaya: pilihan(['A', 'B', 'C', 'D', 'klasik'], 'A'),
  arah: pilihan(['otomatis', 'tegak', 'datar'], 'otomatis'),
};
const PANEL = bentuk(MEDAN_PANEL);

/** Look of the two team panels. */
export type PanelTim = IsiTabel<typeof MEDAN_PANEL>;
const bersihkanPanelTim = PANEL.bersihkan;

/** Names that older documents gave the widget styles. */
const GAYA_LAMA: Readonly<Record<string, GayaWidget>> = {
  gelap: 'bawaan',
  terang: 'krom',
  warna: 'merah',
  garis: 'neon',
  polos: 'holo',
};
const TEMA = bentuk({
  gaya: (masuk: unknown) => pilihan(GAYA_WIDGET, 'bawaan')(ambilMilik(GAYA_LAMA, masuk) ?? masuk),
  /** Accent colour, "" for the style's own. */
  aksen: warnaHex(''),
});
export type TemaWidget = ReturnType<typeof TEMA.bersihkan>;

const bersihkanTemaWidget: Medan<Partial<Record<WidgetBertema, TemaWidget>>> = petaDari(
  (widget) => (WIDGET_BERTEMA as readonly string[]).includes(widget),
  (masuk) => (adalahRekam(masuk) ? TEMA.bersihkan(masuk) : null),
);

/** A widget's look: the streamer's theme, else the plain one. */
export const ambilTemaWidget = (
  overlay: { tema?: Partial<Record<string, TemaWidget>> } | null | undefined,
  widget: WidgetHud,
): TemaWidget => ({ gaya: 'bawaan', aksen: '', ...overlay?.tema?.[widget] });

function bersihkanLetak(masuk: Record<string, unknown>, bawaan: Readonly<LetakWidget>): LetakWidget {
  const { x, y, s, w } = masuk;
  const tepi = { min: 0, maks: 1, desimal: 3 };
  const hasil: LetakWidget = {
    x: pecahan(bawaan.x, tepi)(x),
    y: pecahan(bawaan.y, tepi)(y),
    s: pecahan(bawaan.s, { min: 0.4, maks: 2.5, desimal: 2 })(s),
  };
  if (saringReal(w, 0, 1, 0) > 0) hasil.w = pecahan(0, { min: 8, maks: 200, desimal: 1 })(w);
  return hasil;
}

/**
 * The built-in places that documents were saved with until the upright 3D view got its wider picture. Nobody chose them, so
 * today's hold there.
 */
const LETAK_LAMA_3D: PetaLetak = {
  tegak: {
    tembok: letak(0.041, 0.78, 1, 52),
    progres: letak(0.022, 0.141, 1, 65.7),
    tarik: letak(0.022, 0.235, 0.8),
    bensin: letak(0.58, 0.78, 1, 37.5),
    laju: letak(0.354, 0.842, 1.18),
    ronde: letak(0.022, 0.122, 0.85),
    efek: letak(0.047, 0.675),
    pahlawan: letak(0.02, 0.365, 0.9),
    splash: letak(0, 0.5, 0.7),
    papan: letak(0.022, 0.235, 0.78),
    wintarget: letak(0.705, 0.128, 0.87),
  },
  datar: {
    tarik: letak(0.32, 0.23, 0.7),
    ronde: letak(0.125, 0.23, 0.9),
    efek: letak(0.125, 0.3),
    notif: letak(0.57, 0.37, 0.9),
    papan: letak(0.32, 0.23, 0.7),
  },
};

function perbaruiLetak3D(peta: PetaLetak): PetaLetak {
  for (const arah of ['tegak', 'datar'] as const) {
    const bawaan: PetaLetak['tegak'] = BAWAAN.letak[arah];
    for (const widget of WIDGET_HUD) {
      const [kini, lama] = [peta[arah][widget], LETAK_LAMA_3D[arah][widget]];
      if (!kini || !lama || kini.x !== lama.x || kini.y !== lama.y || kini.s !== lama.s || kini.w !== lama.w) continue;
      const baru = bawaan[widget];
      if (baru) peta[arah][widget] = { ...baru };
      else delete peta[arah][widget];
    }
  }
  return peta;
}

/** Widgets without a position are left out: the view's default then holds for them. */
function bersihkanLetakWidget(masuk: unknown, bawaan: LetakBawaan = LETAK_BAWAAN_3D): PetaLetak {
  const hasil: PetaLetak = { tegak: {}, datar: {} };
  for (const arah of ['tegak', 'datar'] as const) {
    const peta = keRekam(keRekam(masuk)[arah]);
    for (const widget of WIDGET_HUD) {
      const isi = ambilMilik(peta, widget);
      if (adalahRekam(isi)) hasil[arah][widget] = bersihkanLetak(isi, bawaan[arah][widget]);
    }
  }
  return hasil;
}

/** Canvas elements that span the width stay where they are across it. */
const SELEBAR_KANVAS: readonly string[] = ['pita', 'pesawat'] satisfies IdElemen[];

function bersihkanElemen({ id, atur, sumbu }: Omit<ElemenKanvas, 'label' | 'ket'>, masuk: unknown): AturanElemen {
  const rekam = keRekam(masuk);
  const ukuran = pecahan(1, { min: 0.5, maks: 1.6, desimal: 2 });
  const geser = pecahan(0, { min: -0.9, maks: 0.9, desimal: 3 });
  const hasil = { ...ELEMEN_BAWAAN, on: saringBool(rekam.on, true) };
  if (atur) {
    hasil.uk = ukuran(rekam.uk);
    if (!SELEBAR_KANVAS.includes(id)) hasil.x = geser(rekam.x);
    hasil.y = geser(rekam.y);
    hasil.atur = saringBool(rekam.atur, hasil.x !== 0 || hasil.y !== 0);
  }
  if (sumbu.includes('w')) hasil.lw = ukuran(rekam.lw);
  if (sumbu.includes('h')) hasil.lh = ukuran(rekam.lh);
  if (id === 'top3' && typeof rekam.on2d === 'boolean') hasil.on2d = rekam.on2d;
  return hasil;
}

export function bersihkanElemenBaru(masuk: unknown): Record<IdElemen, AturanElemen> {
  const rekam = keRekam(masuk);
  const isi = ELEMEN.map((elemen) => [elemen.id, bersihkanElemen(elemen, ambilMilik(rekam, elemen.id))]);
  return Object.fromEntries(isi) as Record<IdElemen, AturanElemen>;
}

/** The part of the overlay that belongs to one version of the game's look. */
export interface OverlayDasar {
  cara: 'game';
  /** Which widgets are shown, and which of them in the game window as well. */
  on: Record<WidgetHud, boolean>;
  game: Record<WidgetHud, boolean>;
  /** Layout of the 3D view, and of the two canvas views. */
  letak: PetaLetak;
  letak25: PetaLetak;
  ph: PanelTim;
  tema: Partial<Record<WidgetBertema, TemaWidget>>;
}

const perWidget = (isi: (widget: WidgetHud) => boolean) =>
  Object.fromEntries(WIDGET_HUD.map((widget) => [widget, isi(widget)])) as Record<WidgetHud, boolean>;

function bersihkanOverlayDasar(masuk?: unknown): OverlayDasar {
  const rekam = keRekam(masuk);
  const on = keRekam(rekam.on);
  const sumber = rekam.on ? rekam : BAWAAN;
  const game = keRekam(sumber.game);
  // Before the switches of the game window existed, "link" meant that only the overlay page showed the HUD.
  const diGame = adalahRekam(sumber.game) || sumber.cara !== 'link';
  return {
    cara: 'game',
    on: perWidget((widget) => saringBool(on[widget], BAWAAN.on[widget])),
    game: perWidget((widget) => saringBool(game[widget], diGame)),
    letak: perbaruiLetak3D(bersihkanLetakWidget(rekam.letak ?? BAWAAN.letak)),
    letak25: bersihkanLetakWidget(rekam.letak25, LETAK_BAWAAN_25D),
    ph: bersihkanPanelTim(rekam.ph ?? BAWAAN.ph),
    tema: bersihkanTemaWidget(rekam.tema ?? BAWAAN.tema),
  };
}

/** How the HUD looks and where it stands. */
export interface OverlayTanjakan extends OverlayDasar {
  /** Skin, "" for none. */
  gaya: GayaHud | '';
  /** Percent of the screen kept free for the live app, and the side on which it lies. */
  ruangAtas: number;
  ruangSisi: 'atas' | 'kiri' | 'kanan';
  baru: Record<IdElemen, AturanElemen>;
  /** `tumpuk`: splash cards stack around the widgets; `redup`: what covers the middle of the screen is dimmed. */
  zona: { tumpuk: boolean; redup: boolean };
  /** The layouts of the versions that are not chosen now. */
  cadangVersi: Partial<Record<VersiPilih, OverlayDasar>>;
}

const LUAR_DASAR = bentuk({
  gaya: keGayaHud,
  ruangAtas: bulat(0, { min: 0, maks: 40 }),
  ruangSisi: pilihan(['atas', 'kiri', 'kanan'], 'atas'),
  baru: bersihkanElemenBaru,
  zona: bentuk({ tumpuk: boolean(true), redup: boolean(true) }).bersihkan,
  cadangVersi: petaDari(
    (versi) => (VERSI_PILIHAN as readonly string[]).includes(versi),
    (masuk) => (adalahRekam(masuk) ? bersihkanOverlayDasar(masuk) : null),
  ),
});

export const bersihkanOverlayTanjakan = (masuk?: unknown): OverlayTanjakan => ({
  ...bersihkanOverlayDasar(masuk),
  ...LUAR_DASAR.bersihkan(masuk),
});
