import { giftUtama, putuskanGift, samaGift } from '../../sv-game/shared/aturan/papan-gift';
import { hitungKode } from '../../sv-game/shared/donasi';
import type { EventLive } from '../../sv-game/shared/live/event';
import {
  bersihkanSetelanTanjakan,
  buatSetelanBawaan,
  daftarPanduanGift,
  jenisUjiTanjakan,
  KENDARAAN_PER_TIM,
  kendaraanDariKoin,
  meterPerKoinTanjakan,
  type SetelanTanjakan,
  timDariAksiBaris,
} from '../../sv-game/shared/tanjakan';
import { denganGift, kitEvent } from '../../sv-game/shared/tanjakan/aturan-event';
import { DAFTAR_TIM, type Tim } from '../../sv-game/shared/tim';
import { cariGift } from '../gift';
import type { Aksi, AturanGame } from './aturan-game';

const tanda = (e: EventLive) => ({ gift: e.gift ?? '', giftId: Number(e.giftId) || 0 });

/** The team that a special gift (a win or territory gift) is set up for, "" when it is none of them. */
function timSel({ aturan }: SetelanTanjakan, e: EventLive): Tim | '' {
  for (const sel of [aturan.wilayahGift, aturan.winGift]) {
    const tim = sel.on && DAFTAR_TIM.find((satu) => sel[satu] && samaGift(sel[satu], tanda(e)));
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

/** The row of the gift guide that lights up: the two versions of the game name theirs differently. */
function barisGift({ aturan, events }: SetelanTanjakan, e: EventLive, tim: Tim, tingkat: number) {
  const lain = `tangga-${tim}`;
  if (aturan.versi === 'poles') return tingkat > 0 ? `papan-${tim}-${tingkat}` : lain;
  const cocok = kitEvent.eventsUntukGift(events.filter(denganGift), { ...tanda(e), koin: e.unit ?? 1 });
  return cocok.find((baris) => timDariAksiBaris(baris) === tim)?.id ?? lain;
}

function aksiGift(setelan: SetelanTanjakan, e: EventLive, tim: Tim): Aksi {
  const { papan, aturan } = setelan;
  const unit = e.unit ?? 1;
  const { dariPapan, tingkat } = putuskanGift(papan, tanda(e), unit);
  const aksi = { ...dorong(unit, tim, barisGift(setelan, e, tim, dariPapan ? tingkat : 0)), kg: unit };
  // The board shows a vehicle beside each gift, and that one comes whatever the gift costs today.
  if (dariPapan) return { ...aksi, km: KENDARAAN_PER_TIM[tim][tingkat - 1] };
  const kena = ({ on, koin, [tim]: sel }: typeof aturan.winGift) =>
    on && (unit >= koin || (sel !== null && samaGift(sel, tanda(e))));
  if (kena(aturan.wilayahGift)) return { ...aksi, km: tim === 'maju' ? 'wilayahMaju' : 'wilayahMundur' };
  if (kena(aturan.winGift))
    return { kind: tim === 'maju' ? 'winTambah' : 'winKurang', ev: aksi.ev, koin: unit, kg: unit };
  return aksi;
}

/** Viewers find a gift by its picture, so a row without one takes that of the gift list. */
const denganGambar = <T extends { gift: string; img: string }>(baris: T): T => ({
  ...baris,
  img: baris.img || (cariGift('', baris.gift)?.img ?? ''),
});

export const ATURAN_TANJAKAN: AturanGame<SetelanTanjakan> = {
  nama: 'Lereng Berani',
  bersihkan: bersihkanSetelanTanjakan,
  bawaan: buatSetelanBawaan,
  gabung: ({ join }) => join,
  batas: ({ aturan }) => ({ followSekali: aturan.followSekali, shareJeda: aturan.shareJeda, likeMaksDtk: 1000 }),
  timGift: (setelan, e) => putuskanGift(setelan.papan, tanda(e), e.unit ?? 1).tim || timSel(setelan, e),
  gift: (setelan, e, tim) => [aksiGift(setelan, e, tim)],
  like: (_, n, tim) => [{ kind: tim === 'maju' ? 'likeMaju' : 'likeMundur', n, ev: `gratis-${tim}-like` }],
  gratis({ aturan, join }, cara, tim) {
    const meter = cara === 'follow' ? aturan.meterFollow : aturan.meterShare;
    const koin = meter > 0 ? meter / meterPerKoinTanjakan(aturan) : join.tangga[join[cara].tingkat];
    return [dorong(koin, tim, `gratis-${tim}-${cara}`)];
  },
  donasi: (_, koin, tim) => [dorong(koin, tim, `donasi-${tim}`)],
  kodeDonasi({ events }, e) {
    const kata = (e.kode || e.text || '').toLowerCase().replace(/[^a-z0-9 ]/g, '');
    const baris = events.find(
      ({ on, donasi }) => on && donasi?.on && donasi.kode && kata.split(' ').includes(donasi.kode),
    );
    if (!baris?.donasi) return null;
    const { kali, sisaKoin } = hitungKode(e.rp, baris.donasi.harga, 1);
    if (kali < 1) return null;
    const tim = timDariAksiBaris(baris);
    return { tim, sisaRp: sisaKoin, aksi: [{ kind: baris.aksi.kind, n: baris.aksi.n * kali, ev: baris.id }] };
  },
  pesanSetelan: (setelan) => [
    { t: 'tn_atur', aturan: setelan.aturan },
    { t: 'tn_set', overlay: setelan.overlay, items: daftarPanduanGift(setelan).map(denganGambar) },
  ],
  giftUtama: ({ papan }) => ({
    maju: denganGambar(giftUtama(papan, 'maju')),
    mundur: denganGambar(giftUtama(papan, 'mundur')),
  }),
};
