/*
 * Describes this race's page and starts it. The words, colours, button and loading screen are
 * plain data; `mulaiPacu3` gives them to the shared page launcher along with the functions that
 * load the art and build the sound, game and test tools. The launcher decides when to call those,
 * so nothing of the game exists until `mulaiPacu3` runs.
 */
import type { AturanLomba } from '../../shared/lomba';
import { GAME_ID, giftUtama, JOIN_BAWAAN, NAMA, panduanPacu3, SUBJUDUL, setelanBawaan } from '../../shared/pacu3';
import { bacaHalamanLomba } from '../mesin/halaman/halaman';
import { bawaanLomba, mulaiLomba, type PeganganLomba } from '../mesin/halaman/jalankan';
import type { RupaHalaman } from '../mesin/halaman/rupa';
import { potretLomba } from '../mesin/potret';
import { stikerAksiLomba } from './aksi';
import { buatAlatPacu3 } from './alat';
import { GUDANG_PACU3, KREDIT_PACU3, LANGIT_MUAT_PACU3 } from './bersama';
import { buatGamePacu3, type GamePacu3 } from './game';
import { RUPA_PACU3 } from './rupa';
import { muatAsetLomba, rakitSeniPacu3 } from './seni';
import { buatSuaraPacu3 } from './suara';
import { GENDANG_PACU3 as GENDANG } from './tetapan';
import { pasangPengujiPacu3 } from './uji/penguji';

export type PeganganPacu3 = PeganganLomba<GamePacu3>;

const TIPS_MUAT_PACU3 = [
  'Tim KAWAN datang dari kiri, mendorong jalur dari buritan',
  'Tim LAWAN datang dari kanan, menahan jalur dari luan',
  'Tekan KAYUH tepat di ketukan gendang = SERENTAK! berantai',
];

/**
 * The trophy is named only when a series is set: with 3 the tip ends in "3 kemenangan = Piala",
 * with 0 it stops after the winner.
 */
const tipsPemenang = ({ seriPiala }: AturanLomba) =>
  `Waktu habis: jalur yang di depan menang${seriPiala > 0 ? `. ${seriPiala} kemenangan = Piala` : ''}`;

/**
 * The tap button takes its place from the drum, with a radius a quarter larger: 40 would become
 * 50. `r` has to follow the spread, or the drum's own would win. The tips are a function because
 * the last one depends on the rules in force.
 */
const HALAMAN_PACU3: RupaHalaman = {
  awalan: 'p3',
  kata: { maju: JOIN_BAWAAN.kataMaju, mundur: JOIN_BAWAAN.kataMundur },
  tombol: [{ ...GENDANG, r: 1.25 * GENDANG.r, nama: 'kayuh', teks: 'KAYUH', jenis: 'tekan', bening: true }],
  tombolIkut: 'host',
  kredit: KREDIT_PACU3,
  muat: { judul: NAMA.toUpperCase(), subjudul: SUBJUDUL, tips: (aturan) => [...TIPS_MUAT_PACU3, tipsPemenang(aturan)] },
  warna: {
    gabung: { maju: '#C2560A', mundur: '#1F5FAE' },
    muat: LANGIT_MUAT_PACU3,
  },
};

/** The classic long-boat race's page. */
export function mulaiPacu3(): Promise<void> {
  // The prefix is read from the page's description, so both stay the same. The browser tests find
  // the elements by it, as in `.p3-kayuh`.
  const info = bacaHalamanLomba(GAME_ID, NAMA, HALAMAN_PACU3.awalan);
  return mulaiLomba(info, {
    rupa: RUPA_PACU3,
    halaman: HALAMAN_PACU3,
    bawaan: bawaanLomba(setelanBawaan(), panduanPacu3, giftUtama),
    seni: { muat: muatAsetLomba, rakit: rakitSeniPacu3, stiker: stikerAksiLomba },
    buatSuara: buatSuaraPacu3,
    buatGame: buatGamePacu3,
    potret: ({ inti }) => potretLomba(inti),
    gudang: GUDANG_PACU3,
    pasangPenguji: pasangPengujiPacu3,
    buatAlat: buatAlatPacu3,
    bantuanTombol: 'Spasi / W / ↑ / klik = KAYUH (tepat di ketukan gendang) · G panduan gift · K kredit',
  });
}
