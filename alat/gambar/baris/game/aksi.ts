// A picture for each action of each game: a badge in the team's colour, its shape the game's own, and on it what the
// action throws into the game.
import { AKSI_M, URUT_M } from '../../../../sv-game/shared/menara/aksi';
import { AKSI_3D, AKSI_25D } from '../../bentuk/aksi-tanjakan';
import { sinar } from '../../bentuk/benda';
import { gelombang } from '../../bentuk/kendaraan';
import { gerobakPentol, karungPasir } from '../../bentuk/tokoh';
import { bayangan, gradasi, liat } from '../../cat';
import { type Baris, bekukan, emoji, stiker, taruh } from '../../lapis';
import { polos, tempelan } from '../tanjakan';

/** An emoji by its code, or a drawing of 256 units; then an accent in the corner, and degrees to turn the first. */
type Isi = readonly [utama: string, aksen?: string, putar?: number];

interface AksiGame {
  bingkai: string;
  maju: readonly [string, string];
  mundur: readonly [string, string];
  /** Per team, from the lowest tier up. */
  aksi: { maju: Record<string, Isi>; mundur: Record<string, Isi> };
  /** What likes, follows and shares do, where they have pictures of their own; the team's name is added to the kind. */
  gratis?: { nama: readonly [maju: string, mundur: string]; aksi: Record<string, Isi> };
  /** From this place in the list on a badge shines. */
  hebat: number;
  /** A white edge round the motif, for badges that are seen very small. */
  bertepi?: boolean;
}

const perisai = 'M128 8Q184 34 236 34Q246 170 128 248Q10 170 20 34Q72 34 128 8Z';
const ketupat = 'M110 20Q128 4 146 20L236 110Q252 128 236 146L146 236Q128 252 110 236L20 146Q4 128 20 110Z';
const segiEnam =
  'M112 14Q128 5 144 14L222 58Q238 67 238 86V170Q238 189 222 198L144 242Q128 251 112 242L34 198Q18 189 18 170V86Q18 67 34 58Z';
const karcis =
  'M44 16H212Q242 16 242 46V96A32 32 0 0 0 242 160V210Q242 240 212 240H44Q14 240 14 210V160A32 32 0 0 0 14 96V46Q14 16 44 16Z';
const ombak = 'M14 60Q14 16 58 16H198Q242 16 242 60V204Q223 244 204 228T166 232T128 232T90 232T52 228T14 204Z';
const gapura =
  'M128 4Q150 26 196 30Q222 32 222 58Q244 60 244 84V218Q244 246 216 246H40Q12 246 12 218V84Q12 60 34 58Q34 32 60 30Q106 26 128 4Z';

const AKSI: Record<string, AksiGame> = {
  tangga: {
    bingkai: ketupat,
    maju: ['#ffe27a', '#f08a1f'],
    mundur: ['#b89bff', '#5a2fc8'],
    hebat: 5,
    aksi: {
      maju: {
        naik1: ['1f9da', '1f388'],
        layanganTarik: ['1fa81'],
        naik2: ['1f474', '1f45f'],
        elangBondol: ['1f985'],
        naik3: ['1f9d9', '1f4a8'],
        naik4: ['1f916', '1f680'],
        becakTerbang: ['1f6fa', '1fabd'],
        jembatanPelangi: ['1f308'],
        keretaAwan: ['1f682', '2601-fe0f'],
        pinisiLangit: ['26f5', '2728'],
      },
      mundur: {
        turun1: ['1f412', '1f34c'],
        emberTumpah: ['1faa3', '1f4a6', 150],
        turun2: ['1f98f'],
        kerbauDuduk: ['1f403'],
        turun3: ['1f977'],
        turun4: ['1f409', '1f525'],
        anginPuyuh: ['1f32a-fe0f'],
        perosotanLicin: ['1f6dd'],
        guritaAwan: ['1f419', '2601-fe0f'],
        butoIjo: ['1f9cc'],
      },
    },
  },
  pacu3: {
    bingkai: ombak,
    maju: ['#ffc47a', '#e8702e'],
    mundur: ['#6fe0d8', '#127a88'],
    hebat: 3,
    aksi: {
      maju: {
        maju1: ['1f426'],
        maju2: ['1f938'],
        maju3: ['1f6a4', '1f3ba'],
        maju4: ['1f418', '1f4a8'],
        maju5: ['gelombang', '1f3c4'],
      },
      mundur: {
        mundur1: ['1f41f'],
        mundur2: ['1f986'],
        mundur3: ['1f3a3'],
        mundur4: ['1f40a', '1f590-fe0f'],
        mundur5: ['1f405'],
      },
    },
  },
  pacu: {
    bingkai: perisai,
    maju: ['#b8f08a', '#2f9a4a'],
    mundur: ['#ff9a8a', '#b8283c'],
    hebat: 3,
    aksi: {
      maju: {
        sorak: ['1f64c'],
        layang: ['1fa81', '1f4a8'],
        meriam: ['1f38d', '1f4a5'],
        gajah: ['1f418', '1f4a6'],
        bono: ['gelombang', '1f6a3'],
      },
      mundur: {
        sorakLawan: ['1f4e3'],
        gendangPerang: ['1f941'],
        jaring: ['1f578-fe0f', '1f41f'],
        buayaGigit: ['1f40a'],
        nagaHadang: ['1f432', '1f525'],
      },
    },
  },
  bendungan: {
    bingkai: segiEnam,
    maju: ['#ffe08a', '#e0902a'],
    mundur: ['#8fd0ff', '#1f4fa8'],
    hebat: 3,
    aksi: {
      maju: {
        karung: ['karung', '1f9ab'],
        tukang: ['1f9ab', '1f528'],
        pompa: ['1f692', '1f4a7'],
        heli: ['1f681', '1f9f1'],
        kapalSedot: ['1f6a2', '1f300'],
      },
      mundur: {
        hujan: ['1f327-fe0f'],
        hujanDeras: ['26c8-fe0f'],
        ombak: ['gelombang'],
        badai: ['1f329-fe0f', '26f5'],
        tsunami: ['gelombang', '1f631'],
      },
    },
  },
  pentoldaki: {
    bingkai: karcis,
    maju: ['#8fe3ee', '#1b8fa6'],
    mundur: ['#ffc98a', '#e9771c'],
    hebat: 3,
    aksi: {
      maju: {
        pentol: ['1f361'],
        mangkok: ['1f35c', '1fabd'],
        rombongan: ['1f46b', '1f924'],
        turbo: ['gerobak', '1f525'],
        baksoRaksasa: ['1f9c6', '2728'],
      },
      mundur: {
        meong: ['1f63b'],
        benang: ['1f9f6'],
        kardus: ['1f4e6', '1f431'],
        rebahan: ['1f408', '1f4a4'],
        rajaRaksasa: ['1f63c', '1f451'],
      },
    },
    gratis: {
      nama: ['Maju', 'Mundur'],
      aksi: { pantul: ['26be', '1f4ab'], kentongan: ['1fa98', '1f3b5'] },
    },
  },
};

const GAMBAR: Record<string, () => string> = {
  gelombang,
  karung: karungPasir,
  gerobak: gerobakPentol,
};

function lencanaAksi(
  { bingkai, hebat, bertepi }: AksiGame,
  warna: readonly [string, string],
  [utama, aksen, putar = 0]: Isi,
  urut: number,
) {
  const bersinar = urut >= hebat;
  const gambar = GAMBAR[utama];
  const isi = gambar
    ? taruh(taruh(gambar(), { x: -128, y: -128 }), { x: 128, y: 130, skala: 0.66 })
    : emoji(utama, 172, { x: 128, y: 126, putar });
  return (
    `<g filter="${liat(13, '#14061f', 0.5)}"><path d="${bingkai}" fill="${bersinar ? gradasi(25, '#fff3a8', '#ffb01f') : '#fff8ea'}"/></g>` +
    taruh(taruh(`<path d="${bingkai}" fill="${gradasi(0, ...warna)}"/>`, { x: -128, y: -128 }), {
      x: 128,
      y: 128,
      skala: 0.88,
    }) +
    (bersinar ? sinar(94, 14, '#fffbe0', { x: 128, y: 128 }, 0.75) : '') +
    taruh(bertepi ? stiker(isi, [6, '#fff']) : isi, { saring: bayangan(5, 4, 0.4) }) +
    (aksen ? emoji(aksen, 92, { x: 196, y: 196, saring: bayangan(3, 3, 0.45) }) : '')
  );
}

const hati = (game: AksiGame) => lencanaAksi(game, ['#ffb8c8', '#f0507a'], ['2764-fe0f'], -1);

const baris = (folder: string, nama: string, isi: string): Baris => ({
  path: `sv-ui/sv-games/${folder}/${nama}.webp`,
  size: [192, 192],
  kotak: [256, 256],
  layers: [isi],
});

const MENARA: AksiGame = {
  ...AKSI.tangga,
  bingkai: gapura,
  bertepi: true,
  maju: ['#2bb8a8', '#14867c'],
  mundur: ['#b77cf0', '#9149c8'],
};

/** Menara has tangga's actions, some of which lie there under their old kinds. Its overlay shows them too. */
const AKSI_MENARA = URUT_M.flatMap((id) => {
  const { golongan, lama, tingkat } = AKSI_M[id];
  const lencana = lencanaAksi(MENARA, MENARA[golongan], MENARA.aksi[golongan][lama ?? id], tingkat - 1);
  const gambar = baris('menara-aksi', id, lencana);
  return [gambar, { ...gambar, path: `sv-game/menara/aksi/${id}.webp` }];
});

/** On their own page the river games show the badges in the colours that the teams have there. */
const AKSI_SUNGAI = (['pacu', 'bendungan'] as const).flatMap((id) => {
  const game: AksiGame = { ...AKSI[id], maju: ['#ffc46a', '#ff7a1a'], mundur: ['#8fd0ff', '#1f6fe0'] };
  const lencana = (['maju', 'mundur'] as const).flatMap((tim) =>
    Object.entries(game.aksi[tim]).map(([kind, isi], urut) => [kind, lencanaAksi(game, game[tim], isi, urut)]),
  );
  return [...lencana, ['like', hati(game)]].map(([kind, isi]) => ({
    ...baris(id, kind, isi),
    path: `sv-game/${id}/aksi/${kind}.webp`,
  }));
});

export const AKSI_GAME: Baris[] = [
  ...AKSI_MENARA,
  ...AKSI_SUNGAI,
  ...Object.entries(AKSI).flatMap(([id, game]) => [
    ...(['maju', 'mundur'] as const).flatMap((tim) =>
      Object.entries(game.aksi[tim]).map(([kind, isi], urut) =>
        baris(`${id}-aksi`, kind, lencanaAksi(game, game[tim], isi, urut)),
      ),
    ),
    ...(['maju', 'mundur'] as const).flatMap((tim, i) =>
      Object.entries(game.gratis?.aksi ?? {}).map(([kind, isi]) =>
        baris(`${id}-aksi`, `${kind}${game.gratis?.nama[i]}`, lencanaAksi(game, game[tim], isi, -1)),
      ),
    ),
    baris(`${id}-aksi`, 'like', hati(game)),
  ]),
  // Hantu Bekal's other actions are the game's own stickers.
  baris('zombi-aksi', 'like', tempelan(bekukan(AKSI_25D.like))),
  // The slope's actions look in the control app as they do in the game.
  ...Object.keys(AKSI_25D).flatMap((kind) => [
    baris('tanjakan-aksi', kind, polos(AKSI_3D[kind])),
    baris('tanjakan25-aksi', kind, tempelan(bekukan(AKSI_25D[kind]))),
  ]),
];
