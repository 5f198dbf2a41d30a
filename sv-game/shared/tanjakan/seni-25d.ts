import { tabelKunci } from '../bersih/saring';
import { ATLAS } from './tabel-25d';

export interface Isyarat25 {
  /** The same sound in two formats, relative to the art folder. */
  ogg: string;
  mp3: string;
  /** Length, s. */
  durasi: number;
  /** Gain offset. */
  db: number;
  /** The mixer's bus. */
  grup: 'utama' | 'mesin' | 'benturan' | 'splash' | 'akhir' | 'musik';
  /** Loop points, s. */
  loop?: { mulai: number; akhir: number };
}

type BarisIsyarat = Readonly<Record<string, number | readonly [durasi: number, akhirLoop: number]>>;

function isyarat(grup: Isyarat25['grup'], baris: BarisIsyarat, folder = 'audio'): [string, Isyarat25][] {
  return Object.entries(baris).map(([kunci, isi]) => {
    const [durasi, akhir] = typeof isi === 'number' ? [isi] : isi;
    const alamat = `${folder}/${kunci}`;
    return [
      kunci,
      {
        ogg: `${alamat}.ogg`,
        mp3: `${alamat}.mp3`,
        durasi,
        db: 0,
        grup,
        ...(akhir && { loop: { mulai: 0.1, akhir } }),
      },
    ];
  });
}

/** Sound cues of the canvas views; a tiered vehicle's `suara` is a key of it. */
export const AUDIO: Record<string, Isyarat25> = tabelKunci(
  Object.fromEntries([
    ...isyarat('splash', {
      tnAngkot: 0.32,
      tnOjol: 0.72,
      tnPeluit: 1.8,
      tnPesawat: 2.75,
      tnPikap: 0.51,
      tnPop: 0.12,
      tnSplashBesar: 1.72,
      tnSplashTurun: 2.048,
      tnTanki: 1.71,
      tnTelolet: 1.057,
      tnTik: 0.3,
      tnTok: 0.3,
      tnWus: 0.908,
      tnWus2: 1,
    }),
    ...isyarat('benturan', {
      tnBanjir: 2.6,
      tnEkskavator: 2.4,
      tnHoreg: 1.45,
      tnJebol: 3,
      tnRetak: 0.734,
      tnSawit: 2.05,
      tnSeruduk: 2,
      tnTembok: 1,
    }),
    ...isyarat('akhir', {
      tnBeruntun: 1,
      tnDetak: 0.375,
      tnFinis: 4.012,
      tnJuara: 3.66,
      tnKalah: 1.88,
      tnMenang: 2.98,
      tnPiala: 2.5,
      tnSalip: 0.82,
    }),
    ...isyarat('utama', { tnGlug: 1.02, tnMundurTerus: 2.94, tnSorak: 2.86, tnTerus: 2.22 }),
    ...isyarat('mesin', { tnMesin: [2.95, 2.8503] }),
    ...isyarat('musik', { tnMusik: [93.132, 93.0317], tnMusikAkhir: [23.433, 23.3329] }),
    ...isyarat('splash', { tnGo: 2, tnSinema: 3, tnSorot: 2 }, 'poles/audio'),
    ...isyarat(
      'benturan',
      {
        tnBajaj: 3,
        tnBarongsai: 4,
        tnHeli: 4,
        tnKereta: 3,
        tnKonvoi: 3,
        tnMogokBeruntun: 3,
        tnMolen: 4,
        tnOndel: 3,
      },
      'poles/audio',
    ),
  ]),
);
AUDIO.tnOndel.db = 0.7;

export interface Gambar25 {
  /** The sheet that holds the sprite, and its drawing scale. */
  b: string;
  k: number;
}

const gambar = (peran: keyof typeof ATLAS, nama: string, k: number = ATLAS[peran].k): [string, Gambar25][] =>
  nama.split(' ').map((satu) => [`${peran}.${satu}`, { b: ATLAS[peran].b, k }]);

/** Sprites of the 2.5D art by id. Where each lies in its sheet comes with the art. */
export const GAMBAR: Record<string, Gambar25> = tabelKunci(
  Object.fromEntries([
    ...gambar(
      'host',
      'host-van varian-jip varian-angkot varian-pikap varian-sport velg-mobil velg-truk velg-motor velg-bus',
    ),
    ...gambar('maju', 'ojol kopdes bus tanki'),
    ...gambar('mundur', 'angkot sawit mogok ekskavator-jalan ekskavator-dorong horeg'),
    ...gambar('udara', 'pesawat banjir-a banjir-b sandal kursi ember'),
    ...gambar('tokoh', 'tukang-tiup tukang-terus tukang-stop tukang-jempol sapi-lari sapi-dorong'),
    ...gambar(
      'properti',
      'tetes-hati tetes lumpur-hati lumpur jeriken jeriken-parasut jeriken-tumpah nosel klakson-telolet not-1 not-2 awan-badai tbs-1 tbs-2',
    ),
    ...gambar(
      'ui',
      'meteran-bbm jarum-bbm lencana-maju lencana-mundur piala piala-retak medali medali-pita medali-pita-topeng bendera bendera-topeng kepala-kuali kepala-ojol kepala-angkot',
    ),
  ]),
);
