/*
 * Describes the page of this race and starts it. The constants hold its words, touch buttons,
 * loading screen and colours; mulaiKualibelanga reads the page's settings and hands them to
 * mulaiLomba together with the functions that build art, sound, game, portraits and tools. Nothing
 * is built here: the engine gets the makers and calls them itself.
 */
import {
  GAME_ID,
  giftUtama,
  JOIN_BAWAAN,
  NAMA,
  panduanKualiBelanga,
  SUBJUDUL,
  setelanBawaan,
} from '../../shared/kualibelanga';
import type { AturanLomba } from '../../shared/lomba';
import { bacaHalamanLomba } from '../mesin/halaman/halaman';
import { bawaanLomba, mulaiLomba, type PeganganLomba } from '../mesin/halaman/jalankan';
import type { RupaHalaman } from '../mesin/halaman/rupa';
import { buatAlatKualibelanga } from './alat';
import { buatGameKualibelanga, type GameKualibelanga } from './game';
import { GUDANG_KUALIBELANGA, potretKualibelanga } from './potret';
import { RUPA_KUALIBELANGA } from './rupa';
import { KREDIT_KUALIBELANGA, LANGIT_MUAT_KUALIBELANGA } from './sampul';
import { muatAsetLomba, rakitSeniKualibelanga } from './seni';
import { buatSuaraKualibelanga } from './suara';
import { TOMBOL_SENTUH_LOMBA } from './tetapan';
import { stikerAksiLomba } from './tokoh/stiker';
import { pasangPengujiKualibelanga } from './uji/penguji';

export type PeganganKualibelanga = PeganganLomba<GameKualibelanga>;

const TIPS_MUAT_KUALIBELANGA = [
  'Tim KUALI datang dari kiri, mendorong Si Kuali ke finis',
  'Tim BELANGA datang dari kanan, menjegal Si Kuali',
  'Ketuk LONCAT tepat saat mendarat = MULUS berantai',
];

/**
 * The trophy is mentioned only when the rules have a series: with seriPiala 3 the tip ends in "3
 * kemenangan = Piala Centong", with 0 it stops after the rule for the clock.
 */
const tipsPemenang = ({ seriPiala }: AturanLomba) =>
  `Waktu habis: yang di depan menang${seriPiala > 0 ? `. ${seriPiala} kemenangan = Piala Centong` : ''}`;

/**
 * The prefix and a button's nama together give the class by which the tests find it, such as
 * .kb-loncat, so renaming either breaks them. The words for joining come from the shared defaults,
 * to agree with what the settings start from.
 */
const HALAMAN_KUALIBELANGA: RupaHalaman = {
  awalan: 'kb',
  kata: { maju: JOIN_BAWAAN.kataMaju, mundur: JOIN_BAWAAN.kataMundur },
  tombol: [
    { ...TOMBOL_SENTUH_LOMBA.loncat, nama: 'loncat', teks: 'LONCAT', jenis: 'tekan' },
    { ...TOMBOL_SENTUH_LOMBA.sorak, nama: 'sorak', teks: 'SORAK', jenis: 'sorak' },
  ],
  kredit: KREDIT_KUALIBELANGA,
  muat: {
    judul: 'KUALI vs BELANGA',
    subjudul: SUBJUDUL,
    // A function, because the last tip depends on the rules in force and cannot be written down
    // beforehand.
    tips: (aturan) => [...TIPS_MUAT_KUALIBELANGA, tipsPemenang(aturan)],
  },
  warna: {
    gabung: { maju: '#C2560A', mundur: '#1F5FAE' },
    muat: LANGIT_MUAT_KUALIBELANGA,
  },
};

/** The classic sack race's page. */
export function mulaiKualibelanga(): Promise<void> {
  // Uses the same prefix as the page's description, so the two cannot drift apart.
  const info = bacaHalamanLomba(GAME_ID, NAMA, HALAMAN_KUALIBELANGA.awalan);
  return mulaiLomba(info, {
    rupa: RUPA_KUALIBELANGA,
    halaman: HALAMAN_KUALIBELANGA,
    bawaan: bawaanLomba(setelanBawaan(), panduanKualiBelanga, giftUtama),
    seni: { muat: muatAsetLomba, rakit: rakitSeniKualibelanga, stiker: stikerAksiLomba },
    buatSuara: buatSuaraKualibelanga,
    buatGame: buatGameKualibelanga,
    potret: ({ inti }) => potretKualibelanga(inti),
    gudang: GUDANG_KUALIBELANGA,
    pasangPenguji: pasangPengujiKualibelanga,
    buatAlat: buatAlatKualibelanga,
    bantuanTombol: 'Spasi / W / ↑ / klik = LONCAT (tahan = santai) · E sorak · G panduan gift · K kredit',
  });
}
