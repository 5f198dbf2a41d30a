/*
 * Builds the entries of the overlay's action panel from the streamer's actions, the resistance
 * gifts and the tanjakan game, and writes them into the stored panels. `buatItemPanduan` collects
 * the entries for one game, sorts them by price, cuts the list and cleans it. `selaraskanPanduan`
 * does this for each existing panel, compares the result with what is stored and makes a single
 * edit through `ubahOverlay` for those that differ. The document and the gifts are read from the
 * app state.
 */
import { normalkanTeks } from '../../dasar/angka';
import { cariGift } from '../../katalog/gift';
import {
  type AksiKustom,
  bersihkanPemicu,
  giftPemicu,
  likeTiapPemicu,
  type PemicuDari,
  perkiraanDurasiAksi,
} from '../../model-aksi';
import { cekGiftKhusus } from '../../model-aksi/gift-khusus';
import { ambilSetelanPerlawanan, type GiftPerlawanan } from '../../model-aksi/perlawanan';
import { ambilKeadaan } from '../../toko';
import type { KeadaanAplikasi, TampilanDasar } from '../../toko/keadaan';
import { teksBersih } from '../dasar';
import { perGameAktif, ubahOverlay } from '../index';
import { type GiftPanel, giftItemPanel, type ItemBaru, type ItemTerpilah, isiGift } from './gift-panel';
import {
  bersihkanDaftarPanel,
  EVENT_PANEL,
  type EventPanel,
  type ItemPanelAksi,
  kodeDonasiPanel,
  MAKS_ITEM_PANEL,
} from './item-panel';
import { itemTanjakan } from './item-tanjakan';

// What the action panel shows: built from the settings, never typed in.

// ---------------------------------------------------------------- resistance gifts

const ITEM_PERLAWANAN = {
  serius: { actionId: '_serius', label: 'Nyalakan mode serius' },
  batal: { actionId: '_batal', label: 'Batal mode serius' },
  skip: { actionId: '_skip', label: 'Skip aksi' },
  sapu: { actionId: '_sapu', label: 'Sapu bersih' },
};

/**
 * The setting's own data is the fallback when the id finds no gift with a name.
 */
function giftPerlawananPanel(gift: GiftPerlawanan, keadaan: KeadaanAplikasi): GiftPanel | null {
  const dikenal = cariGift(gift.id, keadaan);
  return giftItemPanel({ gift: gift.id }, dikenal?.name ? dikenal : gift, keadaan);
}

function itemPerlawanan(game: string, keadaan: KeadaanAplikasi): ItemBaru[] {
  const { serius, skip, sapu } = ambilSetelanPerlawanan(keadaan, game);
  // The order matters: "serius" comes before "batal", so when "batal" finds its gift already in
  // the map, that entry can only be the one for serious mode.
  const gifts = { serius: serius.gift, batal: serius.batal, skip: skip.gift, sapu: sapu.gift };
  const items = new Map<string, ItemBaru>();
  for (const peran of Object.keys(gifts) as (keyof typeof gifts)[]) {
    const setelan = gifts[peran];
    const gift = setelan && giftPerlawananPanel(setelan, keadaan);
    // Roles without a gift, or whose gift has no name, get no entry.
    if (!gift?.name) continue;
    const nama = normalkanTeks(gift.name);
    const ada = items.get(nama);
    if (ada) {
      // One gift switches serious mode on and off again.
      if (peran === 'batal') Object.assign(ada, { batal: true, act: 'Nyalakan / batal mode serius' });
      // Any other role that shares a gift with an earlier one is left out, so each gift appears
      // once.
      continue;
    }
    const { actionId, label } = ITEM_PERLAWANAN[peran];
    const peranSerius = { batal: peran === 'batal', aktifSerius: peran === 'serius' };
    items.set(nama, { key: `_perlawanan:${peran}`, actionId, act: label, ...isiGift(gift), ...peranSerius });
  }
  return [...items.values()];
}

// ---------------------------------------------------------------- the streamer's actions

const cekEventPanel = (jenis: string): jenis is EventPanel => EVENT_PANEL.some((isi) => isi === jenis);

/**
 * Gives at most one entry for each event type and each gift name; the first trigger wins.
 */
function itemAksi(aksi: AksiKustom, game: string, keadaan: KeadaanAplikasi): ItemTerpilah {
  const perlawanan = ambilSetelanPerlawanan(keadaan, game);
  // Empty results stay in the list, so each index is still the trigger's position, on which the
  // fallback keys depend.
  const pemicu = (Array.isArray(aksi.triggers) ? aksi.triggers : []).map(bersihkanPemicu);
  const donasi = pemicu.find((isi): isi is PemicuDari<'donasi'> => isi?.type === 'donasi');
  // Shared by all entries of the action, which is how a donation's amount and code show up on its
  // gift and event entries. A missing amount gives NaN and so ends as 0.
  const umum: ItemBaru = {
    actionId: String(aksi.id),
    act: teksBersih(aksi.name, 40, 'Aksi'),
    dur: Math.max(1, Math.round(perkiraanDurasiAksi(aksi))),
    rp: Math.max(0, Math.round(Number(donasi?.minRp)) || 0),
    kode: kodeDonasiPanel(donasi?.kode),
  };
  // A trigger without an id is named by its position, so the first one of action "b" gets "b:p0".
  const kunci = (isi: { id?: string }, ke: number) => `${aksi.id}:${isi.id || `p${ke}`}`.slice(0, 80);

  const event = new Map<string, ItemBaru>();
  const gift = new Map<string, ItemBaru>();
  for (const [ke, isi] of pemicu.entries()) {
    if (!isi) continue;
    if (isi.type === 'gift') {
      const ini = giftItemPanel(isi, giftPemicu(isi), keadaan);
      // Compared by the normalised name of the gift that was found, so "rose" and the id of Rose
      // count as the same gift.
      const nama = normalkanTeks(ini?.name);
      if (!ini || !nama || gift.has(nama)) continue;
      // Gifts reserved for resistance are shown by `itemPerlawanan`, so listing them here would
      // show them twice.
      if (cekGiftKhusus({ t: 'gift', gift: ini.name, giftId: ini.id }, perlawanan, false)) continue;
      gift.set(nama, { key: kunci(isi, ke), ...umum, ...isiGift(ini) });
    } else if (cekEventPanel(isi.type) && !event.has(isi.type)) {
      // Only likes have a count to reach; the other events have 0.
      const evN = isi.type === 'like' ? likeTiapPemicu(isi) : 0;
      event.set(isi.type, { key: kunci(isi, ke), ...umum, ev: isi.type, evN });
    }
  }
  // A donation gets its own entry only when nothing else stands for the action, and only if it has
  // an amount or a code to show.
  if (!event.size && !gift.size && donasi && (umum.rp || umum.kode)) {
    event.set('donasi', { key: kunci(donasi, pemicu.indexOf(donasi)), ...umum });
  }
  return { event: [...event.values()], gift: [...gift.values()] };
}

// ---------------------------------------------------------------- the whole panel

const untukGame = ({ scope }: AksiKustom, game: string) => !game || !scope || scope === 'global' || scope === game;

function kumpulkanItemPanduan(actions: readonly AksiKustom[], game: string, keadaan: KeadaanAplikasi): ItemBaru[] {
  const semua = [
    ...actions
      .filter((aksi) => aksi?.id && aksi.on && untukGame(aksi, game))
      .map((aksi) => itemAksi(aksi, game, keadaan)),
    ...(game === 'tanjakan' ? [itemTanjakan(keadaan)] : []),
  ];
  // The sort is stable, so at equal price events stay ahead of gifts, and gifts of actions ahead
  // of resistance gifts. Entries without a price count as 0. Cutting after the sort drops the most
  // expensive ones.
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
  // Actions passed in replace those of the document. Without a usable list the panel still gets
  // resistance gifts and the game's own entries.
  const daftar = actions ?? keadaan.docs.aksi?.data?.actions;
  return bersihkanDaftarPanel(kumpulkanItemPanduan(Array.isArray(daftar) ? daftar : [], game, keadaan));
}

/**
 * Replaces only the entries and keeps the panel's other settings. It builds new objects because
 * the mutator's copy shares its nested parts with the state, and it returns a look without a panel
 * as it is.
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
  // While games still follow the account, a missing account panel stops everything, even for games
  // that have a panel of their own.
  if (!look?.widgets || !docs.aksi?.data || (akun && !look.widgets.guide)) return;

  const baru = new Map<string, ItemPanelAksi[]>();
  const periksa = (game: string, tampilan: TampilanDasar | null) => {
    const guide = tampilan?.widgets?.guide;
    // Until the tanjakan data is loaded its own gifts are unknown, and rebuilding the panel now
    // would remove them from it.
    if (!guide || (game === 'tanjakan' && !tanjakan?.data)) return;
    const items = buatItemPanduan(game, undefined, keadaan);
    // Compared as text, so a different order of entries or fields also counts as a change.
    if (JSON.stringify(items) !== JSON.stringify(guide.items)) baru.set(game, items);
  };
  if (akun) periksa('', look);
  for (const [game, milik] of Object.entries(look.games ?? {})) periksa(game, milik);
  // Leaving here avoids an edit, and with it a save, when all panels are already in line.
  if (!baru.size) return;

  // Works on the look handed to the mutator and swaps in only the new entries, so all panels
  // change in one save.
  ubahOverlay((lama) => {
    const games = Object.entries(lama.games).map(([game, milik]) => {
      const items = baru.get(game);
      return [game, items ? denganItem(milik, items) : milik];
    });
    const items = baru.get('');
    // `games` must come last, since the spread look still carries the old ones.
    return { ...(items ? denganItem(lama, items) : lama), games: Object.fromEntries(games) };
  });
}
