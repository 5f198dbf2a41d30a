/*
 * Turns the tester's methods into groups of labelled buttons and composes the status line shown
 * with them. Clicks go through the tester or the demo scenario, which act on the game, while
 * labels and figures are read straight from the shared state `S`. A text given as a function can
 * be evaluated again and so follow that state; a plain string is fixed when the panel is built.
 * Nothing here changes `S` directly. The only state of its own is the sound switch and the
 * countdown that lets the sound's status replace the figures.
 */
import {
  buatPanelSkenario,
  type KelompokUji,
  kelompokSuara,
  type TombolUji,
  tombolUji,
} from '../../runtime/panel-skenario';
import { fmtAngka } from '../../shared/angka';
import { tanggaDariKoin, tingkatTanggaDariKoin } from '../../shared/tangga/aksi';
import { AUDIO_ASET } from '../../shared/tangga/audio';
import { durDorong } from '../../shared/tangga/dorong';
import { DAFTAR_SISI, type Sisi, timDariSisi } from '../../shared/tangga/sisi';
import type { BagianHalaman } from '../game/halaman';
import { duaSisi, hpTembok, waktuSinema } from '../game/stat';
import { presetKualitas, keadaanTangga as S } from '../keadaan';
import { kindDariTier, TABEL_GIFT } from '../tabel-gift';
import { namaDemo } from '../uji/naskah';
import type { Skenario } from '../uji/skenario';
import type { PengujiLama } from './penguji';

// biome-ignore format: a table
const LABEL_ADEGAN: Readonly<Record<string, string>> = {
  memanjat: 'L1 Memanjat 412', naga: 'L2 Splash Naga', adu: 'L3 ADU KUAT 655', puncak: 'L4 Puncak · hitung 3',
  menang: 'MENANG (gong)', kalah: 'KALAH', jebol: 'Tembok 1 jebol', lembah: 'Lembah Bayang', batal: 'BATAL di puncak',
  duel: 'Duel splash bawah', emas: 'Emas (gift ke-7)', ronde: 'Ronde baru', splash1: 'Splash 1 koin',
  splash2: 'Splash 10 koin', splash3: 'Splash 30 koin', splash4: 'Splash 100 koin', sinemaNaik: 'Cutscene NAIK',
  sinemaTurun: 'Cutscene TURUN',
};
const KOIN_UJI = [5, 20, 60, 199];
/** For so many refreshes the sound's status takes the place of the figures. */
const LAMA_STATUS_SUARA = 6;

/**
 * The duration depends on the current `lajuMaks`. The captions that use it are plain strings, so
 * they keep the value that held when the panel was built.
 */
const lamaDorong = (tangga: number) => `${durDorong(tangga, S.A.lajuMaks).toFixed(1)} dtk`;

/** A button for each side, in its colour. */
const sepasang = (buat: (sisi: Sisi, label: string) => TombolUji): TombolUji[] =>
  DAFTAR_SISI.map((sisi) => ({ ...buat(sisi, sisi.toUpperCase()), kelas: timDariSisi(sisi) }));

/**
 * Each inner builder returns a pair of buttons for one tier or coin amount, and `flatMap` joins
 * the pairs so that both sides of a tier stand next to each other.
 */
function kelompokGift(uji: PengujiLama, skenario: Skenario): KelompokUji[] {
  const aksi = (tier: number) =>
    sepasang((sisi) => {
      // The kind is settled here, once per button, so the caption and the click are bound to the
      // same table row.
      const kind = kindDariTier(sisi, tier);
      const { glyph, nama, koin, tangga } = TABEL_GIFT[kind];
      const kecil = `${koin} koin · ${sisi === 'naik' ? '+' : '−'}${fmtAngka(tangga)} · ${lamaDorong(tangga)}`;
      return { teks: `${glyph} ${nama}`, kecil, klik: () => uji.kirim(kind) };
    });
  const berkoin = (koin: number) =>
    sepasang((sisi, label) => ({
      teks: `${koin} koin ${label}`,
      kecil: `tingkat ${tingkatTanggaDariKoin(koin)}${sisi === 'naik' ? ` · ${lamaDorong(tanggaDariKoin(koin))}` : ''}`,
      // Sends the side's first kind together with an explicit coin amount: the 199 button for naik
      // sends `naik1` with `koin: 199`. The caption works out its level from the same coins, not
      // from that kind.
      klik: () => uji.kirim(`${sisi}1`, { koin }),
    }));
  // The two sides use different demo names, so likes sent to both at once come from two distinct
  // senders.
  const like = (sisi: Sisi, n: number) =>
    sisi === 'naik'
      ? uji.kirim('likeNaik', { n, nama: namaDemo(7) })
      : uji.kirim('likeTurun', { n, nama: namaDemo(8) });
  const tombolLike = sepasang((sisi, label) => tombolUji(`Like ×20 ${label}`, () => like(sisi, 20)));

  return [
    { judul: 'Aksi (NAIK ▲ / TURUN ▼)', tombol: [1, 2, 3, 4].flatMap(aksi) },
    { judul: 'Gift berkoin (tingkat dari koin) & like', tombol: [...KOIN_UJI.flatMap(berkoin), ...tombolLike] },
    {
      judul: 'Banyak sekaligus',
      tombol: [
        tombolUji('Combo ×10', uji.combo),
        tombolUji('Banjir gift', uji.banjir),
        tombolUji('Hujan Rose', uji.hujanRose),
        tombolUji('Like ×20 dua kubu', () => [like('naik', 20), like('turun', 14)]),
        ...sepasang((sisi, label) => tombolUji(`Gift 99 koin ${label}`, () => skenario.gift99(sisi))),
      ],
    },
  ];
}

/**
 * Methods that need a side or a scene name are wrapped in closures; the others are handed over
 * bare. A bare method must therefore work without `this`, and one with an optional argument, such
 * as `uji.sinematik`, moves to its next value only when it is called without one.
 */
const kelompokMomen = (uji: PengujiLama, { daftarAdegan }: Skenario): KelompokUji[] => [
  {
    judul: 'Splash bawah (semua tingkat)',
    tombol: [
      ...sepasang((sisi, label) => tombolUji(`Tingkat 1–4 ${label}`, () => uji.splashBesar(sisi))),
      tombolUji('100 koin dua kubu', uji.splashBesarDuaKubu),
    ],
  },
  {
    judul: 'Cutscene 100 koin (jeda adil)',
    tombol: [
      ...sepasang((sisi, label) => tombolUji(`Cutscene ${label}`, () => uji.cutscene(sisi))),
      tombolUji('100 koin ×3 beruntun', uji.cutsceneRuntun),
      tombolUji(() => `Sinematik: ${S.A.sinematik}`, uji.sinematik),
      tombolUji('Lewati jeda', uji.lewatiJeda),
    ],
  },
  {
    judul: 'Adu kuat (tarik-ulur)',
    tombol: [
      tombolUji('Adu Kuat 100 vs 100', uji.aduKuat100),
      tombolUji('Adu Kuat bergantian', uji.aduBergantian),
      tombolUji('Perang Rose', uji.perangRose),
      tombolUji('Tahan di puncak', uji.tahanPuncak),
      tombolUji('Jebol tembok pelan', uji.jebolPelan),
    ],
  },
  {
    judul: 'Adegan (siap foto)',
    tombol: daftarAdegan.map((nama) => tombolUji(LABEL_ADEGAN[nama] ?? nama, () => uji.adegan(nama))),
  },
];

function kelompokAlat({ game: { skenario }, suara }: BagianHalaman, uji: PengujiLama): KelompokUji {
  const onOff = (on: boolean) => (on ? 'on' : 'off');
  // Kept here and not read back from `suara`, so it knows only of switches made with this button.
  // A page without sound shows `mati` whatever the flag says.
  let bersuara = true;
  function alihSuara() {
    bersuara = !bersuara;
    suara?.atur({ utama: bersuara ? 2 : 0 });
  }
  const tombol = [
    tombolUji(
      () => `Ke tangga ${S.A.puncak - 10}`,
      () => uji.ke(S.A.puncak - 10),
    ),
    tombolUji('Ke tangga 1', () => uji.ke(1)),
    tombolUji('Reset', uji.reset),
    tombolUji(() => `Bentuk: ${S.A.bentuk === 'lurus' ? 'lurus' : 'zig-zag'}`, uji.bentuk),
    tombolUji(() => `D otomatis: ${onOff(S.A.dOtomatis)}`, uji.dOtomatis),
    tombolUji(() => `Kualitas: ${presetKualitas().nama}`, uji.kualitas),
    tombolUji(() => `Suara: ${suara ? onOff(bersuara) : 'mati'}`, alihSuara),
    {
      // Label and click both look at `skenario.aktif` at the moment they run, so one button starts
      // and stops the demo, even when the demo was started elsewhere.
      teks: () => (skenario.aktif ? '■ Hentikan demo' : '▶ Demo otomatis'),
      klik: () => (skenario.aktif ? skenario.hentiDemo() : skenario.demo()),
      kelas: 'emas',
    },
  ];
  return { judul: 'Alat', tombol };
}

/**
 * Optional parts evaluate to something falsy when they don't apply, and the filter drops them
 * before joining. Without a duel, cutscene pause, count or demo, the line goes from the net rate
 * straight to `WIN`, with no doubled separators.
 */
function barisStatus({ game: { skenario }, loop, bus }: BagianHalaman): string {
  const { laju, sinema, hitung } = S;
  return [
    ...[`fps ${loop.fps}`, `partikel ${S.jumlahPartikel}`, `splash ${S.splash.length}`, `arus ${S.arus.length}`],
    `tangga ${Math.round(S.pos)}`,
    `net ${laju.net.toFixed(1)}/dtk (${duaSisi(laju.naik, laju.turun, 1)})`,
    S.adu.on && 'ADU KUAT',
    sinema?.jeda && `JEDA ${waktuSinema(sinema)}`,
    `WIN ${S.win}`,
    `tembok ${hpTembok()}`,
    hitung.aktif && `hitung ${hitung.angka}`,
    skenario.aktif && `demo ${Math.floor(skenario.waktu)}`,
    `bus ${bus.total}/${bus.applied}`,
  ]
    .filter(Boolean)
    .join(' · ');
}

/** The panel of buttons that plays every gift, moment and scene of the classic version. */
export function pasangPanelSkenario(bagian: BagianHalaman, uji: PengujiLama) {
  const { game, suara } = bagian;
  const bunyi = Object.entries(AUDIO_ASET).map(([kunci, { grup }]) => [kunci, grup] as const);
  let statusSuara = { teks: '', sisa: 0 };
  // Takes a snapshot at the click: the text stays as it was then for the whole countdown. Another
  // click replaces it and starts the countdown again.
  const tombolStatus = tombolUji('Status suara', () => {
    statusSuara = { teks: JSON.stringify({ suara: uji.suara.status(), aset: uji.aset() }), sisa: LAMA_STATUS_SUARA };
  });

  buatPanelSkenario({
    ...{ id: 'tgSkenario', judul: 'Skenario uji', suara },
    // The count is compared before it is lowered, so a start of 6 gives exactly six refreshes of
    // sound status, at 6 down to 1. From 0 on, the figures are shown again.
    status: () => (statusSuara.sisa-- > 0 ? statusSuara.teks : barisStatus(bagian)),
    kelompok: [
      ...kelompokGift(uji, game.skenario),
      ...kelompokMomen(uji, game.skenario),
      kelompokSuara(suara, bunyi, tombolStatus),
      kelompokAlat(bagian, uji),
    ],
  });
}
