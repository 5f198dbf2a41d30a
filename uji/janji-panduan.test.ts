/*
 * Holds the guide that goes out with a live against what the games' cores do. For each game
 * variant it makes random settings from a fixed seed, cleans them, and takes from the resulting
 * messages both the rules for the core and the rows of the guide. A row for a gift, like, follow
 * or share is turned into actions and played on a fresh core, and the distance moved is compared
 * with the number read out of the row's text. Differences are gathered over all settings and
 * reported together at the end.
 */
import { expect, it } from 'vitest';
import type { AturanGame, CaraMain } from '../layanan/live/aturan-game';
import { cariAturan } from '../layanan/live/daftar-game';
import { buatIntiKualibelanga } from '../sv-game/lomba/kualibelanga/inti';
import { buatIntiPacu3 } from '../sv-game/lomba/pacu3/inti';
import { type Acak, buatAcak } from '../sv-game/shared/acak';
import type { BarisPanduan, EventAturan } from '../sv-game/shared/aturan/event';
import { adalahRekam, keRekam, type Rekam } from '../sv-game/shared/bersih/saring';
import type { PesanAksi } from '../sv-game/shared/live/pesan';
import { DAFTAR_TIM } from '../sv-game/shared/tim';
import { buatIntiTangga } from '../sv-game/tangga/inti/klasik';
import { buatIntiMelayang } from '../sv-game/tangga/inti/melayang';
import { buatInti as buatIntiTanjakan } from '../sv-game/tanjakan/inti/bantu-uji';
import { bukaBendungan, bukaPacu } from './inti-sungai';

const SETELAN = 150;
const HARGA_MAKS = 3000;

type Aksi = Pick<PesanAksi, 'kind' | 'koin' | 'km' | 'kg' | 'ev'> & { n: number; by: string };

/** Plays one gift by the rules; answers how far it moves its side. */
type Mainkan = (aksi: Aksi[], aturan: Rekam) => number;

const jumlahMeter = (...papan: Readonly<Record<string, { m: number }>>[]) =>
  papan.flatMap(Object.values).reduce((jumlah, { m }) => jumlah + m, 0);

const tangga =
  (buat: typeof buatIntiTangga): Mainkan =>
  (aksi, aturan) => {
    const inti = buat({ aturan });
    // The page knows a like of the floating version by its kind.
    for (const satu of aksi) inti.terimaGift({ km: satu.kind, ...satu });
    // Steps up and steps down are added, so an action of either side gives a positive number, as
    // the text does.
    return inti.S.akun.terimaNaik + inti.S.akun.terimaTurun;
  };

/**
 * The distance is read from the ranking under Ani, the name that the test gives to an action
 * without a giver. No entry there counts as zero.
 */
const lomba =
  (buat: typeof buatIntiKualibelanga | typeof buatIntiPacu3): Mainkan =>
  (aksi, aturan) => {
    const inti = buat({ aturan });
    inti.paksaFase('main');
    for (const satu of aksi) inti.terimaGift(satu);
    return DAFTAR_TIM.reduce((jumlah, tim) => jumlah + (inti.S.top[tim].Ani?.meter ?? 0), 0);
  };

const GAME: [game: string, aturan: object, mainkan: Mainkan][] = [
  [
    'tanjakan',
    {},
    (aksi, aturan) => {
      const { inti, bus, mulai, main, S } = buatIntiTanjakan();
      inti.atur({ aturan });
      mulai();
      for (const { kind, n, by, koin } of aksi) bus.ingest(kind, n, by, '', '', koin);
      main(20, () => S.pushes.length > 0);
      // A push may be negative; only its size is compared, and opposite pushes do not cancel out.
      return S.pushes.reduce((jumlah, { m }) => jumlah + Math.abs(m), 0);
    },
  ],
  ['tangga', { versi: 'lama' }, tangga(buatIntiTangga)],
  ['tangga', { versi: 'melayang' }, tangga(buatIntiMelayang)],
  ['kualibelanga', {}, lomba(buatIntiKualibelanga)],
  ['pacu3', {}, lomba(buatIntiPacu3)],
  [
    'bendungan',
    {},
    (aksi, aturan) => {
      const { bus, inti } = bukaBendungan(aturan);
      const jalan = () => Array.from({ length: 30 }, () => inti.step(1 / 10));
      jalan();
      for (const { kind, n, by, koin, kg } of aksi) bus.ingest(kind, n, by, '', '', koin, kg);
      jalan();
      return jumlahMeter(inti.S.mvp.jaga, inti.S.mvp.banjir);
    },
  ],
  [
    'pacu',
    {},
    (aksi, aturan) => {
      const { bus, inti } = bukaPacu(aturan);
      const jalan = (langkah: number) => Array.from({ length: langkah }, () => inti.step(1 / 10));
      // No gift goes in before the core has been stepped into its main phase.
      while (inti.S.fase !== 'main') jalan(1);
      for (const { kind, n, by, koin, kg } of aksi) bus.ingest(kind, n, by, '', '', koin, kg);
      jalan(30);
      return jumlahMeter(inti.S.mvp.kawan, inti.S.mvp.lawan);
    },
  ],
];

/** Every number and switch of a record may come out differently; the game's cleaner keeps them in their ranges. */
function ubahAngka(rekam: Rekam, acak: Acak) {
  // Changes the record in place, nested records included. About half of the plain values stay as
  // they are. A zero is taken as 1, so that a factor of 2 makes it 2 instead of leaving it at 0.
  for (const [nama, nilai] of Object.entries(rekam)) {
    if (adalahRekam(nilai)) ubahAngka(nilai, acak);
    else if (acak() < 0.5) continue;
    else if (typeof nilai === 'number') rekam[nama] = (nilai || 1) * [0, 0.1, 0.5, 2, 10][Math.floor(5 * acak())];
    else if (typeof nilai === 'boolean') rekam[nama] = acak() < 0.5;
  }
}

/** A streamer's document: other prices, other gifts on the board or in the rules, other rules. */
function setelanAcak(bawaan: unknown, aturan: object, acak: Acak) {
  const setelan = keRekam(structuredClone(bawaan));
  // Spread evenly by magnitude, so that cheap gifts are as common as dear ones: a draw of 0.5
  // gives 3000 ** 0.5, about 54.8, and so a price of 55.
  const harga = () => Math.ceil(HARGA_MAKS ** acak());
  ubahAngka(keRekam(setelan.aturan), acak);
  Object.assign(keRekam(setelan.aturan), aturan);
  // The counter keeps gift names unique within a document; hargaGift finds a price by the name
  // alone.
  let giftId = 0;
  const gift = () => ({ gift: `Gift ${++giftId}`, giftId, img: '', koin: harga() });
  if (setelan.papan) {
    const koin = new Set<number>();
    // The set drops repeated prices, so this runs until there are ten different ones.
    while (koin.size < 10) koin.add(harga());
    // About one cell in five stays empty. A gift's price is drawn apart from its cell's, so it may
    // be lower or higher.
    const sel = () => Array.from({ length: 10 }, () => (acak() < 0.8 ? [gift()] : []));
    setelan.papan = { koin: [...koin].sort((a, b) => a - b), gift: { maju: sel(), mundur: sel() } };
  }
  for (const { pemicu, aksi } of (setelan.events ?? []) as EventAturan[]) {
    Object.assign(pemicu, gift());
    if (acak() < 0.3) aksi.n = Math.ceil(5 * acak());
  }
  const { join } = setelan;
  Object.assign(keRekam(join), { like: true, follow: { on: true, tingkat: 1 }, share: { on: true, tingkat: 2 } });
  return setelan;
}

/** What a text promises, and half of its last digit. */
function janji(teks: string): [nilai: number, tepat: number] {
  // Dots group thousands and a comma starts the decimals: "1.250,5 m" gives 1250.5 with a
  // tolerance of 0.051, and "12 cm" gives 0.12 with 0.0051. A text without a distance promises
  // zero.
  const [, bulat = '', pecahan = '', satuan] = /(\d[\d.]*)(?:,(\d+))? (cm|m|tangga)\b/.exec(teks) ?? [];
  const kali = satuan === 'cm' ? 0.01 : 1;
  const nilai = Number(`${bulat.replaceAll('.', '')}.${pecahan || 0}`);
  return [kali * nilai, kali * (0.51 / 10 ** pecahan.length)];
}

/** What the gift costs, as the streamer's document keeps it. */
function hargaGift(setelan: unknown, nama: string): number {
  const { papan, events } = keRekam(setelan);
  const sel = Object.values(keRekam(keRekam(papan).gift)).flat(2);
  const baris = ((events ?? []) as EventAturan[]).map(({ pemicu }) => pemicu);
  // An unknown name gives NaN. That does no harm to a like, follow or share, for which putuskan
  // leaves the price aside.
  return Number([...sel, ...baris].map(keRekam).find(({ gift }) => gift === nama)?.koin);
}

/** What the service makes of a row: the actions, and what they are called. */
function putuskan({ aksi }: AturanGame, main: CaraMain, { tim, gift, ikon }: BarisPanduan, koin: number) {
  if (ikon === 'like') return { tim, daftar: main.like(1, tim) };
  if (ikon === 'follow' || ikon === 'share') return { tim, daftar: main.gratis(ikon, tim) };
  const masuk = { gift, giftId: 0, koin };
  const daftar = main.gift(masuk, tim);
  const nama = daftar.map(({ kind, km = kind, n = 1 }) => (aksi(km)?.label ?? km) + (n > 1 ? ` ×${n}` : '')).join();
  // The side comes from the rules and not from the row, so that the test can notice when the two
  // differ.
  return { tim: main.timGift(masuk), daftar, nama };
}

it.each(GAME)('%s %j: the guide tells what each gift, like, follow and share does', (game, aturan, mainkan) => {
  const acak = buatAcak(7);
  const aturanGame = cariAturan(game)!;
  const salah: string[] = [];
  for (let ke = 0; ke < SETELAN; ke++) {
    const setelan = aturanGame.bersihkan(setelanAcak(aturanGame.bawaan(), aturan, acak));
    const main = aturanGame.main(setelan);
    const pesan = main.pesanSetelan();
    const atur = keRekam(pesan.flatMap((satu) => (satu.t === 'tn_atur' ? satu.aturan : []))[0]);
    const panduan = pesan.flatMap((satu) => (satu.t === 'tn_set' ? ((satu.items ?? []) as BarisPanduan[]) : []));
    for (const baris of panduan) {
      const { id, ket, gift, ikon } = baris;
      if (!gift && !['like', 'follow', 'share'].includes(ikon)) continue;
      const koin = hargaGift(setelan, gift);
      // Likes, follows and shares come back without a name, so the row's own is used and their
      // name always agrees.
      const { tim, daftar, nama = baris.nama } = putuskan(aturanGame, main, baris, koin);
      const meter = mainkan(
        daftar.map((satu) => ({ n: 1, by: 'Ani', ...satu })),
        atur,
      );
      const [nilai, tepat] = janji(ket);
      const sama = tim === baris.tim && nama === baris.nama && daftar.every(({ ev }) => ev === id);
      // On top of the text's rounding, a thousandth of the distance is allowed: for a promise of
      // "1.250 m", 1251 metres pass, as 1 is less than 0.51 + 1.251.
      if (sama && Math.abs(meter - nilai) <= tepat + 1e-3 * meter) continue;
      salah.push(`${ke} ${id}: ${baris.nama} ${ket}, but ${koin} coins are ${nama} for ${tim}, ${meter}`);
    }
  }
  // Only the first twenty differences are printed; the message carries their full number.
  expect(salah.slice(0, 20), `${salah.length} rows`).toEqual([]);
});
