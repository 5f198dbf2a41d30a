/*
 * Builds the readiness checklist of the two-team race and the texts for the three steps of putting
 * it on a live. kesiapanDuaKubu takes the settings, the window state and the game, and turns them
 * into items through the helpers from itemKesiapanGame. The price checks run first in
 * periksaHarga, which sums up its findings as two strings where an empty one means nothing was
 * found. The other items look at the main gift of each team, the join settings and the free
 * actions.
 */
import type { SetelanJoin } from '../../../sv-game/shared/aturan/event';
import type { GiftSel } from '../../../sv-game/shared/aturan/papan-gift';
import {
  giftUtamaDuaKubu,
  meterTingkatDuaKubu,
  type PapanDuaKubu,
  tingkatDuaKubu,
} from '../../../sv-game/shared/dua-kubu';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { formatAngka } from '../../inti/dasar/angka';
import { koinBarisGift } from '../../inti/model-game/baris-event';
import type { IdLomba } from '../../inti/model-game/lomba';
import { pilihSapaan } from '../../teks/sapaan';
import { judulJendela } from '../jendela/kendali';
import { itemKesiapanGame, type KeadaanJendela, pemicuNyala, sebutkan, type Tujuan } from '../siap/item';
import type { ItemKesiapan } from '../siap/kesiapan-game';
import { ambilAturanDuaKubu, ambilModelDuaKubu, ambilNamaTimDuaKubu, teksTimDuaKubu } from './model';

/**
 * A button text and the route it opens. This one leads to the top of the ladder page; the target
 * for joining adds a sub-route, gratis, which that page maps to an element id.
 */
const ATUR_TANGGA: Tujuan = ['Atur tangga gift', 'aksigame'];
const DISEBUT = 3;
/** From this ratio of their prices on, the two gifts of a tier are no match. */
const RASIO_TIMPANG = 2;

/**
 * Names the first three entries and counts the rest: five entries become three names and "2 lagi".
 * An empty list gives an empty string, which the checklist reads as a passed check.
 */
const ringkas = (daftar: readonly string[]): string =>
  [...daftar.slice(0, DISEBUT), ...(daftar.length > DISEBUT ? [`${daftar.length - DISEBUT} lagi`] : [])].join(' · ');

/** Gifts that cost less than their tier, and tiers that one team gets much cheaper. */
function periksaHarga(tangga: PapanDuaKubu, label: Readonly<Record<Tim, string>>) {
  const murah: string[] = [];
  const timpang: string[] = [];
  tangga.koin.forEach((harga, i) => {
    // The pair is unpacked by position, so this relies on DAFTAR_TIM listing maju before mundur.
    // Beside returning the two prices, the callback collects the underpriced gifts as it goes.
    const [maju, mundur] = DAFTAR_TIM.map((sisi) => {
      // A cell holds one gift.
      const gift: GiftSel | undefined = tangga.gift[sisi][i][0];
      // An empty cell counts as 0 coins, which takes it out of both checks below.
      const koin = gift ? koinBarisGift(gift) : 0;
      // The tier found counts from 1 and i from 0, so a result of at most i means the gift's price
      // reaches only a lower tier. With prices 1, 10 and 50, a 20-coin gift in the third cell (i =
      // 2) yields tier 2 and is listed; a 50-coin gift yields 3 and is not. Costing more than the
      // tier is no finding.
      if (koin > 0 && tingkatDuaKubu(koin, tangga) <= i) {
        murah.push(
          `${gift?.gift || 'Gift'} ${formatAngka(koin)} koin di tingkat ${i + 1} (${formatAngka(harga)} koin)`,
        );
      }
      return koin;
    });
    // Both prices must be above zero, or a tier with a gift on one side only would count as
    // unequal. The limit itself is included: 100 against 200 coins is listed, 100 against 199 is
    // not.
    if (maju && mundur && Math.max(maju, mundur) >= RASIO_TIMPANG * Math.min(maju, mundur)) {
      timpang.push(
        `tingkat ${i + 1} (${label.maju} ${formatAngka(maju)} koin, ${label.mundur} ${formatAngka(mundur)} koin)`,
      );
    }
  });
  return { murah: ringkas(murah), timpang: ringkas(timpang) };
}

export function kesiapanDuaKubu(
  dokumen: { join: SetelanJoin; aturan: object } | null,
  jendela: KeadaanJendela,
  gameId: IdLomba,
): ItemKesiapan[] {
  const item = itemKesiapanGame(gameId);
  const label = ambilNamaTimDuaKubu(gameId);
  return item.daftar(dokumen, jendela, ({ join }) => {
    // Passes the ladder on to the price checks, and keeps mKoin for the distances shown with the
    // free actions further down.
    const { tangga, mKoin } = ambilAturanDuaKubu(dokumen);
    const { murah, timpang } = periksaHarga(tangga, label);
    // Each price check passes when its string is empty, hence the negations below. The callback
    // for the free actions adds 1 because the stored tier counts from zero while
    // meterTingkatDuaKubu counts from one: stored 0 asks for tier 1. The host item is fixed at
    // true, as it is a reminder with nothing to measure.
    return [
      ...DAFTAR_TIM.map((sisi) => {
        // The name decides both the status and the note, so an empty name is treated like a
        // missing gift.
        const { gift } = giftUtamaDuaKubu(tangga, sisi);
        const tim = teksTimDuaKubu(gameId, sisi);
        const note = gift
          ? `${gift} = gabung ${tim}`
          : `Belum ada gift ${tim} di tangga. Gift lain tetap jalan, tapi penonton tidak bisa memilih tim lewat gift.`;
        return item.saran(`gift-${sisi}`, `Ada gift ${label[sisi]}`, Boolean(gift), note, ATUR_TANGGA);
      }),
      item.gabung(join, ['Atur gabung gratis', 'aksigame/gratis']),
      item.saran(
        'murah',
        'Harga gift sesuai tingkatnya',
        !murah,
        murah
          ? `${murah}: gift murah mendapat dorongan tingkat yang lebih tinggi.`
          : 'Setiap gift di tangga seharga tingkatnya atau lebih',
        ATUR_TANGGA,
      ),
      item.saran(
        'seimbang',
        'Gift kedua tim seimbang',
        !timpang,
        timpang
          ? `Harga gift beda jauh di ${timpang}. Pilih gift dengan harga mirip untuk kedua tim.`
          : 'Gift kedua tim di tingkat yang sama berharga mirip',
        ATUR_TANGGA,
      ),
      item.gratis(join, (tingkat) => meterTingkatDuaKubu(tingkat + 1, tangga, mKoin)),
      item.saran(
        'host',
        'Host memandu lomba',
        true,
        pilihSapaan('Dua kubu berlomba otomatis: Anda memandu sebagai komentator selama live.'),
      ),
    ];
  });
}

/** The triggers that are on; all of them until the settings are there. */
const teksPemicu = (join?: SetelanJoin) =>
  sebutkan(['Gift', ...(join ? pemicuNyala(join) : ['like', 'follow', 'share'])]);

/** What the three steps of "Pasang ke live" say. */
export const langkahDuaKubu = (gameId: IdLomba, join?: SetelanJoin): string[] => [
  pilihSapaan(
    `${teksTimDuaKubu(gameId, 'maju')} & ${teksTimDuaKubu(gameId, 'mundur')} berlomba otomatis. Anda memandu lomba sebagai komentator. Jendela tetap jalan walau Anda memilih jendela lain.`,
  ),
  `Tambahkan Window Capture "${judulJendela(ambilModelDuaKubu(gameId).NAMA)}". Overlay lain ditambahkan seperti biasa.`,
  `${teksPemicu(join)} penonton jadi aksi tim pengirimnya sesuai Tangga gift Dua Kubu.${
    join && !join.komentar ? '' : ' Penonton bisa gabung gratis lewat komentar.'
  }`,
];
