import { buatKeadaanGerak, type KeadaanGerak, type PosisiHalus } from './gerak-tampil';
import type { OverlayTanjakan } from './setelan-overlay';
import type { TemaLangit } from './tabel-25d';
import type { Kotak } from './zona';

export interface Kamera25 {
  /** Position along the road, and its smoothed offset from the shown car, m. */
  u0: number;
  selisih: number;
  zoom: number;
  /** Zoom a second. */
  zv: number;
  /** The zoom that a moment asks for, and the view time until which it holds. */
  zoomMomen: number;
  momenSampai: number;
  getar: number;
}

/** What is left on the road of a pusher that has gone. */
export interface Hantu25 {
  kind: string;
  tim: 'bantuan' | 'musuh';
  hadap: 1 | -1;
  u25: number;
  z25: number;
  t: number;
  pv: number;
  putarRoda: number;
  fase: 'pergi';
  urut: number;
  alfa: number;
}

export interface Genangan25 {
  u: number;
  v: number;
  t: number;
  umur: number;
}

/** A host car: its body sprite, the lines of its sticker and its rim sprite. */
export interface MobilHost25 {
  bingkai: string;
  stiker: readonly string[];
  velg: string;
}

/** Scene state that the canvas views, their kit and the HUD share. It is written in place, never replaced. */
export interface Adegan25 extends PosisiHalus {
  readonly kamera: Kamera25;
  tema: Readonly<TemaLangit> | null;
  temaKunci: string;
  /** Style of the finish decorations. */
  gaya: string;
  /** The host car's variant, and the polished car that stands in for "mbg". */
  mobil: string;
  mobilPoles: MobilHost25 | null;
  /** 2 while the polish layer is on. */
  hostSkala: number;
  /** The sloped road is on. */
  polesDunia: boolean;
  /** Moments may zoom. */
  sinematik: boolean;
  hantu: Hantu25[];
  genangan: Genangan25[];
  /** Screen flash and storm darkness, 0 to 1. */
  kilat: number;
  kilatWarna: string;
  gelapBadai: number;
  /** Pusher labels placed in the last frame. */
  labelN: number;
  demo: boolean;
  /** Whose default places the canvas elements take. */
  tampilanElem: '2.5d' | '2d';
  /** The overlay in force. Replace it as a whole: the elements' settings are read once for each record. */
  ovl: Partial<OverlayTanjakan> | null;
  /** The car's position before and after the core's last step. */
  xa?: number;
  xb?: number;
  /** Blend into the fast mode, 0 to 1. */
  diam: number;
  readonly kead: KeadaanGerak;
  /** The rules' `mobilDiamKencang`. */
  mobilDiam: boolean;
  /** Shake of the car's body, apart from the camera's. */
  readonly shake: { x: number; y: number };
  /** The loop's fraction between two steps. */
  ambilAlfa: (() => number) | null;
  /** Until then a view only fills its canvas. */
  siapGambar: boolean;
  /** A view draws the one countdown of start and finish hold; the HUD then shows none of its own. */
  hitungSeragam: boolean;
  /** A dear gift's cinema has the middle of the screen. */
  adaSinema: boolean;
  /** So has the HUD's ribbon for the biggest gifts, on a wide screen. */
  adaPitaGift: boolean;
  /** Whose special move is being announced over the whole screen. */
  jurus: string | null;
  /** So has the finish, with its title or its countdown. */
  adaFinis: boolean;
  /** So has the win modes' countdown, at the start as well. */
  adaHitung: boolean;
  /** The box of a war's title while it shows, in the 2D view with the bar below it; in fractions of the canvas. */
  judulWar: Readonly<Kotak> | null;
  /** Limits of the shown speed, m/s. */
  batas1?: number;
  batas2?: number;
  /** For the camera: road positions of the rearmost helper, the foremost opponent and a pulling plane. */
  baris?: { majuU: number | null; mundurU: number | null } | null;
  pesawatU?: number | null;
  zoomLantai?: number | null;
  /** Height of the black bars at the top and the bottom, in drawing units. */
  pita: number;
  /** The host car's depth key in this frame. */
  kunciHost?: number;
  tembokFinis?: { u: number; status: 'utuh' | 'retak' | 'jebol'; goyang: number } | null;
  /** Replaces the podium moment's title and the start of its subtitle. */
  judulHasil?: ((menang: boolean) => { judul: string; sub: string } | null | undefined) | null;
}

export const ADEGAN_25: Adegan25 = {
  kamera: { u0: 0, selisih: 0, zoom: 1, zv: 0, zoomMomen: 1, momenSampai: 0, getar: 0 },
  tema: null,
  temaKunci: 'rumput',
  gaya: 'klasik',
  mobil: 'mbg',
  mobilPoles: null,
  hostSkala: 1,
  polesDunia: false,
  sinematik: true,
  hantu: [],
  genangan: [],
  kilat: 0,
  kilatWarna: '#FFFFFF',
  gelapBadai: 0,
  pita: 0,
  labelN: 0,
  demo: false,
  tampilanElem: '2.5d',
  ovl: null,
  vT: 0,
  diam: 0,
  kead: buatKeadaanGerak(),
  mobilDiam: true,
  shake: { x: 0, y: 0 },
  ambilAlfa: null,
  siapGambar: false,
  hitungSeragam: false,
  adaSinema: false,
  adaPitaGift: false,
  jurus: null,
  adaFinis: false,
  adaHitung: false,
  judulWar: null,
};
