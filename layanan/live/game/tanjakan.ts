import { giftUtama, putuskanGift, samaGift } from '../../../sv-game/shared/aturan/papan-gift';
import {
  bersihkanSetelanTanjakan,
  buatSetelanBawaan,
  daftarPanduanGift,
  jenisUjiTanjakan,
  KATALOG_AKSI,
  KENDARAAN_PER_TIM,
  KENDARAAN_TINGKAT,
  kendaraanDariKoin,
  meterPerKoinTanjakan,
  type SetelanTanjakan,
  timDariAksiBaris,
} from '../../../sv-game/shared/tanjakan';
import { denganGift, kitEvent } from '../../../sv-game/shared/tanjakan/aturan-event';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import type { Aksi, AturanGame, CaraMain, GiftMasuk } from '../aturan-game';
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

/** A push worth a number of coins; the strength follows the coins, the vehicle only shows them. */
const dorong = (koin: number, tim: Tim, ev: string): Aksi => ({
  kind: jenisUjiTanjakan(koin, tim),
  km: kendaraanDariKoin(koin, tim),
  koin,
  ev,
});

/** The row of the gift guide that lights up. */
const barisGift = (tim: Tim, tingkat: number) => (tingkat > 0 ? `papan-${tim}-${tingkat}` : `tangga-${tim}`);

function aksiGift(setelan: SetelanTanjakan, gift: GiftMasuk, tim: Tim): Aksi {
  const { papan, aturan } = setelan;
  const unit = gift.koin;
  const { dariPapan, tingkat } = putuskanGift(papan, gift, unit);
  const aksi = { ...dorong(unit, tim, barisGift(tim, dariPapan ? tingkat : 0)), kg: unit };
  // The board shows a vehicle beside each gift, and that one comes whatever the gift costs today.
  if (dariPapan) return { ...aksi, km: KENDARAAN_PER_TIM[tim][tingkat - 1] };
  const kena = ({ on, koin, [tim]: sel }: typeof aturan.winGift) =>
    on && (unit >= koin || (sel !== null && samaGift(sel, gift)));
  if (kena(aturan.wilayahGift)) return { ...aksi, km: tim === 'maju' ? 'wilayahMaju' : 'wilayahMundur' };
  if (kena(aturan.winGift))
    return { kind: tim === 'maju' ? 'winTambah' : 'winKurang', ev: aksi.ev, koin: unit, kg: unit };
  return aksi;
}

function main(setelan: SetelanTanjakan): CaraMain {
  const { aturan, events, join, papan } = setelan;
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
      const koin = meter > 0 ? meter / meterPerKoinTanjakan(aturan) : join.tangga[join[cara].tingkat];
      return [dorong(koin, tim, evGratis(tim, cara))];
    },
    donasi: (koin, tim) => [dorong(koin, tim, `donasi-${tim}`)],
    kodeDonasi: kode.map((satu) => ({ ...satu, tim: timDariAksiBaris(satu.e) })),
    pesanSetelan: () => pesanDenganPanduan(setelan, daftarPanduanGift(setelan)),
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
