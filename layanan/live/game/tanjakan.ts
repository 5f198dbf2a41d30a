import {
  giftUtama,
  type PapanGift,
  putuskanGift,
  samaGift,
  tingkatTerdekat,
} from '../../../sv-game/shared/aturan/papan-gift';
import {
  bersihkanSetelanTanjakan,
  buatSetelanBawaan,
  daftarPanduanGift,
  jenisUjiTanjakan,
  KATALOG_AKSI,
  KENDARAAN_PER_TIM,
  KENDARAAN_TINGKAT,
  meterPerKoinTanjakan,
  type SetelanTanjakan,
  timDariAksiBaris,
} from '../../../sv-game/shared/tanjakan';
import { denganGift, kitEvent } from '../../../sv-game/shared/tanjakan/aturan-event';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import type { Aksi, AturanGame, CaraMain, GiftMasuk } from '../aturan-game';
import { hitungGift } from './papan';
import { aksiDari, batasDari, evGratis, pesanDenganPanduan } from './umum';

const LIKE_MAKS_DTK = 1000;

/** The team that a special gift (a win or territory gift) is set up for, "" when it is none of them. */
function timSel({ aturan }: SetelanTanjakan, gift: GiftMasuk): Tim | '' {
  for (const sel of [aturan.wilayahGift, aturan.winGift]) {
    const tim = sel.on && DAFTAR_TIM.find((satu) => sel[satu] && samaGift(sel[satu], gift));
    if (tim) return tim;
  }
  return '';
}

/**
 * A push worth a number of coins. Its strength follows them; the vehicle is that of the tier that they reach at the
 * streamer's prices.
 */
const dorong = (papan: PapanGift, koin: number, tim: Tim, ev: string): Aksi => ({
  kind: jenisUjiTanjakan(koin, tim),
  km: KENDARAAN_PER_TIM[tim][tingkatTerdekat(koin, papan) - 1],
  koin,
  ev,
});

/** The row of the gift guide that lights up. */
const barisGift = (tim: Tim, tingkat: number) => (tingkat > 0 ? `papan-${tim}-${tingkat}` : `tangga-${tim}`);

function aksiGift(setelan: SetelanTanjakan, gift: GiftMasuk, tim: Tim): Aksi {
  const { papan, aturan } = setelan;
  const { dariPapan, tingkat, koin, kg } = hitungGift(papan, gift, gift.koin);
  const ev = barisGift(tim, dariPapan ? tingkat : 0);
  // The board shows a vehicle beside each gift, and that one comes whatever the gift costs today.
  if (dariPapan) return { ...dorong(papan, koin, tim, ev), km: KENDARAAN_PER_TIM[tim][tingkat - 1], kg };
  // What the streamer put into a box holds whatever it costs.
  const diKotak = ({ on, [tim]: sel }: typeof aturan.winGift) => on && sel !== null && samaGift(sel, gift);
  const cukup = ({ on, koin: harga }: typeof aturan.winGift) => on && koin >= harga;
  const menang = diKotak(aturan.winGift);
  if (diKotak(aturan.wilayahGift) || (!menang && cukup(aturan.wilayahGift))) {
    const km = tim === 'maju' ? 'wilayahMaju' : 'wilayahMundur';
    return { ...dorong(papan, Math.max(koin, aturan.wilayahGift.koin), tim, ev), km, kg };
  }
  if (menang || cukup(aturan.winGift)) return { kind: tim === 'maju' ? 'winTambah' : 'winKurang', ev, koin, kg };
  return { ...dorong(papan, koin, tim, ev), kg };
}

function main(setelan: SetelanTanjakan, jalan = setelan.aturan.panjangArena): CaraMain {
  const { aturan, events, join, papan } = setelan;
  /** How far a push goes follows the road that it is played on. */
  const diJalan = { ...aturan, panjangArena: jalan };
  // The rule kit has no catalogue of this game, so it can't tell a rule's team.
  const kode = kitEvent.kodeDonasiAktif({ events: events.filter(denganGift) });
  return {
    gabung: join,
    pindahBebas: true,
    batas: { ...batasDari(aturan), likeMaksDtk: LIKE_MAKS_DTK },
    timGift: (gift) => putuskanGift(papan, gift, gift.koin).tim || timSel(setelan, gift),
    gift: (gift, tim) => [aksiGift(setelan, gift, tim)],
    like: (n, tim) => [{ kind: kitEvent.like[tim], n, ev: evGratis(tim, 'like') }],
    gratis(cara, tim) {
      const meter = cara === 'follow' ? aturan.meterFollow : aturan.meterShare;
      const koin = meter > 0 ? meter / meterPerKoinTanjakan(diJalan) : join.tangga[join[cara].tingkat];
      return [dorong(papan, koin, tim, evGratis(tim, cara))];
    },
    donasi: (koin, tim) => [dorong(papan, koin, tim, `donasi-${tim}`)],
    kodeDonasi: kode.map((satu) => ({ ...satu, tim: timDariAksiBaris(satu.e) })),
    pesanSetelan: () => pesanDenganPanduan(setelan, daftarPanduanGift({ ...setelan, aturan: diJalan })),
    giftUtama: (tim) => giftUtama(papan, tim),
  };
}

/**
 * The settings pages offer the win modes, the vote and all twenty vehicles in every view. Only the newer rules know them,
 * and no page chooses between the two: everybody plays by the newer ones.
 */
const denganAturanBaru = (setelan: SetelanTanjakan): SetelanTanjakan => ({
  ...setelan,
  aturan: { ...setelan.aturan, versi: 'poles' },
});

export const ATURAN_TANJAKAN: AturanGame<SetelanTanjakan> = {
  nama: 'Lereng Berani',
  bersihkan: (masuk) => denganAturanBaru(bersihkanSetelanTanjakan(masuk)),
  bawaan: () => denganAturanBaru(buatSetelanBawaan()),
  main,
  aksi: aksiDari(KENDARAAN_TINGKAT, KATALOG_AKSI),
};
