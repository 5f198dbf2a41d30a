export type ArahHud = 'tegak' | 'datar';
export type TampilanTanjakan = '3d' | '2.5d' | '2d';

/** The page-element widgets of the HUD, in the order in which lists show them. */
export const WIDGET_HUD = [
  'win',
  'tembok',
  'progres',
  'tarik',
  'bensin',
  'laju',
  'ronde',
  'efek',
  'notif',
  'tengah',
  'pahlawan',
  'penjahat',
  'splash',
  'papan',
  'wintarget',
  'tim',
] as const;
export type WidgetHud = (typeof WIDGET_HUD)[number];

const LABEL_WIDGET: Readonly<Record<WidgetHud, string>> = Object.freeze({
  win: 'WIN',
  tembok: 'HP tembok',
  progres: 'Progres jarak',
  tarik: 'Adu kuat (maju vs mundur)',
  bensin: 'Bensin',
  laju: 'Laju km/j',
  ronde: 'Ronde & tema',
  efek: 'Status efek',
  notif: 'Notifikasi gift',
  tengah: 'Pengumuman tengah',
  pahlawan: 'Pahlawan (tim maju)',
  penjahat: 'Penjahat (tim mundur)',
  splash: 'Splash aksi (kiri & kanan)',
  papan: 'Papan pendorong (peringkat)',
  wintarget: 'WIN & target',
  tim: 'Tim join (pemain)',
});

export const labelWidget = (widget: WidgetHud, tampilan: TampilanTanjakan = '3d'): string =>
  widget === 'tembok' && tampilan !== '3d' ? 'HP portal' : LABEL_WIDGET[widget];

/** Widgets whose width the layout editor can drag. */
export const WIDGET_BERLEBAR = ['tembok', 'progres', 'tarik', 'bensin'] as const satisfies readonly WidgetHud[];

/** Widgets that take a theme; the two team panels have settings of their own. */
export const WIDGET_BERTEMA = WIDGET_HUD.filter(
  (widget): widget is Exclude<WidgetHud, 'pahlawan' | 'penjahat'> => widget !== 'pahlawan' && widget !== 'penjahat',
);
export type WidgetBertema = (typeof WIDGET_BERTEMA)[number];

export const GAYA_WIDGET = ['bawaan', 'hitam', 'merah', 'neon', 'krom', 'offroad', 'led', 'holo', 'karbon'] as const;
export type GayaWidget = (typeof GAYA_WIDGET)[number];

/** Left and top edge as fractions of the HUD, scale, and for some widgets the width in HUD units. */
export interface LetakWidget {
  x: number;
  y: number;
  s: number;
  w?: number;
}

/** A layout: widgets that stand elsewhere than by default. */
export type PetaLetak = Record<ArahHud, Partial<Record<WidgetHud, LetakWidget>>>;
export type LetakBawaan = Readonly<Record<ArahHud, Readonly<Record<WidgetHud, Readonly<LetakWidget>>>>>;

/** Width in HUD units of a widget whose position names none; the others are as wide as their content. */
export const LEBAR_BAWAAN_WIDGET: Readonly<Record<ArahHud, Readonly<Partial<Record<WidgetHud, number>>>>> =
  Object.freeze({
    tegak: {
      tembok: 79,
      progres: 95.6,
      tarik: 95.6,
      bensin: 72,
      notif: 30,
      tengah: 70,
      efek: 60,
      pahlawan: 30,
      penjahat: 30,
      papan: 95.6,
      tim: 88,
    },
    datar: {
      tembok: 32,
      progres: 80,
      tarik: 90,
      bensin: 40,
      notif: 34,
      tengah: 70,
      efek: 60,
      pahlawan: 30,
      penjahat: 30,
      papan: 90,
      tim: 60,
    },
  });
