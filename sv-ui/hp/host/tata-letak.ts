import { useSyncExternalStore } from 'react';
import { keRekam, saringInt } from '../../../sv-game/shared/bersih/saring';
import type { JembatanPonsel } from './ponsel/kontrak';
import { type Arah, arahLayar } from './ponsel/layar';

/** The layout class of the phone UI. */
export interface TataLayar {
  tata: 'hp' | 'pad' | 'pad-lebar';
  arah: Arah;
  /** What decided it: nothing yet, the phone host's report, the window's size or media queries. */
  sumber: 'awal' | 'cangkang' | 'halaman' | 'media';
}

type Pada = JembatanPonsel['pada'];

const LEBAR_PAD = 600;
const LEBAR_PAD_LUAS = 1000;
const TINGGI_HP = 480;
/** The host's report is believed while it differs from the page's own width by no more than this. */
const SELISIH_MAKS = 24;

const MEDIA = {
  luas: `(min-width: ${LEBAR_PAD_LUAS}px)`,
  pad: `(min-width: ${LEBAR_PAD}px)`,
  mendatar: '(orientation: landscape)',
};

let kini: TataLayar = { tata: 'hp', arah: 'tegak', sumber: 'awal' };
let laporan: { lebar: number; tinggi: number } | null = null;
let jendela: Window | undefined;
const pendengar = new Set<() => void>();

function tataDariUkuran({ lebar, tinggi }: { lebar: number; tinggi?: number }): TataLayar['tata'] {
  if (lebar < LEBAR_PAD || (tinggi && tinggi < TINGGI_HP)) return 'hp';
  return lebar >= LEBAR_PAD_LUAS ? 'pad-lebar' : 'pad';
}

function putuskanTata(jendela: Window): TataLayar {
  const { innerWidth: lebar, innerHeight: tinggi } = jendela;
  if (laporan && (!lebar || Math.abs(lebar - laporan.lebar) <= SELISIH_MAKS)) {
    return { tata: tataDariUkuran(laporan), arah: arahLayar(laporan.lebar, laporan.tinggi), sumber: 'cangkang' };
  }
  if (laporan || !jendela.matchMedia) {
    return { tata: tataDariUkuran({ lebar }), arah: arahLayar(lebar, tinggi || lebar), sumber: 'halaman' };
  }
  const cocok = (media: string) => jendela.matchMedia(media).matches;
  const tata = cocok(MEDIA.luas) ? 'pad-lebar' : cocok(MEDIA.pad) ? 'pad' : 'hp';
  return { tata, arah: cocok(MEDIA.mendatar) ? 'mendatar' : 'tegak', sumber: 'media' };
}

function cerminkan(): void {
  const akar = jendela!.document.documentElement;
  akar.setAttribute('data-tata', kini.tata);
  akar.setAttribute('data-arah', kini.arah);
}

function hitungTata(): void {
  if (!jendela) return;
  const baru = putuskanTata(jendela);
  if (baru.tata === kini.tata && baru.arah === kini.arah) return;
  kini = baru;
  cerminkan();
  for (const dengar of [...pendengar]) dengar();
}

/** Takes a report of the phone host's screen; one without a size leaves the last one in place. */
export function terimaLayarHost(masuk: unknown): void {
  const [lebar, tinggi] = ['lebar', 'tinggi'].map((sisi) => saringInt(keRekam(masuk)[sisi], 0, 100_000, 0));
  if (lebar && tinggi) laporan = { lebar, tinggi };
  hitungTata();
}

/** Starts to follow the size of the screen. The style sheet reads the layout from the root element's attributes. */
export function pantauTata({ pada, jendela: milik = window }: { pada: Pada; jendela?: Window }): TataLayar {
  jendela = milik;
  laporan = null;
  pada('layar', terimaLayarHost);
  milik.addEventListener('resize', hitungTata);
  for (const media of Object.values(MEDIA)) milik.matchMedia?.(media).addEventListener('change', hitungTata);
  cerminkan();
  hitungTata();
  return kini;
}

function langganan(dengar: () => void): () => void {
  pendengar.add(dengar);
  return () => void pendengar.delete(dengar);
}

/** The layout class; the component is drawn again when it changes. */
export const pakaiTata = (): TataLayar['tata'] => useSyncExternalStore(langganan, () => kini.tata);

export const pakaiTataLengkap = (): TataLayar => useSyncExternalStore(langganan, () => kini);
