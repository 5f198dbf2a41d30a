/*
 * Turns the settings of the tanjakan game into panel entries: its gift rules become gift items,
 * and likes, follows and shares become free events for both teams. `itemTanjakan` cleans the
 * loaded settings and asks `pembuatItemTanjakan` for one maker that holds the catalogue, scale and
 * image folder. Both branches pass their rows through that maker and then add what triggers the
 * action. Nothing is kept between calls.
 */
import { ambilMilik } from '../../../../sv-game/shared/bersih/saring';
import { DAFTAR_TIM, type Tim } from '../../../../sv-game/shared/tim';
import {
  aksiTanjakanTampilan,
  bersihkanSetelanTanjakan,
  efekAksiTanjakan,
  efekKoinTanjakan,
  gambarAksiTanjakan,
  JENIS_LIKE,
  KIND_KOIN_TANJAKAN,
  type SetelanTanjakan,
  skalaArenaTanjakan,
  timDariAksiBaris,
} from '../../model-game';
import type { KeadaanAplikasi } from '../../toko/keadaan';
import { asalOverlay } from '../index';
import { giftItemPanel, type ItemBaru, type ItemTerpilah, isiGift } from './gift-panel';
import type { SisiPanel } from './item-panel';

// What viewers can do in the tanjakan game itself, beside the streamer's actions.

const SISI_TIM: Readonly<Record<Tim, SisiPanel>> = { maju: 'ki', mundur: 'kn' };

/** What the entries of one action kind have in common. */
function pembuatItemTanjakan({ aturan }: SetelanTanjakan, keadaan: KeadaanAplikasi) {
  const katalog = aksiTanjakanTampilan(aturan.tampilan);
  const skala = skalaArenaTanjakan(aturan);
  const asal = asalOverlay(keadaan);
  const folder = aturan.tampilan === '2.5d' ? '/app/sv-games/tanjakan25-aksi/' : '/game/aksi/';
  return (id: string, tim: Tim, kind: string, { n = 1, koin = 0 } = {}): ItemBaru => {
    const info = ambilMilik(katalog, kind);
    // A count of 1 adds nothing; a count of 3 adds " ×3" to the name and, except for likes, to the
    // effect.
    const kali = n > 1 ? ` ×${n}` : '';
    // The effect of a like kind is worked out for a single run, whatever `n` is.
    const efek = JENIS_LIKE.has(kind) ? efekAksiTanjakan(kind, 1, aturan) : `${info?.efek ?? ''}${kali}`;
    return {
      key: `tn:${id}`,
      actionId: `tn:${id}`,
      act: `${info?.label || 'Aksi'}${kali}`,
      tim: SISI_TIM[tim],
      aimg: asal && asal + folder + gambarAksiTanjakan(kind),
      ket: KIND_KOIN_TANJAKAN.has(kind) ? efekKoinTanjakan(kind, koin, skala) : efek,
    };
  };
}

/** The game's gift rules and free events; none until its settings are loaded. */
export function itemTanjakan(keadaan: KeadaanAplikasi): ItemTerpilah {
  const data = keadaan.tanjakan?.data;
  if (!data) return { event: [], gift: [] };
  const setelan = bersihkanSetelanTanjakan(data);
  const { events, join } = setelan;
  const buat = pembuatItemTanjakan(setelan, keadaan);

  const gift = events
    .filter(({ on, pemicu }) => on && pemicu.gift)
    .map((baris): ItemBaru => {
      const { gift: name, giftId, koin, img } = baris.pemicu;
      // The fields found for the gift are spread last, so they win over the maker's; when no gift
      // comes back, the maker's item stands alone.
      const ini = giftItemPanel({ gift: giftId || '' }, { name, coin: koin, img }, keadaan);
      const item = buat(baris.id, timDariAksiBaris(baris), baris.aksi.kind, { n: baris.aksi.n, koin });
      return { ...item, ...(ini && isiGift(ini)) };
    });

  const event = DAFTAR_TIM.flatMap((tim) => {
    const items: ItemBaru[] = [];
    if (join.like && join.tampil.like) {
      const kind = tim === 'maju' ? 'likeMaju' : 'likeMundur';
      items.push({ ...buat(`gratis-${tim}-like`, tim, kind), ev: 'like', evN: join.likeTiap });
    }
    for (const ev of ['follow', 'share'] as const) {
      const { on, tingkat } = join[ev];
      if (!on || !join.tampil[ev]) continue;
      // `tingkat` picks both the coin step here and the team's action below, so the two ladders
      // must stay in the same order.
      const koin = join.tangga[tingkat];
      items.push({ ...buat(`gratis-${tim}-${ev}`, tim, join.tanggaAksi[tim][tingkat], { koin }), ev });
    }
    return items;
  });
  return { event, gift };
}
