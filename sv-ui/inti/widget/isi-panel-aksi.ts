/*
 * Builds the entries of the overlay's action panels and saves them when they no longer match the
 * settings. For a game, or for the account when the game is '', it gathers partial entries from
 * the actions that are on and in scope, from the tanjakan game's own rules and from the resistance
 * gifts. Gifts from all three sources go through giftItemPanel, so they are named alike. The
 * joined list is sorted by coins and cut to MAKS_ITEM_PANEL before bersihkanDaftarPanel completes
 * it. selaraskanPanduan runs this for the panels in use, comparing first and writing once.
 */
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { cekGiftKhusus } from '../../aksi/cocok-gift';
import {
  type AksiKustom,
  bersihkanPemicu,
  giftPemicu,
  likeTiapPemicu,
  type PemicuDari,
  perkiraanDurasiAksi,
} from '../../aksi/model';
import { ambilSetelanPerlawanan, type GiftPerlawanan } from '../../aksi/perlawanan';
import { normalkanTeks } from '../angka';
import { cariGift } from '../gift';
import type { Gift, KeadaanAplikasi, TampilanDasar } from '../keadaan';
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
} from '../model-game';
import { asalOverlay, perGameAktif, ubahOverlay } from '../overlay';
import { teksBersih } from '../overlay-dasar';
import { ambilKeadaan } from '../toko';
import {
  bersihkanDaftarPanel,
  EVENT_PANEL,
  type EventPanel,
  type ItemPanelAksi,
  kodeDonasiPanel,
  MAKS_ITEM_PANEL,
  type SisiPanel,
} from './item-panel';

export * from './item-panel';

/** An entry as it is built; cleaning adds what is missing. */
type ItemBaru = Partial<ItemPanelAksi>;

// ---------------------------------------------------------------- gifts

export interface GiftPanel {
  name: string;
  id: string;
  coin: number;
  img: string;
}

/** The gift as the service knows it, which is what the overlay can match; else as the settings have it. */
export function giftItemPanel(
  { gift }: { gift?: unknown },
  cadangan: Partial<Gift> | null,
  { gifts }: Pick<KeadaanAplikasi, 'gifts'> = ambilKeadaan(),
): GiftPanel | null {
  const id = String(gift ?? '');
  const nama = normalkanTeks(cadangan?.name);
  // The id is tried first, so a gift renamed since it was chosen is still found. The name counts
  // only when it is not empty, or two nameless gifts would match.
  const milik =
    gifts?.find((isi) => String(isi.id) === id) ?? (nama && gifts?.find((isi) => normalkanTeks(isi.name) === nama));
  if (milik) return { name: milik.name, id: String(milik.id), coin: Number(milik.coin) || 0, img: milik.img ?? '' };
  if (!cadangan) return null;
  const { name = '', coin, img = '' } = cadangan;
  // An id that is not all digits is dropped: "5655" stays, "mawar" becomes ''. The name may be ''
  // here, which is why callers test it.
  return { name, id: /^\d+$/.test(id) ? id : '', coin: Number(coin) || 0, img };
}

const isiGift = ({ name, id, coin, img }: GiftPanel): ItemBaru => ({
  gift: name,
  giftId: id,
  coin,
  img,
});

// ---------------------------------------------------------------- resistance gifts

export const ITEM_PERLAWANAN = {
  serius: { actionId: '_serius', label: 'Nyalakan mode serius' },
  batal: { actionId: '_batal', label: 'Batal mode serius' },
  skip: { actionId: '_skip', label: 'Skip aksi' },
  sapu: { actionId: '_sapu', label: 'Sapu bersih' },
};

/**
 * What cariGift finds replaces the stored gift as fallback only if it has a name; otherwise the
 * name from the settings is kept.
 */
function giftPerlawananPanel(gift: GiftPerlawanan, keadaan: KeadaanAplikasi): GiftPanel | null {
  const dikenal = cariGift(gift.id, keadaan);
  return giftItemPanel({ gift: gift.id }, dikenal?.name ? dikenal : gift, keadaan);
}

function itemPerlawanan(game: string, keadaan: KeadaanAplikasi): ItemBaru[] {
  const { serius, skip, sapu } = ambilSetelanPerlawanan(keadaan, game);
  const gifts = { serius: serius.gift, batal: serius.batal, skip: skip.gift, sapu: sapu.gift };
  const items = new Map<string, ItemBaru>();
  // The order of the roles decides who owns a shared gift: 'serius' comes before 'batal', so the
  // entry that 'batal' finds is always that of 'serius'. A later role whose gift is taken adds no
  // entry of its own.
  for (const peran of Object.keys(gifts) as (keyof typeof gifts)[]) {
    const setelan = gifts[peran];
    const gift = setelan && giftPerlawananPanel(setelan, keadaan);
    if (!gift?.name) continue;
    const nama = normalkanTeks(gift.name);
    const ada = items.get(nama);
    if (ada) {
      // One gift switches serious mode on and off again.
      if (peran === 'batal') Object.assign(ada, { batal: true, act: 'Nyalakan / batal mode serius' });
      continue;
    }
    const { actionId, label } = ITEM_PERLAWANAN[peran];
    // Both flags are written for every role, so skip and sapu carry false for each.
    const peranSerius = { batal: peran === 'batal', aktifSerius: peran === 'serius' };
    items.set(nama, { key: `_perlawanan:${peran}`, actionId, act: label, ...isiGift(gift), ...peranSerius });
  }
  return [...items.values()];
}

// ---------------------------------------------------------------- the streamer's actions

/** Entries that cost nothing or any donation, and entries for one gift. */
interface ItemTerpilah {
  event: ItemBaru[];
  gift: ItemBaru[];
}

const cekEventPanel = (jenis: string): jenis is EventPanel => EVENT_PANEL.some((isi) => isi === jenis);

/**
 * Gives one entry for each different gift and each different event kind of the action; all of them
 * share the fields in `umum`.
 */
function itemAksi(aksi: AksiKustom, game: string, keadaan: KeadaanAplikasi): ItemTerpilah {
  const perlawanan = ambilSetelanPerlawanan(keadaan, game);
  // Triggers that cleaning rejects stay in the list as empty places, because the position of a
  // trigger can become part of its key.
  const pemicu = (Array.isArray(aksi.triggers) ? aksi.triggers : []).map(bersihkanPemicu);
  const donasi = pemicu.find((isi): isi is PemicuDari<'donasi'> => isi?.type === 'donasi');
  // Without a donation trigger the amount is NaN, which ends as 0; a negative one is raised to 0
  // too. The duration is at least 1.
  const umum: ItemBaru = {
    actionId: String(aksi.id),
    act: teksBersih(aksi.name, 40, 'Aksi'),
    dur: Math.max(1, Math.round(perkiraanDurasiAksi(aksi))),
    rp: Math.max(0, Math.round(Number(donasi?.minRp)) || 0),
    kode: kodeDonasiPanel(donasi?.kode),
  };
  // A trigger without an id is named by its position: the third one of action "a1" gets "a1:p2".
  const kunci = (isi: { id?: string }, ke: number) => `${aksi.id}:${isi.id || `p${ke}`}`.slice(0, 80);

  const event = new Map<string, ItemBaru>();
  const gift = new Map<string, ItemBaru>();
  for (const [ke, isi] of pemicu.entries()) {
    if (!isi) continue;
    if (isi.type === 'gift') {
      const ini = giftItemPanel(isi, giftPemicu(isi), keadaan);
      const nama = normalkanTeks(ini?.name);
      // The first trigger for a gift wins; a second one with the same normalised name is passed
      // over.
      if (!ini || !nama || gift.has(nama)) continue;
      // Gifts that cekGiftKhusus claims for the resistance settings are left out here, as
      // itemPerlawanan makes the entries for those settings.
      if (cekGiftKhusus({ t: 'gift', gift: ini.name, giftId: ini.id }, perlawanan, false)) continue;
      gift.set(nama, { key: kunci(isi, ke), ...umum, ...isiGift(ini) });
    } else if (cekEventPanel(isi.type) && !event.has(isi.type)) {
      const evN = isi.type === 'like' ? likeTiapPemicu(isi) : 0;
      event.set(isi.type, { key: kunci(isi, ke), ...umum, ev: isi.type, evN });
    }
  }
  // A donation needs its own entry only when no other entry can carry its rp and kode. That
  // includes an action whose gifts were all passed over above.
  if (!event.size && !gift.size && donasi && (umum.rp || umum.kode)) {
    event.set('donasi', { key: kunci(donasi, pemicu.indexOf(donasi)), ...umum });
  }
  return { event: [...event.values()], gift: [...gift.values()] };
}

// ---------------------------------------------------------------- the tanjakan game's own actions

const SISI_TIM: Readonly<Record<Tim, SisiPanel>> = { maju: 'ki', mundur: 'kn' };

/** What the entries of one action kind have in common. */
function pembuatItemTanjakan({ aturan }: SetelanTanjakan, keadaan: KeadaanAplikasi) {
  // These depend on the settings alone, so they are worked out once and the returned function
  // reuses them for every entry.
  const katalog = aksiTanjakanTampilan(aturan.tampilan);
  const skala = skalaArenaTanjakan(aturan);
  const asal = asalOverlay(keadaan);
  const folder = aturan.tampilan === '2.5d' ? '/app/sv-games/tanjakan25-aksi/' : '/game/aksi/';
  return (id: string, tim: Tim, kind: string, { n = 1, koin = 0 } = {}): ItemBaru => {
    // A kind without a catalogue entry still gets a label, 'Aksi'. With n = 3 the label ends in "
    // ×3"; with n = 1 nothing is added.
    const info = ambilMilik(katalog, kind);
    const kali = n > 1 ? ` ×${n}` : '';
    // Like actions take their effect from the rules rather than from the catalogue. For the kinds
    // in KIND_KOIN_TANJAKAN this text is not used: coins and arena scale decide there.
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

function itemTanjakan(setelan: SetelanTanjakan, keadaan: KeadaanAplikasi): ItemTerpilah {
  const { events, join } = setelan;
  const buat = pembuatItemTanjakan(setelan, keadaan);

  const gift = events
    .filter(({ on, pemicu }) => on && pemicu.gift)
    .map((baris): ItemBaru => {
      const { gift: name, giftId, koin, img } = baris.pemicu;
      // A row without a gift id passes '', which leaves the name to find the gift; the row's own
      // coins and picture serve when the list does not have it.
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
      // The rule must be on and also be chosen for display.
      if (!on || !join.tampil[ev]) continue;
      // The level picks the coins for both teams but a separate action for each. The coins only
      // shape the effect text: the entry gets no `coin`, so it sorts among the free ones.
      const koin = join.tangga[tingkat];
      items.push({ ...buat(`gratis-${tim}-${ev}`, tim, join.tanggaAksi[tim][tingkat], { koin }), ev });
    }
    return items;
  });
  return { event, gift };
}

// ---------------------------------------------------------------- the whole panel

const setelanTanjakan = ({ tanjakan }: KeadaanAplikasi): SetelanTanjakan | null =>
  tanjakan?.data ? bersihkanSetelanTanjakan(tanjakan.data) : null;

/**
 * An empty game accepts every action, whatever its scope; an action without a scope counts as
 * global.
 */
const untukGame = ({ scope }: AksiKustom, game: string) => !game || !scope || scope === 'global' || scope === game;

function kumpulkanItemPanduan(actions: readonly AksiKustom[], game: string, keadaan: KeadaanAplikasi): ItemBaru[] {
  const milikGame = game === 'tanjakan' ? setelanTanjakan(keadaan) : null;
  const semua = [
    ...actions
      .filter((aksi) => aksi?.id && aksi.on && untukGame(aksi, game))
      .map((aksi) => itemAksi(aksi, game, keadaan)),
    ...(milikGame ? [itemTanjakan(milikGame, keadaan)] : []),
  ];
  // Sorting is stable, so at equal prices events stay before gifts and gifts before resistance
  // entries. No coin counts as 0, and the cut therefore drops the dearest entries.
  return [
    ...semua.flatMap(({ event }) => event),
    ...semua.flatMap(({ gift }) => gift),
    ...itemPerlawanan(game, keadaan),
  ]
    .sort((a, b) => (a.coin ?? 0) - (b.coin ?? 0))
    .slice(0, MAKS_ITEM_PANEL);
}

/** What a game's action panel shows; with no game, that of the account. */
export function buatItemPanduan(
  game = '',
  actions?: readonly AksiKustom[],
  keadaan: KeadaanAplikasi = ambilKeadaan(),
): ItemPanelAksi[] {
  const daftar = actions ?? keadaan.docs.aksi?.data?.actions;
  return bersihkanDaftarPanel(kumpulkanItemPanduan(Array.isArray(daftar) ? daftar : [], game, keadaan));
}

/**
 * Copies each level down to the panel instead of changing it in place; a look without a panel
 * comes back as it was.
 */
function denganItem<T extends TampilanDasar>(tampilan: T, items: ItemPanelAksi[]): T {
  const guide = tampilan.widgets?.guide;
  return guide ? { ...tampilan, widgets: { ...tampilan.widgets, guide: { ...guide, items } } } : tampilan;
}

/** Brings every action panel of the overlay in line with the settings; saves when one has changed. */
export function selaraskanPanduan(): void {
  const keadaan = ambilKeadaan();
  const { look, docs, tanjakan } = keadaan;
  const akun = !perGameAktif(keadaan);
  // Without the loaded actions the lists would come out short and overwrite good panels, so
  // nothing is compared yet.
  if (!look?.widgets || !docs.aksi?.data || (akun && !look.widgets.guide)) return;

  // Only changed lists go in, under the game's id or '' for the account.
  const baru = new Map<string, ItemPanelAksi[]>();
  const periksa = (game: string, tampilan: TampilanDasar | null) => {
    const guide = tampilan?.widgets?.guide;
    // The tanjakan panel waits for its settings, or its own entries would be dropped from it.
    if (!guide || (game === 'tanjakan' && !tanjakan?.data)) return;
    const items = buatItemPanduan(game, undefined, keadaan);
    if (JSON.stringify(items) !== JSON.stringify(guide.items)) baru.set(game, items);
  };
  if (akun) periksa('', look);
  for (const [game, milik] of Object.entries(look.games ?? {})) periksa(game, milik);
  if (!baru.size) return;

  // The new lists are laid over the state handed in here, not over the `look` read earlier, so a
  // game no longer in it is not brought back.
  ubahOverlay((lama) => {
    const games = Object.entries(lama.games).map(([game, milik]) => {
      const items = baru.get(game);
      return [game, items ? denganItem(milik, items) : milik];
    });
    const items = baru.get('');
    return { ...(items ? denganItem(lama, items) : lama), games: Object.fromEntries(games) };
  });
}
