/*
 * Works out whether a live with a chosen game may start, as a list of checks that are either
 * required or advice. The state is passed in and read once per call; nothing is stored here, so a
 * caller gets a fresh list by asking again. The switched-on actions for the game are collected
 * first, because the game's own check, the device checks and the advice about single actions all
 * depend on them. The finished items then go through one function that derives the totals, and the
 * one-line summary reads only that result.
 */
import { formatAngka } from '../../inti/dasar/angka';
import { gamePengendaliRoblox } from '../../inti/katalog/game-hp';
import { cariGame, gameRoyale, type InfoGame } from '../../inti/katalog/katalog-game';
import { type AksiKustom, ratakanLangkah } from '../../inti/model-aksi';
import { titikLangkah } from '../../inti/model-aksi/langkah';
import { targetJendela } from '../../inti/model-aksi/langkah/tombol';
import type { KeadaanKesiapan } from '../../inti/toko/data-kesiapan';
import { daftarSambungan, ringkasAkun, type StatusSambungan } from '../../sambungan/akun/ringkasan-akun';
import { statusJendelaGame } from '../../sambungan/live/jendela-game';
import { pilihSapaan } from '../../teks/sapaan';

// What a live with a game needs, as the game's own pages list it.

export interface ItemKesiapan {
  key: string;
  label: string;
  /**
   * An item of level "saran" that is not ok lowers the done count but never holds the start back.
   */
  ok: boolean;
  /** "wajib" holds the start back while it is not ok. */
  level: 'wajib' | 'saran';
  note: string;
  /** `to` is a route, or a word that the phone's start card carries out: "unduh", "janganGanggu", "notifikasi". */
  action?: { label: string; to: string };
  /** The streamer may start anyway. */
  force?: true;
}

export interface DaftarKesiapan {
  /**
   * The shape with an empty id lets a list be built without a game from the catalogue.
   */
  game: InfoGame | { id: ''; name: string };
  items: ItemKesiapan[];
  /** Nothing that is required is missing. */
  ready: boolean;
  /**
   * Required items only; unmet advice has to be looked for in the items themselves.
   */
  missing: ItemKesiapan[];
  /** The missing items that cannot be overridden. */
  blocked: ItemKesiapan[];
  /** Something is missing, but the streamer may start anyway. */
  forceable: boolean;
  /**
   * Counts advice as well as required items, so it can be below the total while the list is ready.
   */
  done: number;
  total: number;
}

/**
 * Derives every total from the items, so they cannot disagree with each other. With one item ok,
 * one required item missing that has force, and one piece of advice not ok, missing has 1 entry
 * and blocked none; ready is false, forceable true, and done is 1 of 3.
 */
export function buatDaftarKesiapan(game: DaftarKesiapan['game'], items: ItemKesiapan[]): DaftarKesiapan {
  const missing = items.filter(({ ok, level }) => !ok && level === 'wajib');
  const blocked = missing.filter(({ force }) => !force);
  return {
    game,
    items,
    ready: missing.length === 0,
    missing,
    blocked,
    forceable: missing.length > 0 && blocked.length === 0,
    done: items.filter(({ ok }) => ok).length,
    total: items.length,
  };
}

// ---------------------------------------------------------------- the game's actions

type AdaAksi = Pick<KeadaanKesiapan, 'docs'>;

/**
 * Tells "still loading" apart from "loaded, but nothing is switched on", which both give an empty
 * list of actions.
 */
const dokAksiTermuat = ({ docs }: AdaAksi): boolean => Boolean(docs.aksi?.data);

/** The actions that are switched on for the game. */
function aksiMenyalaUntuk({ docs }: AdaAksi, game: string): AksiKustom[] {
  // Until the document has loaded this is an empty list, so the checks built on it see no actions
  // instead of failing.
  const semua = docs.aksi?.data?.actions ?? [];
  // An action without a scope counts as global. Empty entries in the list are skipped by the
  // optional chaining.
  return semua.filter((aksi) => aksi?.on && (!aksi.scope || aksi.scope === 'global' || aksi.scope === game));
}

/** Whether an action does something on the device: "hp", "pc", "obs". */
const aksiPakaiGrup = (daftar: readonly AksiKustom[], grup: string): boolean =>
  daftar.some((aksi) => ratakanLangkah(aksi).some(({ t }) => t === grup));

interface TitikDicek {
  id: string;
  name: string;
  /** False: still where the app has guessed it. */
  cek?: boolean;
}

/** The tap points whose place nobody has confirmed, with the actions that use them. */
function titikBelumDicek<T extends TitikDicek>(
  daftar: readonly AksiKustom[],
  titik: readonly T[] = [],
): { point: T; actions: AksiKustom[] }[] {
  // Points without an id are left out; where two share an id, the later one wins.
  const menurutId = new Map(titik.filter((satu) => satu?.id).map((satu) => [satu.id, satu]));
  const pemakai = new Map<T, Set<AksiKustom>>();
  for (const aksi of daftar) {
    for (const id of ratakanLangkah(aksi).flatMap(titikLangkah)) {
      const point = menurutId.get(id);
      // Only an explicit false counts as unconfirmed. A point without the field, or an id that
      // matches no point, is passed over here.
      if (point?.cek !== false) continue;
      // The set keeps an action once per point, even when several of its steps tap the same place.
      pemakai.set(point, (pemakai.get(point) ?? new Set()).add(aksi));
    }
  }
  return Array.from(pemakai, ([point, aksi]) => ({ point, actions: [...aksi] }));
}

/**
 * A title or an exe alone is enough; two that hold nothing but spaces count as no window chosen.
 */
function jendelaPcDipilih(jendela: unknown): boolean {
  const { title, exe } = targetJendela(jendela);
  return `${title}${exe}`.trim() !== '';
}

/**
 * One PC step without a window puts the whole action on the list, even if its other steps have
 * one.
 */
const aksiPcTanpaJendela = (daftar: readonly AksiKustom[]): AksiKustom[] =>
  daftar.filter((aksi) => ratakanLangkah(aksi).some((langkah) => langkah.t === 'pc' && !jendelaPcDipilih(langkah.win)));

// ---------------------------------------------------------------- the list

/** The first texts, and how many more there are. */
const gabungRingkas = (teks: readonly string[], n = 3): string =>
  [...teks.slice(0, n), ...(teks.length > n ? [`+${teks.length - n}`] : [])].join(', ');

/**
 * A key that the summary does not list gives a status that is not ok, so callers can destructure
 * the result without a check.
 */
const sambunganMenurutKunci = (keadaan: KeadaanKesiapan, kunci: string): StatusSambungan =>
  daftarSambungan(keadaan).find(({ key }) => key === kunci) ?? { ok: false, state: '', note: '' };

/**
 * One server linked to this game makes the item ok; whether a server is live changes only the
 * note.
 */
function itemRobloxPengendali({ robloxSambung }: KeadaanKesiapan, { id, name }: InfoGame): ItemKesiapan {
  const server = (robloxSambung ?? []).filter(({ game }) => game === id);
  const catatan = server.some(({ live }) => live) ? 'Tersambung ke live' : pilihSapaan('Tersambung ke akun Anda');
  return {
    key: 'roblox',
    label: 'Game Roblox tersambung',
    ok: server.length > 0,
    level: 'wajib',
    note: server.length > 0 ? catatan : `Buka ${name} di Roblox, lalu masukkan kode sambung dari layar game`,
    action: { label: 'Sambungkan', to: `#/game/${id}/jendela` },
  };
}

/**
 * The one check here that carries force: a list whose only gap is this one is forceable, so the
 * streamer can go live without actions.
 */
function itemAksi(keadaan: KeadaanKesiapan, { name }: InfoGame, menyala: number): ItemKesiapan {
  const kosong = dokAksiTermuat(keadaan)
    ? 'Belum ada aksi yang menyala, jadi gift belum menjalankan apa pun'
    : 'Memuat daftar aksi…';
  return {
    key: 'aksi',
    label: `Ada aksi aktif untuk ${name}`,
    ok: menyala > 0,
    level: 'wajib',
    note: menyala > 0 ? `${formatAngka(menyala)} aksi menyala` : kosong,
    force: true,
  };
}

/** What the kind of the game asks for: its window, its Roblox server, or actions. */
function itemJenisGame(keadaan: KeadaanKesiapan, game: InfoGame, menyala: number): ItemKesiapan {
  // The order of these cases matters: a web game is judged by its window whatever its kind, and
  // the Roblox controller check comes before the test of the kind. Any remaining game that is not
  // of kind "sorvani" needs at least one action that is switched on.
  if (game.web) {
    const { ok, note } = statusJendelaGame(keadaan, game.id);
    const action = { label: 'Buka jendela game', to: `#/game/${game.id}/jendela` };
    return { key: 'jendela', label: 'Jendela game terbuka', ok, level: 'wajib', note, action };
  }
  if (gamePengendaliRoblox(game.id)) return itemRobloxPengendali(keadaan, game);
  if (game.kind !== 'sorvani') return itemAksi(keadaan, game, menyala);
  const { ok, note } = sambunganMenurutKunci(keadaan, 'roblox');
  return { key: 'roblox', label: 'Roblox siap', ok, level: 'wajib', note };
}

/**
 * The group is matched against the type of an action's steps, the key against the list of
 * connections. They differ for OBS: "obs" in a step, "obsws" as a connection.
 */
const PERANGKAT = [
  { grup: 'hp', key: 'hp', label: 'HP Android tersambung (dipakai aksi)' },
  { grup: 'pc', key: 'pc', label: 'Jendela PC siap (dipakai aksi)' },
  { grup: 'obs', key: 'obsws', label: 'OBS Studio tersambung (dipakai aksi)' },
];

/**
 * A device gets a row only if a switched-on action uses it, so a streamer without PC actions is
 * not told about a PC window.
 */
function itemPerangkat(keadaan: KeadaanKesiapan, menyala: readonly AksiKustom[]): ItemKesiapan[] {
  return PERANGKAT.filter(({ grup }) => aksiPakaiGrup(menyala, grup)).map(({ key, label }) => {
    const { ok, state, note } = sambunganMenurutKunci(keadaan, key);
    return { key, label, ok, level: 'saran', note: note || state };
  });
}

/** Advice about single actions that would miss their mark. */
function itemAksiMeleset({ docs }: AdaAksi, menyala: readonly AksiKustom[]): ItemKesiapan[] {
  // Each row added here is a problem, so with nothing to report the list stays empty and the total
  // does not grow.
  const items: ItemKesiapan[] = [];
  const saran = (key: string, label: string, note: string) =>
    items.push({ key, label, ok: false, level: 'saran', note });

  const titik = titikBelumDicek(menyala, docs.aksi?.data?.points);
  if (titik.length > 0) {
    const nama = gabungRingkas(titik.map(({ point }) => `"${point.name}"`));
    // Counts distinct actions over all the points: one action that taps two unconfirmed points is
    // 1, not 2.
    const pemakai = formatAngka(new Set(titik.flatMap(({ actions }) => actions)).size);
    const catatan = `masih posisi perkiraan (dipakai ${pemakai} aksi). Cocokkan dengan layar HP supaya ketukan tidak meleset.`;
    saran('titik', 'Titik ketuk belum dicek', `${nama} ${catatan}`);
  }
  const tanpaJendela = aksiPcTanpaJendela(menyala);
  if (tanpaJendela.length > 0) {
    const nama = gabungRingkas(tanpaJendela.map(({ name }) => name || 'Aksi tanpa nama'));
    const catatan = 'tombol & klik ke PC dilewati sampai jendela game dipilih.';
    saran('pcJendela', 'Aksi PC belum memilih jendela', `${nama}: ${catatan}`);
  }
  return items;
}

/** What is ready and what is missing for a live with the game. */
export function cekKesiapanLive(keadaan: KeadaanKesiapan, idGame = 'royale'): DaftarKesiapan {
  // An id that the catalogue does not know falls back to the royale game instead of giving an
  // empty list.
  const game = cariGame(idGame, keadaan) ?? gameRoyale;
  // Uses the id of the game that was found, not the one asked for, so that after the fallback the
  // actions still belong to the game shown.
  const menyala = aksiMenyalaUntuk(keadaan, game.id);
  const tersambung = keadaan.net.ws === 'on';
  const { tiktok } = ringkasAkun(keadaan);
  const { overlays } = keadaan;
  const items: ItemKesiapan[] = [
    {
      key: 'server',
      label: 'Tersambung ke server Sorvani',
      ok: tersambung,
      level: 'wajib',
      note: tersambung ? 'Tersambung' : 'Menyambung ulang sendiri…',
    },
    {
      key: 'tiktok',
      label: 'Akun TikTok terhubung',
      ok: tiktok !== '',
      level: 'wajib',
      note: tiktok ? `${tiktok} · channel siap` : 'Tulis username channel TikTok-mu',
      action: { label: tiktok ? 'Atur channel' : 'Tambah channel', to: '#/g/koneksi/tiktok' },
    },
    itemJenisGame(keadaan, game, menyala.length),
  ];
  // A web game already has the required check of its window, so the overlay advice is left to the
  // other games.
  if (!game.web) {
    items.push({
      key: 'overlay',
      label: 'Overlay terbuka di OBS / LIVE Studio',
      ok: overlays > 0,
      level: 'saran',
      note: overlays > 0 ? `${overlays} overlay tersambung` : 'Pasang URL overlay sebagai Browser Source (1080×1920)',
    });
  }
  items.push(...itemPerangkat(keadaan, menyala), ...itemAksiMeleset(keadaan, menyala));
  return buatDaftarKesiapan(game, items);
}

/** The list in one line. */
export function ringkasKesiapan({ missing, items }: DaftarKesiapan): string {
  // Past this return no required item is missing, so whatever is still not ok below must be
  // advice.
  if (missing.length > 0) return `${missing.length} hal wajib belum siap`;
  const saran = items.filter(({ ok }) => !ok).length;
  return saran > 0 ? `Siap live · ${saran} saran` : 'Siap live';
}
