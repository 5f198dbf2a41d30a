import { adalahRekam } from '../../../sv-game/shared/bersih/saring';
import { simpananLokal } from '../dasar/simpanan-lokal';

// How the phone's mirror windows lie on the PC's screen.

/** A monitor of the PC: place and size in pixels. */
export interface MonitorCermin {
  /** "" for the main one. */
  id: string;
  nama: string;
  utama: boolean;
  x: number;
  y: number;
  w: number;
  h: number;
  skala: number;
}

const MONITOR_BAWAAN: MonitorCermin = {
  id: '',
  nama: 'Monitor',
  utama: true,
  x: 0,
  y: 0,
  w: 1920,
  h: 1080,
  skala: 1,
};

const JENDELA_BAWAAN = {
  id: 'j1',
  nama: 'Cermin 1',
  /** Serial of the phone, "" for the active one. */
  hp: '',
  /** "layar" or "kamera" */
  sumber: 'layar',
  x: 0,
  y: 0,
  lebar: 0,
  tinggi: 0,
  bingkai: false,
  diAtas: false,
  penuh: false,
  /** How the picture fills the window. */
  isi: 'letterbox',
  /** Largest side of the video in pixels. */
  ukuran: 1080,
  /** Mbit/s */
  bitrate: 10,
  fps: 60,
  codec: 'h264',
  /** Rotation while capturing and while showing. */
  putar: '',
  putarTampil: '',
  potong: '',
  /** ms */
  bufferVideo: 0,
  kamera: { hadap: 'back', id: '', ukuran: '', fps: 30, senter: false },
  suara: 'mati',
  /** ms */
  bufferSuara: 50,
  /** "penuh", or "tampil" where a click in the window must not touch the phone. */
  kendali: 'penuh',
  keyboard: 'sdk',
  mouse: 'sdk',
  sentuhan: false,
  layarMati: false,
  tetapNyala: true,
  matikanSaatTutup: false,
  bukaAplikasi: '',
  displayId: '',
  /** Further options for the mirroring tool. */
  tambahan: '',
};

export type JendelaCermin = typeof JENDELA_BAWAAN;

const buatJendelaCermin = (isi: Partial<JendelaCermin> = {}): JendelaCermin => ({
  ...JENDELA_BAWAAN,
  ...isi,
  kamera: { ...JENDELA_BAWAAN.kamera, ...isi.kamera },
});

// ---------------------------------------------------------------- templates

const RASIO_HP = 9 / 20;
const RASIO_KAMERA = 9 / 16;

type Letak = Pick<JendelaCermin, 'x' | 'y' | 'lebar' | 'tinggi'>;
type Monitor = Pick<MonitorCermin, 'w' | 'h'>;

interface TemplatCermin {
  id: string;
  nama: string;
  note: string;
  /** Shows the phone's camera. */
  kamera?: true;
  /** The windows, with places inside the monitor. */
  susun(monitor: Monitor): (Letak & Partial<JendelaCermin>)[];
}

/** A window in a corner or the middle: 0, 0.5 and 1 are left (top), centre and right (bottom). */
function satu({ w, h }: Monitor, bagian: number, [kanan, bawah]: [number, number], rasio = RASIO_HP): Letak {
  const lebar = Math.min(w * bagian, 1600);
  const tinggi = lebar * rasio;
  return { x: (w - lebar) * kanan, y: (h - tinggi) * bawah, lebar, tinggi };
}

/** Equal windows one above the other at the left. */
function tumpuk({ w, h }: Monitor, banyak: number) {
  const tinggi = h / banyak;
  const lebar = Math.min(w, tinggi / RASIO_HP);
  return Array.from({ length: banyak }, (_, i) => ({ nama: `${i + 1}`, x: 0, y: i * tinggi, lebar, tinggi }));
}

const CERMIN = { nama: 'Cermin HP' };

const TATA_CERMIN: readonly TemplatCermin[] = [
  {
    id: 'satu-kiri',
    nama: '1 jendela · kiri atas',
    note: 'Paling sederhana: satu cermin di pojok kiri atas.',
    susun: (monitor) => [{ ...CERMIN, ...satu(monitor, 0.5, [0, 0]) }],
  },
  {
    id: 'satu-kanan',
    nama: '1 jendela · kanan atas',
    note: 'Satu cermin di pojok kanan atas.',
    susun: (monitor) => [{ ...CERMIN, ...satu(monitor, 0.5, [1, 0]) }],
  },
  {
    id: 'satu-tengah',
    nama: '1 jendela · tengah',
    note: 'Satu cermin besar di tengah monitor.',
    susun: (monitor) => [{ ...CERMIN, ...satu(monitor, 0.7, [0.5, 0.5]) }],
  },
  {
    id: 'satu-penuh',
    nama: '1 jendela · penuh satu monitor',
    note: 'Cocok untuk monitor kedua yang khusus menampilkan HP.',
    susun: ({ w, h }) => [{ ...CERMIN, x: 0, y: 0, lebar: w, tinggi: h }],
  },
  {
    id: 'dua-lapis',
    nama: '2 lapis bertumpuk',
    note: 'Layar HP yang sama dua kali, atas–bawah (mis. dipotong berbeda di OBS).',
    susun: (monitor) => tumpuk(monitor, 2),
  },
  {
    id: 'tiga-jejer',
    nama: '3 lapis berjejer',
    note: 'Urut 1, 2, 3 dari kiri ke kanan di bagian atas.',
    susun({ w }) {
      const lebar = w / 3;
      return [0, 1, 2].map((i) => ({ nama: `${i + 1}`, x: i * lebar, y: 0, lebar, tinggi: lebar * RASIO_HP }));
    },
  },
  {
    id: 'empat-lapis',
    nama: '4 lapis bertumpuk',
    note: 'Empat jendela bertumpuk di sisi kiri.',
    susun: (monitor) => tumpuk(monitor, 4),
  },
  {
    id: 'kamera',
    nama: 'Kamera HP (webcam)',
    note: 'Kamera belakang HP sebagai kamera live, tanpa kendali.',
    kamera: true,
    susun: (monitor) => [
      {
        nama: 'Kamera HP',
        sumber: 'kamera',
        kendali: 'tampil',
        suara: 'mati',
        ...satu(monitor, 0.5, [1, 1], RASIO_KAMERA),
      },
    ],
  },
  {
    id: 'pajangan',
    nama: 'Hanya tampil untuk OBS',
    note: 'Klik di jendela tidak menyentuh HP. Aman kalau tersenggol mouse.',
    susun: (monitor) => [{ ...CERMIN, kendali: 'tampil', ...satu(monitor, 0.5, [0, 0]) }],
  },
];

export function jendelaDariTata(id: string, monitor: MonitorCermin = MONITOR_BAWAAN): JendelaCermin[] {
  const templat = TATA_CERMIN.find((isi) => isi.id === id) ?? TATA_CERMIN[0];
  return templat.susun(monitor).map((isi, i) =>
    buatJendelaCermin({
      putar: isi.sumber === 'kamera' ? '' : '@270',
      ...isi,
      id: `j${i + 1}`,
      x: Math.round(monitor.x + isi.x),
      y: Math.round(monitor.y + isi.y),
      lebar: Math.round(isi.lebar),
      tinggi: Math.round(isi.tinggi),
    }),
  );
}

// ---------------------------------------------------------------- what this PC has stored

export interface TataCermin {
  template: string;
  monitor: string;
  mendatar: boolean;
  jendela: JendelaCermin[];
}

const TATA_BAWAAN = { template: 'satu-kiri', monitor: '', mendatar: true };

export function ambilTataCermin(): TataCermin {
  const simpanan = simpananLokal.get<unknown>('cerminTata', null);
  if (adalahRekam(simpanan) && Array.isArray(simpanan.jendela)) {
    const jendela = simpanan.jendela.filter(adalahRekam);
    if (jendela.length) return { ...TATA_BAWAAN, ...simpanan, jendela: jendela as JendelaCermin[] };
  }
  return { ...TATA_BAWAAN, jendela: jendelaDariTata(TATA_BAWAAN.template) };
}
